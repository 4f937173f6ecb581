namespace orvel.game;

/// <content>Nobody stays standing in somebody else, or in a thing that was built round him.</content>
public sealed partial class MapManager
{
    /// <summary>Metres between the rings on which somebody looks for a free place.</summary>
    private const float StepAside = 0.75f;

    /// <summary>World units in which people stand well inside a picture.</summary>
    private const float CompanyWidth = 10, CompanyHeight = 4;

    /// <summary>World units, and a share of somebody's height.</summary>
    private const float Width = 0.75f, UpToTheKnees = 0.25f;

    private static readonly Vector3 HalfAPerson = new(0, 1.3f, 0);

    private Rect[] _obstacles = [];

    /// <summary>
    /// Whether somebody who has business there stands at a place or is on his way to it, or one of the two would hide the other.
    /// The people of the point don't count, and whoever stands there already hides nobody more.
    /// </summary>
    public bool IsTaken(Vector2 place, MapCharactorObject person, MapPoint point)
    {
        var isThere = person.Stance.Place == place;
        foreach (var (id, other) in _charactors)
        {
            if ((other.CurrMapPoint != null || other.CurrCutscene != null)
                && !point.IsFor(id)
                && (Crowds(other, person, place) || (!isThere && Covers(other, person, place))))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The middle of a picture that has somebody in it, and as many as possible of those who are near him.</summary>
    private Vector3 MiddleOfCompany(MapCharactorObject person)
    {
        var low = person.Object.Position;
        var high = person.Object.Position;
        foreach (var other in _charactors.Values.Where(other => other.Object.IsActive)
            .OrderBy(other => Vector3.Distance(other.Object.Position, person.Object.Position)))
        {
            var left = Vector3.Min(low, other.Object.Position);
            var right = Vector3.Max(high, other.Object.Position);
            if (right.X - left.X < CompanyWidth && right.Y - left.Y < CompanyHeight)
            {
                low = left;
                high = right;
            }
        }

        return ((low + high) / 2) + HalfAPerson;
    }

    /// <summary>
    /// Whoever was out of sight during a scene comes back at another of his points if its people now stand before or behind his.
    /// </summary>
    private void FindFreeSight(MapCharactorObject person)
    {
        if (person.CurrCutscene != null
            || person.CurrMapPoint is { places.Length: > 1 }
            || !IsHidden(person, person.Stance.Place))
        {
            return;
        }

        var free = GetIdelPoints(person.id).Find(point =>
            point.IsActive() && !point.IsAction() && point.places is [var (_, stance)] && !IsHidden(person, stance.Place));
        if (free == null) return;
        person.SetCurrMapPoint(null, false);
        free.InitCharactors(person);
        person.figure.Play(Figure.Stand);
    }

    private bool IsHidden(MapCharactorObject person, Vector2 place, bool foresees = true)
    {
        foreach (var (_, other) in _charactors)
        {
            if (!foresees && other.IsMovingStatus()) continue;
            if (Crowds(other, person, place) || Covers(other, person, place)) return true;
        }

        return false;
    }

    private static bool Crowds(MapCharactorObject other, MapCharactorObject person, Vector2 place) =>
        other != person
            && Vector2.Distance(other.Destination, place) < other.walker.Radius + person.walker.Radius
            && other.Object.ActiveSelf;

    private static bool Covers(MapCharactorObject other, MapCharactorObject person, Vector2 place)
    {
        if (other == person || !other.Object.ActiveSelf) return false;
        var here = Ground.At(place.X, place.Y);
        var there = Ground.At(other.Destination.X, other.Destination.Y);
        if (MathF.Abs(here.X - there.X) > Width) return false;
        var (front, back) = here.Y < there.Y ? (person, other) : (other, person);
        return HeightOf(front) > MathF.Abs(here.Y - there.Y) + (HeightOf(back) * UpToTheKnees);
    }

    private static float HeightOf(MapCharactorObject person) => person.headRoot.Position.Y - person.Object.Position.Y;

    /// <summary>
    /// Somebody who has nothing to do steps aside, also where he and somebody else would only hide each other. Then he may come
    /// back to the point that he has just had.
    /// </summary>
    private void MakeRoom(MapCharactorObject person)
    {
        var here = person.Stance.Place;
        var isInTheWay = IsCrowded(here, person, person.LastMapPoint) || (!person.figure.Is(Figure.Sit) && IsInAThing(here));

        // Whoever is still coming hides him only once he stands there. By then this one has often found something to do.
        var isHidden = person.LastMapPoint is not { places.Length: > 1 } && IsHidden(person, here, foresees: false);
        if (person.IsMovingStatus() || !(isInTheWay || isHidden)) return;

        // Out of the way but hidden he would soon set off again.
        var place = FindRoom(person, true);
        if (place == null && isInTheWay) place = FindRoom(person, false);
        if (place == null) return;
        person.SetCurrMapPoint(null, false);
        person.MoveTo(person.Stance with { Place = place.Value }, null);
    }

    private Vector2? FindRoom(MapCharactorObject person, bool inFullSight)
    {
        var (here, facing) = person.Stance;
        for (var i = 0; i < 32; i++)
        {
            var place = here + (Ground.Towards(facing + (i * 45)) * StepAside * (1 + (i / 8)));
            if (Ways.IsFree(place)
                && !(inFullSight ? IsHidden(person, place) : IsCrowded(place, person, null))
                && (!Ways.IsFree(here) || Ways.IsInSight(here, place)))
            {
                return place;
            }
        }

        return null;
    }

    /// <param name="place">Where he would stand.</param>
    /// <param name="person">Who would.</param>
    /// <param name="shared">Those who were here with him may stay as close as that put them.</param>
    private bool IsCrowded(Vector2 place, MapCharactorObject person, MapPoint? shared)
    {
        foreach (var (_, other) in _charactors)
        {
            if (Crowds(other, person, place) && (shared == null || (other.CurrMapPoint ?? other.LastMapPoint) != shared))
            {
                return true;
            }
        }

        return false;
    }

    private bool IsInAThing(Vector2 place)
    {
        foreach (var thing in _obstacles)
        {
            if (thing.Contains(place)) return true;
        }

        return false;
    }
}
