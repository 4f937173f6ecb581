namespace OrvelCore;

/// <summary>A part of what a tour shows beside its hole, with the way it comes and goes.</summary>
public sealed class UI_TutorShowObject : Component
{
    private TweenSequenceState? _enterTween;

    public ActionSequence? EnterAction_ { get; set; }

    public ActionSequence? OutAction_ { get; set; }

    public void RunEnterAction() => _enterTween = EnterAction_?.Run(Object);

    /// <summary>Goes from wherever its coming has got to.</summary>
    public void RunOutAction()
    {
        _enterTween?.Kill();
        _enterTween = null;
        OutAction_?.Run(Object);
    }
}
