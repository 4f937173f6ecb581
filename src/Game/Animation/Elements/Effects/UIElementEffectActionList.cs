namespace orvel.game;

/// <summary>Base of the effects that play actions on the element.</summary>
public abstract class UIElementEffectActionList : UIElementEffectBaseAction
{
    private CustomActionState? _action;

    public override float StartAction(SceneObject target, Action? callback)
    {
        base.StartAction(target, callback);
        var action = Build(target);
        _action = target.RunActions(action, new VaxoCallFunc(FinishAction));
        return action.Duration;
    }

    public override void StopAction()
    {
        this.StopAction(_action);
        _action = null;
    }

    /// <summary>Puts the target into its first pose and says what happens from there.</summary>
    protected abstract KKFiniteTimeAction Build(SceneObject target);

    protected override void OnCopied() => _action = null;

    /// <summary>A change of size that starts and ends softly.</summary>
    protected static KKFiniteTimeAction ScaleTo(float seconds, Vector3 size) => new KKEaseSineInOut(new KKScaleTo(seconds, size));

    protected static KKFiniteTimeAction TurnTo(float seconds, Vector3 angles, float z) =>
        new KKEaseSineInOut(new KKRotateTo(seconds, angles + new Vector3(0, 0, z)));
}
