namespace Velkit.Actions;

/// <summary>A running sequence. Its time stands still while an endless action plays in it.</summary>
public sealed class KKSequenceState(KKSequence action, SceneObject? target) : KKFiniteTimeActionState(action, target)
{
    private readonly KKFiniteTimeAction[] _actions = action.Actions;
    private readonly CustomActionState?[] _states = new CustomActionState?[2];
    private readonly float _split = action.Actions[0].Duration / action.Duration;
    private int _last = -1;

    public override bool IsDone => !PlaysEndless && base.IsDone;

    private bool PlaysEndless => _last >= 0 && _actions[_last] is KKRepeatForever;

    /// <summary>The first or the second action; none at any other index.</summary>
    public KKFiniteTimeAction? Actions(int index) => index is 0 or 1 ? _actions[index] : null;

    /// <summary>The run of the first or the second action; none before its start.</summary>
    public CustomActionState? ActionStates(int index) => index is 0 or 1 ? _states[index] : null;

    public override void Stop()
    {
        if (_last >= 0) _states[_last]!.Stop();
    }

    public override void Step(float dt)
    {
        if (PlaysEndless) _states[_last]!.Step(dt);
        else base.Step(dt);
    }

    public override void Update(float time)
    {
        var found = time < _split ? 0 : 1;
        if (found == 0 && _last == 1) Leave(1, 0);
        if (found == 1 && _last == -1) _states[0] = _actions[0].StartAction(Target);
        if (found == 1 && _last != 1) Leave(0, 1);

        if (found != _last) _states[found] = _actions[found].StartAction(Target);
        else if (_states[found]!.IsDone) return;

        _last = found;
        _states[found]!.Update(LocalTime(found, time));
    }

    private void Leave(int index, float at)
    {
        _states[index]!.Update(at);
        _states[index]!.Stop();
    }

    private float LocalTime(int index, float time)
    {
        if (index == 0) return _split == 0 ? 1 : time / _split;
        return _split == 1 ? 1 : (time - _split) / (1 - _split);
    }
}
