namespace orvel.game;

/// <content>Nobody stays standing in somebody else, or in a thing that was built round him.</content>
public sealed partial class MapManager
{
    /// <summary>Metres between the rings on which somebody looks for a free place.</summary>
    private const float StepAside = 0.75f;

    private Rect[] _obstacles = [];

    /// <summary>Whether somebody who has business there stands at a place or is on his way to it. The people of the point don't count.</summary>
    public bool IsTaken(Vector2 place, MapCharactorObject person, MapPoint point)
    {
        foreach (var (id, other) in _charactors)
        {
            if ((other.CurrMapPoint != null || other.CurrCutscene != null) && Crowds(other, person, place) && !point.IsFor(id)) return true;
        }

        return false;
    }

    private static bool Crowds(MapCharactorObject other, MapCharactorObject person, Vector2 place) =>
        other != person && Vector2.Distance(other.Destination, place) < other.walker.Radius + person.walker.Radius && other.Object.ActiveSelf;

    /// <summary>Somebody who has nothing to do steps aside. Then he may come back to the point that he has just had.</summary>
    private void MakeRoom(MapCharactorObject person)
    {
        var (here, facing) = person.Stance;
        if (person.IsMovingStatus() || !(IsCrowded(here, person, person.LastMapPoint) || (!person.figure.Is(Figure.Sit) && IsInAThing(here)))) return;
        for (var i = 0; i < 32; i++)
        {
            var place = here + (Ground.Towards(facing + (i * 45)) * StepAside * (1 + (i / 8)));
            if (!Ways.IsFree(place) || IsCrowded(place, person, null) || (Ways.IsFree(here) && !Ways.IsInSight(here, place))) continue;
            person.SetCurrMapPoint(null, false);
            person.MoveTo(new Stance(place, facing), null);
            return;
        }
    }

    /// <param name="place">Where he would stand.</param>
    /// <param name="person">Who would.</param>
    /// <param name="shared">Those who were here with him may stay as close as that put them.</param>
    private bool IsCrowded(Vector2 place, MapCharactorObject person, MapPoint? shared)
    {
        foreach (var (_, other) in _charactors)
        {
            if (Crowds(other, person, place) && (shared == null || (other.CurrMapPoint ?? other.LastMapPoint) != shared)) return true;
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
