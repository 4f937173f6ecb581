using System.Text;

namespace OrvelCore;

/// <summary>A step of a named sequence. Steps are data: running one never changes it.</summary>
public class ActionBase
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
    public virtual string GetActionTypeName() => "GameActionBase";

    /// <summary>Adds what the step does to a sequence for this object. Returns the motion, where it is one.</summary>
    public virtual KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence) => null;

    /// <summary>Plays the step alone; one that is no motion does nothing.</summary>
    public virtual TweenSequenceState? Run(SceneObject? obj, KKFiniteTimeAction? lastAppendTween = null)
    {
        if (!obj.Exists()) return null;
        var sequence = new TweenSequence();
        return GetAndLinkTween(obj, sequence) == null ? null : sequence.Play(obj);
    }

    /// <summary>Whether the object has what the step changes.</summary>
    public virtual bool IsApplyToCreate(SceneObject obj) => true;

    public virtual ActionBase Clone() => (ActionBase)MemberwiseClone();

    /// <summary>A line that is green where the step suits the object and red where it does not.</summary>
    public void GetDebugInfo(StringBuilder sb, SceneObject go)
    {
        var color = IsApplyToCreate(go) ? "00ff00" : "ff0000";
        sb.AppendLine($"<color=#{color}>{GetType().FullName}({GetActionTypeName()})</color>");
    }

    /// <summary>Puts a call at the end of a sequence, or at a time in it. A call is no motion, so nothing comes back.</summary>
    protected static KKFiniteTimeAction? Call(TweenSequence sequence, Action call, float? at = null)
    {
        sequence.Insert(at ?? sequence.Length, new VaxoCallFunc(call));
        return null;
    }

    /// <summary>Puts a change at the step's place, eased and delayed as it says.</summary>
    protected KKFiniteTimeAction Put(TweenAction change, TweenSequence sequence)
    {
        var eased = new KKEaseCustom(change, Eased);
        sequence.Insert(PlaceIn(sequence), eased, delayTime_, change.IsFrom);
        return eased;
    }

    protected virtual float Eased(float time) =>
        actionEaseType_ == ActionEaseType.eDefault ? easeType_.At(time) : easeAnimationCurve_?.At(time) ?? time;

    protected float PlaceIn(TweenSequence sequence) => isParallel_ ? parallelTime_ : sequence.Length;
}
