using System.Numerics;

namespace Stage;

/// <summary>Takes its object over the <see cref="Ground"/>, round whatever a grid knows of.</summary>
public sealed class Walker : Component
{
    private List<Vector2> _corners = [];
    private Vector2 _destination;
    private int _gridVersion;

    public WalkGrid? Grid { get; set; }

    /// <summary>World units a second.</summary>
    public float Speed { get; set; }

    /// <summary>Degrees: 0 looks along the floor's z, 90 along its x.</summary>
    public float Facing { get; set; }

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

    /// <summary>Without a way it goes straight there, so that nobody waits for ever.</summary>
    public void WalkTo(Vector2 destination)
    {
        (_destination, _gridVersion) = (destination, Grid?.Version ?? 0);
        if (Grid == null) _corners = [destination];
        else if (!Grid.FindWay(Place, destination, _corners)) Log.Info($"{Object.Name} finds no way to {destination}, and walks straight there.");
    }

    public void Stop() => _corners.Clear();

    public void Advance(float seconds)
    {
        if (IsWalking && Grid != null && Grid.Version != _gridVersion) WalkTo(_destination);
        for (var left = Speed / Ground.Metre * seconds; left > 0 && IsWalking;)
        {
            var way = _corners[0] - Place;
            var length = way.Length();
            if (length > 0.001f) Facing = float.RadiansToDegrees(MathF.Atan2(way.X, way.Y));
            Place = length <= left ? _corners[0] : Place + (way * left / length);
            if (length <= left) _corners.RemoveAt(0);
            left -= length;
        }
    }

    protected override void OnCopied() => _corners = [];
}
