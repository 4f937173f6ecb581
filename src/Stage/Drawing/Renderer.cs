namespace Stage;

/// <summary>Base of everything drawn in the world.</summary>
public abstract class Renderer : Layered
{
    private float _unitsPerPixel;
    private int _seenTree = -1;

    public Color Tint { get; set; } = Color.White;

    /// <summary>True adds light instead of covering.</summary>
    public bool Additive { get; set; }

    public StencilUse Stencil { get; set; }

    /// <summary>In world units; what lies outside is not drawn.</summary>
    public Rect? Clip { get; set; }

    /// <summary>From 0, in full colour, to 1, faded to the tones of pale wood.</summary>
    public float Grey { get; set; }

    /// <summary>From 0 to 1: how far towards white.</summary>
    public float Highlight { get; set; }

    /// <summary>The least that it is lit up, while the mouse rests there.</summary>
    internal float MouseLight { get; set; }

    /// <summary>How large a pixel of a drawing is: 0.01 in the world, 1 on a canvas.</summary>
    protected float UnitsPerPixel
    {
        get
        {
            if (_seenTree == World.Drawing.TreeVersion) return _unitsPerPixel;
            _seenTree = World.Drawing.TreeVersion;
            return _unitsPerPixel = Canvas.Of(Object) == null ? 0.01f : 1;
        }
    }

    /// <summary>Puts its triangles on the brush. Must not change the scene.</summary>
    public abstract void Draw(DrawBrush brush);

    internal override void RunningChanged(bool isRunning)
    {
        base.RunningChanged(isRunning);
        _seenTree = -1;
        MouseLight = 0;
    }
}
