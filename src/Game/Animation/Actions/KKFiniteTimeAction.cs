namespace Velkit.Actions;

/// <summary>An action that takes a known time. Nearly all of them do.</summary>
public abstract class KKFiniteTimeAction(float duration = 0) : CustomAction
{
    /// <summary>Seconds. Never 0, so that every run ends: 0 becomes the smallest number above it.</summary>
    public virtual float Duration { get; } = duration == 0 ? float.Epsilon : duration;

    /// <summary>An action that plays this one backwards.</summary>
    public virtual KKFiniteTimeAction Reverse() => throw new NotSupportedException($"{GetType().Name} can't be reversed.");
}
