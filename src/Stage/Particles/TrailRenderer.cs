using System.Numerics;

namespace Stage;

/// <summary>Draws a ribbon along the way that its object has come. It thins and fades towards its end.</summary>
[RunsIn(UpdatePhase.Animation)]
public sealed class TrailRenderer : Renderer
{
    private const int MostPoints = 64;

    private Point[] _points = [];
    private int _first, _count;

    /// <summary>Lies along the ribbon with its upper edge at the front; plain where none is given.</summary>
    public string Sprite { get; set; } = "";

    /// <summary>Seconds after which the ribbon is gone from a place.</summary>
    public float Life { get; set; } = 0.4f;

    /// <summary>In world units.</summary>
    public float Width { get; set; } = 0.3f;

    /// <summary>Over the length of the ribbon, from 0 at the object to 1 at the end.</summary>
    public Curve WidthOverLength { get; set; } = Curve.From(1, 0);

    public ColorCurve ColorOverLength { get; set; } = new((0, Color.White), (1, Color.Clear));

    /// <summary>Switches the laying of more ribbon off and on.</summary>
    public bool Emits { get; set; } = true;

    /// <summary>Removes the ribbon at once: for things that jump to another place.</summary>
    public void Clear() => _count = 0;

    public override void Draw(DrawBrush brush)
    {
        if (_count < 2) return;
        var sprite = Sprite.Length > 0 ? AssetStore.Current.Sprite(Sprite) : Stage.Sprite.White;
        var (textureLow, textureHigh) = QuadWriter.TextureCorners(sprite);
        var writer =
            new QuadWriter(brush, Matrix4x4.CreateTranslation(0, 0, Object.Position.Z), stackalloc Vertex[QuadWriter.Corners]);
        var now = World.Clock.Now;
        var (left, right, share) = Edge(0, now);
        for (var i = 1; i < _count; i++)
        {
            var (nextLeft, nextRight, nextShare) = Edge(i, now);
            writer.Add(
                sprite.Texture,
                nextLeft,
                left,
                right,
                nextRight,
                textureLow with { Y = float.Lerp(textureHigh.Y, textureLow.Y, nextShare) },
                textureHigh with { Y = float.Lerp(textureHigh.Y, textureLow.Y, share) },
                ColorOverLength.At(nextShare).Pack(),
                ColorOverLength.At(share).Pack());
            left = nextLeft;
            right = nextRight;
            share = nextShare;
        }

        writer.Flush();
    }

    protected override void OnLateUpdate(float delta)
    {
        var now = World.Clock.Now;
        while (_count > 0 && now - _points[(_first + _count - 1) % MostPoints].Time >= Life) _count--;
        if (!Emits) return;

        var place = new Vector2(Object.Position.X, Object.Position.Y);

        // The front moves with the object; it stays behind as a point of the way once it is old enough.
        if (_count >= 2 && _points[(_first + 1) % MostPoints].Time > now - (Life / (MostPoints - 2)))
        {
            _points[_first] = new(place, now);
            return;
        }

        if (_points.Length == 0) _points = new Point[MostPoints];
        _first = (_first + MostPoints - 1) % MostPoints;
        _points[_first] = new(place, now);
        _count = Math.Min(_count + 1, MostPoints);
    }

    protected override void OnDisabled() => Clear();

    protected override void OnCopied()
    {
        _points = [];
        _count = 0;
    }

    private (Vector2 Left, Vector2 Right, float Share) Edge(int index, double now)
    {
        var point = _points[(_first + index) % MostPoints];
        var before = _points[(_first + Math.Max(0, index - 1)) % MostPoints].Place;
        var after = _points[(_first + Math.Min(_count - 1, index + 1)) % MostPoints].Place;
        var way = before - after;
        var length = way.Length();
        var share = Math.Clamp((float)((now - point.Time) / Life), 0, 1);
        var side = length < 1e-6f ? default : new Vector2(-way.Y, way.X) * (Width * WidthOverLength.At(share) / 2 / length);
        return (point.Place + side, point.Place - side, share);
    }

    private readonly record struct Point(Vector2 Place, double Time);
}
