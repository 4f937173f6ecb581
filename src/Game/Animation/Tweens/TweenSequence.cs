namespace Velkit.Actions;

/// <summary>
/// Actions on a line of time: one after the other, or put in anywhere. Build it first, then play it as often as you like.
/// </summary>
public sealed class TweenSequence : KKFiniteTimeAction
{
    private readonly List<Part> _parts = [];

    /// <summary>Seconds of one round.</summary>
    public float Length { get; private set; }

    /// <summary>How often it plays; -1 for ever.</summary>
    public int Loops { get; init; } = 1;

    public LoopType LoopType { get; init; }

    public override float Duration => Loops < 0 ? float.PositiveInfinity : Math.Max(Length * Loops, float.Epsilon);

    internal IReadOnlyList<Part> Parts => _parts;

    public TweenSequence Append(KKFiniteTimeAction action, float delay = 0) => Insert(Length, action, delay);

    /// <summary>
    /// Puts an action in at a time. One with the flag takes up its first pose when the sequence starts, not at its turn.
    /// </summary>
    public TweenSequence Insert(float at, KKFiniteTimeAction action, float delay = 0, bool posesAtOnce = false)
    {
        if (float.IsInfinity(action.Duration))
            throw new ArgumentException("An endless sequence can't be part of another one.", nameof(action));
        _parts.Add(new(at + delay, action, posesAtOnce));
        Length = Math.Max(Length, at + delay + action.Duration);
        return this;
    }

    public TweenSequence AppendInterval(float seconds)
    {
        Length += seconds;
        return this;
    }

    public TweenSequence AppendCallback(Action call) => Append(new VaxoCallFunc(call));

    /// <summary>Starts it on an object. What comes back can be stopped or finished early.</summary>
    public TweenSequenceState? Play(SceneObject target) => (TweenSequenceState?)target.RunAction(this);

    public override CustomActionState StartAction(SceneObject? target) => new TweenSequenceState(this, target);

    internal readonly record struct Part(float At, KKFiniteTimeAction Action, bool PosesAtOnce)
    {
        public float End => At + Action.Duration;
    }
}
