namespace Velkit.Actions;

/// <summary>Changes one value of an interface rectangle. An object without one is left alone.</summary>
internal sealed class RectState : KKFiniteTimeActionState
{
    private readonly UiRect? rect;
    private readonly Vector2 start;
    private readonly Vector2 end;
    private readonly Action<UiRect, Vector2> write;

    public RectState(KKFiniteTimeAction action, SceneObject? target, Vector2 end, Func<UiRect, Vector2> read, Action<UiRect, Vector2> write)
        : base(action, target)
    {
        this.end = end;
        this.write = write;
        rect = target.Exists() ? target.GetComponent<UiRect>() : null;
        if (rect != null) start = read(rect);
    }

    public override void Update(float time)
    {
        if (rect.Exists()) write(rect, start + ((end - start) * time));
    }
}
