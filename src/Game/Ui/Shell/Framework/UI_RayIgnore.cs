namespace OrvelCore;

/// <summary>A hole in a graphic that covers the screen: what lies below can be touched inside one rectangle.</summary>
public sealed class UI_RayIgnore : Component, IPointerFilter
{
    private float _left, _right, _top, _bottom;
    private bool _enable;

    /// <summary>Opens the hole, in pixels from the lower left corner of the window.</summary>
    public void SetNotIgnoreScreenZone(float l, float r, float t, float b)
    {
        _left = l;
        _right = r;
        _top = t;
        _bottom = b;
        SetEnable(true);
    }

    /// <summary>Closes the hole, or opens it where it was.</summary>
    public void SetEnable(bool e) => _enable = e;

    bool IPointerFilter.Catches(Vector2 position) => IsRaycastLocationValid(position);

    /// <summary>False inside the hole. Its edge still catches the finger.</summary>
    public bool IsRaycastLocationValid(Vector2 position) =>
        !_enable || position.X <= _left || position.X >= _right || position.Y <= _bottom || position.Y >= _top;
}
