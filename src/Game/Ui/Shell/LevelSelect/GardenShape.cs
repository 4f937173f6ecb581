namespace OrvelCore;

/// <summary>Shows the painting that fits the window, and puts stones, gate and lit windows where it has them.</summary>
public sealed class GardenShape : Component
{
    /// <summary>From this height on, in widths, there is room for the tall painting.</summary>
    private const float TallFrom = 1.25f;

    /// <summary>The height of the window that the tall painting is drawn for, in canvas units.</summary>
    private const float TallHeight = 2930;

    /// <summary>So far it shrinks and grows with the window without showing its sides or losing its way.</summary>
    private const float Smallest = 0.86f, Largest = 1.06f;

    private float _shape;
    private Vector3 _gateRest;

    public required SceneObject Lying { get; init; }

    public required SceneObject Tall { get; init; }

    public required LevelRoad Road { get; init; }

    public required SceneObject Gate { get; init; }

    public required SceneObject Windows { get; init; }

    protected override void OnCreated()
    {
        _gateRest = Gate.LocalPosition;
        Fit();
    }

    protected override void OnUpdate(float delta) => Fit();

    private void Fit()
    {
        var shape = 1 / World.Screen.Aspect;
        if (shape == _shape) return;
        _shape = shape;
        var isTall = shape > TallFrom;
        var height = Screen.Design.X * shape;
        var scale = isTall ? Math.Clamp(height / TallHeight, Smallest, Largest) : 1;

        // A very tall window shows more meadow than sky, as its bars need.
        var rise = isTall ? ((scale * TallHeight) - height) / 6 : 0;
        foreach (var part in (SceneObject[])[Tall, Road.Object])
        {
            part.LocalScale = new(scale, scale, 1);
            part.LocalPosition = new(0, rise, 0);
        }

        Lying.SetActive(!isTall);
        Tall.SetActive(isTall);
        Move(Gate, isTall ? new(-730, -905, 0) : _gateRest, isTall ? 1.4f : 1);
        Move(Windows, isTall ? new(-763, 243, 0) : Vector3.Zero, isTall ? 1.54f : 1);
        Road.IsTall = isTall;
    }

    private static void Move(SceneObject thing, Vector3 place, float size)
    {
        thing.LocalPosition = place;
        thing.LocalScale = new(size, size, 1);
    }
}
