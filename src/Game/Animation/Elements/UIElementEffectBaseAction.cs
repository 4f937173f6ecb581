namespace orvel.game;

/// <summary>
/// How an interface element shows one of its moments. Put it beside the element's <see cref="UIElementEffect"/>.
/// </summary>
public abstract class UIElementEffectBaseAction : Component
{
    private Action? _finishCallback;

    /// <summary>Begins on a target and returns how many seconds it takes.</summary>
    public virtual float StartAction(SceneObject target, Action? callback)
    {
        StopAction();
        _finishCallback = callback;
        return 0;
    }

    /// <summary>Ends it where it is, without the call at the end.</summary>
    public virtual void StopAction()
    {
    }

    public void FinishAction()
    {
        StopAction();
        var callback = _finishCallback;
        _finishCallback = null;
        callback?.Invoke();
    }

    protected override void OnDestroyed() => StopAction();
}
