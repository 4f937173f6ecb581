/*
 * Builds one TweenSequence from its steps, in list order, and either plays it on an object or
 * nests it in a parent sequence as a single eased motion. Delay, ease and parallel time of the
 * list itself count only when it is nested.
 */
namespace OrvelCore;

/// <summary>A list of steps; itself a step of a longer one, too.</summary>
public sealed class ActionSequence : ActionBase
{
    private const float EmptySeconds = 0.1f;

    public override string GetActionTypeName() => "序列行为";

    /// <summary>How often it plays; -1 for ever.</summary>
    public int loopTime_ { get; set; } = 1;

    public LoopType loopType_ { get; set; }

    public List<ActionBase> tweenList_ { get; set; } = [];

    public int getActionCount() => tweenList_.Count;

    public override bool IsApplyToCreate(SceneObject obj) => tweenList_.TrueForAll(step => step.IsApplyToCreate(obj));

    public override ActionBase Clone()
    {
        var copy = (ActionSequence)base.Clone();
        // The memberwise copy still shares the list, so each step is cloned into a new one; nested
        // lists do the same in turn.
        copy.tweenList_ = tweenList_.ConvertAll(step => step.Clone());
        return copy;
    }

    /// <summary>Plays all steps on an object and, after them, what is handed in.</summary>
    public override TweenSequenceState? Run(SceneObject? obj, KKFiniteTimeAction? lastAppendTween = null)
    {
        if (!obj.Exists()) return null;
        var sequence = Build(obj);
        if (lastAppendTween != null) sequence.Append(lastAppendTween);
        return sequence.Play(obj);
    }

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence)
    {
        // An empty list is returned without being inserted, so it takes no time in the parent.
        if (tweenList_.Count == 0) return Build(obj);
        // Uses easeType_ directly, so a drawn curve has no effect on a list.
        var eased = new KKEaseCustom(Build(obj), time => easeType_.At(time));
        parentSequence.Insert(PlaceIn(parentSequence), eased, delayTime_);
        return eased;
    }

    private TweenSequence Build(SceneObject obj)
    {
        var sequence = new TweenSequence { Loops = loopTime_, LoopType = loopType_ };
        // Each step that is not parallel starts at the length reached so far, so the order
        // matters.
        foreach (var step in tweenList_) step.GetAndLinkTween(obj, sequence);
        if (tweenList_.Count == 0) sequence.AppendInterval(EmptySeconds);
        return sequence;
    }
}
