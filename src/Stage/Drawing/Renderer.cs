namespace Stage;

/// <summary>
/// Base of everything drawn in the world. Order on the screen: sorting layer, order in layer, then depth: what has the
/// smaller world z is nearer and drawn later.
/// </summary>
public abstract class Renderer : Component
{
    /// <summary>The layers from back to front.</summary>
    public static readonly string[] SortingLayers = ["Background", "Grid", "Default", "AboveGrid", "UI", "UILoading"];

    public string SortingLayer { get; set; } = "Default";

    public int Order { get; set; }

    public Color Tint { get; set; } = Color.White;

    /// <summary>True adds light instead of covering.</summary>
    public bool Additive { get; set; }

    public StencilUse Stencil { get; set; }

    /// <summary>In world units; what lies outside is not drawn.</summary>
    public Rect? Clip { get; set; }

    /// <summary>From 0, in full colour, to 1, grey.</summary>
    public float Grey { get; set; }

    /// <summary>From 0 to 1: how far towards white.</summary>
    public float Highlight { get; set; }

    /// <summary>Puts its triangles on the brush. Must not change the scene.</summary>
    public abstract void Draw(DrawBrush brush);
}
