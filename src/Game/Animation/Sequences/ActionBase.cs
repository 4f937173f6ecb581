using System.Globalization;
using System.Text;

namespace OrvelCore;

/// <summary>A step of a named sequence. Steps are data: running one never changes it.</summary>
public abstract class ActionBase
{
    /// <summary>True puts it in at <see cref="parallelTime_"/> instead of after the step before.</summary>
    public bool isParallel_ { get; set; }

    public float parallelTime_ { get; set; }

    public ActionEaseType actionEaseType_ { get; set; }

    public Ease easeType_ { get; set; }

    public Curve? easeAnimationCurve_ { get; set; }

    /// <summary>Seconds before it begins.</summary>
    public float delayTime_ { get; set; }

    /// <summary>What the step is called in lists for people.</summary>
    public abstract string ActionTypeName { get; }

    /// <summary>Adds what the step does to a sequence for this object.</summary>
    public abstract void Link(SceneObject obj, TweenSequence parentSequence);

    /// <summary>Plays the step alone.</summary>
    public virtual TweenSequenceState? Run(SceneObject? obj, KKFiniteTimeAction? lastAppendTween = null)
    {
        if (!obj.Exists()) return null;
        var sequence = new TweenSequence();
        Link(obj, sequence);
        return sequence.Parts.Count == 0 ? null : sequence.Play(obj);
    }

    /// <summary>Whether the object has what the step changes.</summary>
    public virtual bool IsApplyToCreate(SceneObject obj) => true;

    public virtual ActionBase Clone() => (ActionBase)MemberwiseClone();

    /// <summary>A line that is green where the step suits the object and red where it does not.</summary>
    public void GetDebugInfo(StringBuilder sb, SceneObject go) => sb.AppendLine(
        CultureInfo.InvariantCulture, $"<color=#{(IsApplyToCreate(go) ? "00ff00" : "ff0000")}>{GetType().FullName}({ActionTypeName})</color>");

    /// <summary>Puts a change at the step's place, eased and delayed as it says.</summary>
    protected void Put(TweenAction change, TweenSequence sequence)
    {
        KKFiniteTimeAction eased = actionEaseType_ == ActionEaseType.eDefault
            ? new KKEaseCustom(change, time => easeType_.At(time))
            : easeAnimationCurve_ is { } curve ? new KKEaseCustom(change, curve.At) : change;
        sequence.Insert(PlaceIn(sequence), eased, delayTime_, change.IsFrom);
    }

    protected float PlaceIn(TweenSequence sequence) => isParallel_ ? parallelTime_ : sequence.Length;
}
