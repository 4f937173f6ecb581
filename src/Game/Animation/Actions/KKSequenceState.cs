namespace Velkit.Actions;

/// <summary>A running sequence. Its time stands still while an endless action plays in it.</summary>
public sealed class KKSequenceState(KKSequence action, SceneObject? target) : KKFiniteTimeActionState(action, target)
{
    private readonly KKFiniteTimeAction[] actions = action.Actions;
    private readonly CustomActionState?[] states = new CustomActionState?[2];
    private readonly float split = action.Actions[0].Duration / action.Duration;
    private int last = -1;

    public override bool IsDone => !PlaysEndless && base.IsDone;

    private bool PlaysEndless => last >= 0 && actions[last] is KKRepeatForever;

    /// <summary>The first or the second action; none at any other index.</summary>
    public KKFiniteTimeAction? Actions(int index) => index is 0 or 1 ? actions[index] : null;

    /// <summary>The run of the first or the second action; none before its start.</summary>
    public CustomActionState? ActionStates(int index) => index is 0 or 1 ? states[index] : null;

    public override void Stop()
    {
        if (last >= 0) states[last]!.Stop();
    }

    public override void Step(float dt)
    {
        if (PlaysEndless) states[last]!.Step(dt);
        else base.Step(dt);
    }

    public override void Update(float time)
    {
        var found = time < split ? 0 : 1;
        if (found == 0 && last == 1) Leave(1, 0);
        if (found == 1 && last == -1) states[0] = actions[0].StartAction(Target);
        if (found == 1 && last != 1) Leave(0, 1);

        if (found != last) states[found] = actions[found].StartAction(Target);
        else if (states[found]!.IsDone) return;

        last = found;
        states[found]!.Update(LocalTime(found, time));
    }

    private void Leave(int index, float at)
    {
        states[index]!.Update(at);
        states[index]!.Stop();
    }

    private float LocalTime(int index, float time)
    {
        if (index == 0) return split == 0 ? 1 : time / split;
        return split == 1 ? 1 : (time - split) / (1 - split);
    }
}
