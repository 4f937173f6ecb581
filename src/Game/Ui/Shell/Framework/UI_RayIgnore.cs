namespace OrvelCore;

/// <summary>A hole in a graphic that covers the screen: what lies below can be touched inside one rectangle.</summary>
public sealed class UI_RayIgnore : Component, IPointerFilter
{
    private float left, right, top, bottom;
    private bool isOpen;

    /// <summary>Opens the hole, in pixels from the lower left corner of the window.</summary>
    public void SetNotIgnoreScreenZone(float l, float r, float t, float b)
    {
        (left, right, top, bottom) = (l, r, t, b);
        SetEnable(true);
    }

    /// <summary>Closes the hole, or opens it where it was.</summary>
    public void SetEnable(bool e) => isOpen = e;

    public bool Catches(Vector2 position) =>
        !isOpen || position.X <= left || position.X >= right || position.Y <= bottom || position.Y >= top;
}
