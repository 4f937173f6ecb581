using System.Numerics;

namespace Stage;

/// <summary>A patch of the <see cref="Ground"/> round its object that tells who comes, stays and goes.</summary>
public sealed class FloorTrigger : Component
{
    private readonly List<FloorBody> _inside = [];
    private Crowd _crowd = null!;

    public event Action<FloorBody>? Entered;

    /// <summary>Raised in every frame for everybody who is inside.</summary>
    public event Action<FloorBody>? Stayed;

    /// <summary>Also raised for whoever is switched off inside.</summary>
    public event Action<FloorBody>? Left;

    /// <summary>Metres along the floor's x and z.</summary>
    public Vector2 Size { get; set; }

    /// <summary>Metres by which it reaches further all round: without a size it is a disc.</summary>
    public float Radius { get; set; }

    public IReadOnlyList<FloorBody> Inside => _inside;

    protected override void OnCreated() => _crowd = World.Single<Crowd>();

    protected override void OnDisabled() => _inside.Clear();

    protected override void OnUpdate(float delta)
    {
        var middle = Object.Position;
        for (var i = _inside.Count - 1; i >= 0 && IsLive; i--)
        {
            var body = _inside[i];
            if (body.IsLive && Touches(middle, body)) continue;
            _inside.RemoveAt(i);
            Left?.Invoke(body);
        }

        for (var i = 0; i < _crowd.Bodies.Count && IsLive; i++)
        {
            var body = _crowd.Bodies[i];
            if (!Touches(middle, body)) continue;
            if (!_inside.Contains(body))
            {
                _inside.Add(body);
                Entered?.Invoke(body);
            }

            Stayed?.Invoke(body);
        }
    }

    private bool Touches(Vector3 middle, FloorBody body)
    {
        var apart = Ground.FromWorld(middle - body.Object.Position) / Ground.Metre;
        var beyond = Vector2.Max(Vector2.Abs(new(apart.X, apart.Z)) - (Size / 2), Vector2.Zero);
        return apart.Y <= body.Height && beyond.Length() <= Radius + body.Radius;
    }
}
