namespace Velkit.Actions;

/// <summary>Plays actions one after the other. Each one starts, and reads its start values, when its turn comes.</summary>
public sealed class KKSequence : KKFiniteTimeAction
{
    public KKSequence(KKFiniteTimeAction action1, KKFiniteTimeAction action2)
        : base(action1.Duration + action2.Duration) => Actions = [action1, action2];

    public KKSequence(params KKFiniteTimeAction[] actions)
        : this(FirstOf(actions), actions.Length == 1 ? new VaxoExtraAction() : actions[^1])
    {
    }

    /// <summary>Always two: longer lists are nested, all but the last being the first.</summary>
    public KKFiniteTimeAction[] Actions { get; }

    public override CustomActionState StartAction(SceneObject? target) => new KKSequenceState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKSequence(Actions[1].Reverse(), Actions[0].Reverse());

    private static KKFiniteTimeAction FirstOf(KKFiniteTimeAction[] actions)
    {
        if (actions.Length == 0) throw new ArgumentException("A sequence needs at least one action.", nameof(actions));
        var first = actions[0];
        for (var i = 1; i < actions.Length - 1; i++) first = new KKSequence(first, actions[i]);
        return first;
    }
}
