namespace Velkit.Actions;

/// <summary>A playing sequence.</summary>
public sealed class TweenSequenceState : KKFiniteTimeActionState
{
    private readonly TweenSequence sequence;
    private readonly CustomActionState?[] states;
    private readonly float[] shown;
    private int round;

    internal TweenSequenceState(TweenSequence sequence, SceneObject? target)
        : base(sequence, target)
    {
        this.sequence = sequence;
        states = new CustomActionState?[sequence.Parts.Count];
        shown = new float[states.Length];
        Array.Fill(shown, -1);
        for (var i = 0; i < states.Length; i++)
        {
            if (!sequence.Parts[i].PosesAtOnce) continue;
            states[i] = sequence.Parts[i].Action.StartAction(target);
            states[i]!.Update(0);
        }
    }

    /// <summary>Raised once when it has reached its end, played or jumped to.</summary>
    public event Action? Completed;

    public bool IsPlaying { get; private set; } = true;

    /// <summary>Ends it where it is.</summary>
    public void Kill()
    {
        IsPlaying = false;
        OriginalTarget.StopAction(this);
    }

    /// <summary>Jumps to its end; call-backs on the way are left out.</summary>
    public void Complete()
    {
        if (!IsPlaying) return;
        Show(sequence.LoopType == LoopType.Yoyo && sequence.Loops % 2 == 0 ? 0 : sequence.Length, quietly: true);
        Kill();
        Completed?.Invoke();
    }

    public override void Stop()
    {
        foreach (var state in states) state?.Stop();
        base.Stop();
        IsPlaying = false;
        Completed?.Invoke();
    }

    public override void Update(float time)
    {
        var seconds = sequence.Loops < 0 ? Elapsed : time * Duration;
        var now = RoundAt(seconds);
        for (; round < now && IsPlaying; round++) EndRound();
        if (!IsPlaying) return;

        var at = time == 1 ? sequence.Length : Math.Min(seconds - (round * sequence.Length), sequence.Length);
        Show(IsBackwards ? sequence.Length - at : at);
    }

    private bool IsBackwards => sequence.LoopType == LoopType.Yoyo && round % 2 == 1;

    /// <summary>An endless sequence that takes no time plays once a step.</summary>
    private int RoundAt(float seconds)
    {
        if (sequence.Loops < 0) return sequence.Length > 0.001f ? (int)(seconds / sequence.Length) : seconds > 0 ? round + 1 : 0;
        return sequence.Length > 0 ? Math.Min((int)(seconds / sequence.Length), sequence.Loops - 1) : 0;
    }

    private void EndRound()
    {
        Show(IsBackwards ? 0 : sequence.Length);
        if (sequence.LoopType == LoopType.Restart) Show(0, quietly: true);
        if (sequence.LoopType == LoopType.Yoyo) return;
        Array.Fill(shown, -1);
        if (sequence.LoopType == LoopType.Incremental) Array.Clear(states);
    }

    /// <summary>Brings every part that lies between the last and this time to its place, in the order of the movement.</summary>
    private void Show(float at, bool quietly = false)
    {
        var forwards = !IsBackwards && !(quietly && at == 0);
        for (var i = 0; i < states.Length && IsPlaying; i++) ShowPart(forwards ? i : states.Length - 1 - i, at, quietly);
    }

    private void ShowPart(int i, float at, bool quietly)
    {
        var part = sequence.Parts[i];
        if (at < part.At && shown[i] < 0) return;
        var isCall = part.Action is CustomActionInstant;
        var share = isCall ? (at >= part.At ? 1 : 0) : Math.Clamp((at - part.At) / part.Action.Duration, 0, 1);
        if (share == shown[i]) return;
        shown[i] = share;
        if (isCall && quietly) return;
        if (isCall) states[i] = null;
        (states[i] ??= part.Action.StartAction(Target)).Update(share);
    }
}
