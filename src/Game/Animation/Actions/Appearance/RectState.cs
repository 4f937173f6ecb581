namespace Velkit.Actions;

/// <summary>Changes one value of an interface rectangle. An object without one is left alone.</summary>
internal sealed class RectState : KKFiniteTimeActionState
{
    private readonly UiRect? _rect;
    private readonly Vector2 _start;
    private readonly Vector2 _end;
    private readonly Action<UiRect, Vector2> _write;

    public RectState(
        KKFiniteTimeAction action, SceneObject? target, Vector2 end, Func<UiRect, Vector2> read, Action<UiRect, Vector2> write)
        : base(action, target)
    {
        _end = end;
        _write = write;
        _rect = target.Exists() ? target.GetComponent<UiRect>() : null;
        if (_rect != null) _start = read(_rect);
    }

    /// <summary>Nobody knows where a rectangle came from, so there is no action that leads back.</summary>
    public static KKFiniteTimeAction NoReverse()
    {
        GameDebug.LogError("not support");
        return null!;
    }

    public override void Update(float time)
    {
        if (_rect.Exists()) _write(_rect, _start + ((_end - _start) * time));
    }
}
