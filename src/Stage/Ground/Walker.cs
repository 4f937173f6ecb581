using System.Numerics;

namespace Stage;

/// <summary>
/// Takes its object over the <see cref="Ground"/>, round whatever a grid knows of and round the other walkers on it.
/// </summary>
public sealed class Walker : Component
{
    /// <summary>Metres ahead in which somebody counts as being in the way.</summary>
    private const float Sight = 1.3f;

    /// <summary>Seconds after which two who only get into each other's way, as in a narrow door, go straight on.</summary>
    private const float LongestPass = 2;

    /// <summary>Seconds for which it lets somebody go first.</summary>
    private const float Courtesy = 0.5f;

    private readonly List<Vector2> _corners = [];
    private readonly List<(Vector2 Place, float Radius)> _standing = [];
    private List<Walker> _all = [];
    private Vector2 _destination;
    private int _gridVersion;
    private Walker? _passing;
    private float _side;
    private float _passingFor;
    private Walker? _letFirst;
    private float _waitsFor;

    public WalkGrid? Grid { get; set; }

    /// <summary>World units a second.</summary>
    public float Speed { get; set; }

    /// <summary>Metres of room that it needs all round.</summary>
    public float Radius { get; set; } = 0.25f;

    /// <summary>Degrees: 0 looks along the floor's z, 90 along its x.</summary>
    public float Facing { get; set; }

    /// <summary>Lets others round a corner first. Where somebody waits for its arrival, it had better not.</summary>
    public bool IsPolite { get; set; }

    /// <summary>It stands on its way for a moment, and goes on by itself.</summary>
    public bool IsWaiting => _waitsFor > 0;

    /// <summary>In metres of the floor plan.</summary>
    public Vector2 Place
    {
        get;
        set
        {
            field = value;
            Object.Position = Ground.At(value.X, value.Y);
        }
    }

    public bool IsWalking => _corners.Count > 0;

    /// <summary>The facing in which its way goes on.</summary>
    public float DesiredFacing => IsWalking && _corners[0] != Place ? Ground.FacingOf(_corners[0] - Place) : Facing;

    /// <summary>Degrees by which its way rises here; below 0 where it falls.</summary>
    public float Climb => Grid?.SlopeAt(Place, Facing) ?? 0;

    /// <summary>Without a way it goes straight there, so that nobody waits for ever.</summary>
    public void WalkTo(Vector2 destination)
    {
        _destination = destination;
        _gridVersion = Grid?.Version ?? 0;
        _standing.Clear();
        foreach (var other in _all)
        {
            if (Meets(other) && (!other.IsWalking || other.IsWaiting)) _standing.Add((other.Place, other.Radius + Radius));
        }

        _corners.Clear();
        if (Grid == null) _corners.Add(destination);
        else if (!Grid.FindWay(Place, destination, _corners, _standing))
        {
            Log.Info($"{Object.Name} finds no way to {destination}, and walks straight there.");
        }
    }

    public void Stop()
    {
        _corners.Clear();
        _passing = null;
        _letFirst = null;
        _waitsFor = 0;
    }

    public void Advance(float seconds)
    {
        if (IsWaiting)
        {
            _waitsFor -= seconds;
            return;
        }

        if (IsWalking && Grid != null && Grid.Version != _gridVersion) WalkTo(_destination);
        var left = Speed / Ground.Metre * seconds;
        if (left <= 0 || !IsWalking || LetFirst() || GiveWay(left, seconds)) return;
        while (left > 0 && IsWalking)
        {
            var way = _corners[0] - Place;
            var length = way.Length();
            if (length > 0.001f) Facing = Ground.FacingOf(way);
            Place = length <= left ? _corners[0] : Place + (way * left / length);
            if (length <= left) _corners.RemoveAt(0);
            left -= length;
        }
    }

    /// <summary>Goes straight ahead, for those who steer by themselves along <see cref="DesiredFacing"/>.</summary>
    public void Stride(float seconds)
    {
        var step = Speed / Ground.Metre * seconds;
        Place += Ground.Towards(Facing) * step;
        while (IsWalking && Vector2.Distance(Place, _corners[0]) <= step + (WalkGrid.Cell / 4)) _corners.RemoveAt(0);
    }

