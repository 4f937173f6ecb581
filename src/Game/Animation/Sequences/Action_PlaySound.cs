namespace orvel.game;

/// <summary>Plays a sound. Its delay counts from when the step is reached and holds nothing up.</summary>
public sealed class Action_PlaySound : ActionBase
{
    public override string GetActionTypeName() => "播放音效事件";

    public string clip_ { get; set; } = "";

    public float volumeScale_ { get; set; } = 1;

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence) =>
        Call(parentSequence, () => SoundManager.Instance?.PlaySound(clip_, delayTime_, volumeScale_), PlaceIn(parentSequence));
}
