/*
 * Plays a TweenSequence on an object. Update turns the share of time into seconds and a round,
 * finishes or takes back the rounds in between, and has Show bring each part to its place. Between
 * updates, _round and _at hold the place reached, _states the started parts and _shown the share
 * each part last showed. Call-backs can end the sequence in the middle of an update, so the loops
 * check IsPlaying at every turn.
 */
namespace Velkit.Actions;

/// <summary>A playing sequence.</summary>
public sealed class TweenSequenceState : KKFiniteTimeActionState
{
    private readonly TweenSequence _sequence;
    /// <summary>
    /// Null until a part is first needed, so that a tween reads its start value from the object at
    /// its turn.
    /// </summary>
    private readonly CustomActionState?[] _states;
    /// <summary>
    /// From 0 to 1, or -1 for a part not yet reached in this round.
    /// </summary>
    private readonly float[] _shown;
    private int _round;
    private float _at;

    internal TweenSequenceState(TweenSequence sequence, SceneObject? target)
        : base(sequence, target)
    {
        _sequence = sequence;
        _states = new CustomActionState?[sequence.Parts.Count];
        _shown = new float[_states.Length];
        Array.Fill(_shown, -1);
        for (var i = 0; i < _states.Length; i++)
        {
            if (!sequence.Parts[i].PosesAtOnce) continue;
            _states[i] = sequence.Parts[i].Action.StartAction(target);
            // Shows the first pose early but leaves _shown at -1, so the part still counts as not
            // reached.
            _states[i]!.Update(0);
        }
    }

    /// <summary>Raised once when it has reached its end, played or jumped to.</summary>
    public event Action? Completed;

    public bool IsPlaying { get; private set; } = true;

    /// <summary>Ends it where it is.</summary>
    public void Kill()
    {
        // Cleared first, so that an update under way stops at its next check when a call-back
        // kills the sequence.
        IsPlaying = false;
        OriginalTarget.StopAction(this);
    }

    /// <summary>Jumps to its end; call-backs on the way are left out.</summary>
    public void Complete()
    {
        if (!IsPlaying) return;
        // Has to come before Kill, since Show moves parts only while IsPlaying is true.
        Jump(toEnd: true);
        Kill();
        Completed?.Invoke();
    }

    public override void Stop()
    {
        foreach (var state in _states) state?.Stop();
        base.Stop();
        IsPlaying = false;
        Completed?.Invoke();
    }

    public override void Update(float time)
    {
        // The duration of an endless sequence is infinite and can't be multiplied by a share, so
        // the elapsed time is used.
        var seconds = _sequence.Loops < 0 ? Elapsed : time * Duration;
        var now = RoundAt(seconds);
        // A long step may cross several rounds. With a length of 1 s, going from 0.5 to 2.3 s ends
        // rounds 0 and 1, call-backs included, and then shows 0.3 s of round 2.
        for (; _round < now && IsPlaying; _round++) EndRound();
        for (; _round > now && IsPlaying; _round--) TakeBackRound();
        if (!IsPlaying) return;

        // At the very end the full length is taken, so that rounding can't leave a part short of
        // its last pose.
        var at = time == 1 ? _sequence.Length : Math.Min(seconds - (_round * _sequence.Length), _sequence.Length);
        Show(IsBackwards ? _sequence.Length - at : at);
    }

    /// <summary>
    /// Rounds count from 0, so the odd ones run back.
    /// </summary>
    private bool IsBackwards => _sequence.LoopType == LoopType.Yoyo && _round % 2 == 1;

    /// <summary>An endless sequence that takes no time plays once a step.</summary>
    private int RoundAt(float seconds)
    {
        var isEndless = _sequence.Loops < 0;
        // Counts one round per update instead of dividing by a length near zero.
        if (isEndless && _sequence.Length <= 0.001f) return seconds > 0 ? _round + 1 : 0;
        if (_sequence.Length <= 0) return 0;
        var round = (int)(seconds / _sequence.Length);
        // At the end of three loops the division gives 3; the cap keeps it in round 2, the last
        // one.
        return isEndless ? round : Math.Min(round, _sequence.Loops - 1);
    }

    private void EndRound()
    {
        Show(IsBackwards ? 0 : _sequence.Length);
        // Puts the object back to the first pose without running the call-backs a second time.
        if (_sequence.LoopType == LoopType.Restart) Show(0, quietly: true);
        // The next round starts where this one ended, so _shown and _at must stay as they are.
        if (_sequence.LoopType == LoopType.Yoyo) return;
        Array.Fill(_shown, -1);
        _at = 0;
        // Without states the parts start anew from where the object is now; Restart keeps them and
        // so repeats the same values.
        if (_sequence.LoopType == LoopType.Incremental) Array.Clear(_states);
    }

    /// <summary>Goes back into the round before: it stands in another sequence, which plays backwards.</summary>
    private void TakeBackRound()
    {
        Show(IsBackwards ? _sequence.Length : 0);
        if (_sequence.LoopType == LoopType.Restart) Show(_sequence.Length, quietly: true);
    }

    /// <summary>Takes its first or its last pose without any call-back.</summary>
    private void Jump(bool toEnd)
    {
        // An endless sequence jumps to the end of its first round.
        _round = toEnd ? Math.Max(1, _sequence.Loops) - 1 : 0;
        // If the last round runs backwards, as with two yoyo loops, the end is at time 0.
        Show(toEnd && !IsBackwards ? _sequence.Length : 0, quietly: true);
        if (!toEnd) Array.Fill(_shown, -1);
    }

    /// <summary>Brings every part that lies between the last and this time to its place, in the order of the movement.</summary>
    private void Show(float at, bool quietly = false)
    {
        // Going back, the parts are visited in reverse, so that where several change the same
        // property the last one in the direction of play has the final say.
        var forwards = at >= _at;
        _at = at;
        for (var i = 0; i < _states.Length && IsPlaying; i++) ShowPart(forwards ? i : _states.Length - 1 - i, at, quietly);
    }

    private void ShowPart(int i, float at, bool quietly)
    {
        var part = _sequence.Parts[i];
        // Not reached yet, so it isn't started; a part that was shown before goes on and is taken
        // back to 0.
        if (at < part.At && _shown[i] < 0) return;
        var isCall = part.Action is CustomActionInstant;
        // A call is either passed or not; other parts get their share of their own duration below.
        float share = at >= part.At ? 1 : 0;
        if (!isCall) share = Math.Clamp((at - part.At) / part.Action.Duration, 0, 1);
        // Also keeps a call from running again on each update after its time.
        if (share == _shown[i]) return;
        _shown[i] = share;
        // Marked as passed above, but not run.
        if (isCall && quietly) return;
        // Dropped so that the call starts anew each time it is crossed, also on the way back, when
        // the share falls from 1 to 0.
        if (isCall) _states[i] = null;
        var state = _states[i] ??= part.Action.StartAction(Target);
        // A plain Update would run the call-backs inside a nested sequence, so that one jumps as
        // well.
        if (quietly && SequenceIn(state) is { } sequence) sequence.Jump(toEnd: share > 0);
        else state.Update(share);
    }

    /// <summary>
    /// Looks through any number of ease wrappers; null for other actions.
    /// </summary>
    private static TweenSequenceState? SequenceIn(CustomActionState state) =>
        state is CustomActionEaseState eased ? SequenceIn(eased.InnerActionState) : state as TweenSequenceState;
}