    internal override void RunningChanged(bool isRunning)
    {
        _all = World.Single<Crowd>().Walkers;
        if (isRunning) _all.Add(this);
        else _all.Remove(this);
    }

    private bool Meets(Walker other) => other != this && Grid != null && other.Grid == Grid;

    /// <summary>
    /// Begins to wait for whoever takes the next corner before it and comes this way, and has him go round it.
    /// Nobody waits twice for the same one, or for somebody who waits.
    /// </summary>
    private bool LetFirst()
    {
        if (!IsPolite) return false;
        var before = _letFirst;
        _letFirst = FirstAtTheCorner();
        if (_letFirst == null || _letFirst == before) return false;
        _waitsFor = Courtesy;
        _letFirst.WalkTo(_letFirst._destination);
        return true;
    }

    private Walker? FirstAtTheCorner()
    {
        foreach (var other in _all)
        {
            if (TakesTheCornerFirst(other)) return other;
        }

        return null;
    }

    private bool TakesTheCornerFirst(Walker other)
    {
        if (!Meets(other) || !other.IsWalking || other.IsWaiting) return false;
        var room = Radius + other.Radius;
        var left = Vector2.Distance(other.Place, _corners[0]);
        return left < room
            && left < Vector2.Distance(Place, _corners[0])
            && Vector2.Distance(other.Place, Place) < 2 * room
            && Vector2.Dot(Ground.Towards(other.DesiredFacing), Ground.Towards(DesiredFacing)) < 0.5f;
    }

    /// <summary>
    /// Takes a step along the edge of whoever is in the way. Where furniture leaves no room, the two squeeze past.
    /// </summary>
    private bool GiveWay(float step, float seconds)
    {
        var wasPassing = _passing;
        _passing = NearestInTheWay();
        if (_passing is not { } other)
        {
            if (wasPassing != null && !Grid!.IsInSight(Place, _corners[0])) WalkTo(_destination);
            _passingFor = 0;
            return false;
        }

        if ((_passingFor += seconds) > LongestPass) return false;

        var to = other.Place - Place;
        if (other != wasPassing)
        {
            // Two who meet head-on both keep right.
            _side = Angles.Wrap(DesiredFacing - Ground.FacingOf(to)) < -5 ? -1 : 1;
            if (!other.IsWalking)
            {
                WalkTo(_destination);
                return false;
            }
        }

        var aside = float.RadiansToDegrees(MathF.Asin(Math.Min(1, (Radius + other.Radius) / to.Length())));
        for (var tries = 0; tries < 2; tries++, _side = -_side)
        {
            var facing = Ground.FacingOf(to) + (_side * aside);
            if (!Grid!.IsInSight(Place, Place + (Ground.Towards(facing) * Math.Max(step, WalkGrid.Cell)))) continue;
            Facing = facing;
            Place = Place + (Ground.Towards(facing) * step);
            return true;
        }

        return false;
    }

    private Walker? NearestInTheWay()
    {
        var nearest = (Walker?)null;
        var least = Math.Min(Sight, Vector2.Distance(Place, _corners[0]));
        var ahead = Ground.Towards(DesiredFacing);
        foreach (var other in _all)
        {
            if (!Meets(other)) continue;
            var to = other.Place - Place;
            var room = Radius + other.Radius;
            var along = Vector2.Dot(to, ahead);
            if (along <= 0 || along >= least || to.LengthSquared() - (along * along) >= room * room) continue;

            // Who stands on the corner can't be passed on the way to it, and who walks on ahead need not be.
            if (Vector2.Distance(other.Place, _corners[0]) < room) continue;
            if (other.IsWalking
                && !other.IsWaiting
                && to.Length() > room
                && Vector2.Dot(Ground.Towards(other.Facing), ahead) * other.Speed > Speed * 0.9f)
            {
                continue;
            }
            nearest = other;
            least = along;
        }

        return nearest;
    }
}
