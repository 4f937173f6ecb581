namespace orvel.game;

/// <summary>Plays a sound once, some time after its object's skeleton has begun an animation.</summary>
public sealed class AnimStateCheck : Component
{
    private SkeletonPlay? _heard;

    public string animationName { get; set; } = "";

    /// <summary>Seconds into the animation.</summary>
    public float sfxTime { get; set; }

    public string sfxName { get; set; } = "";

    protected override void OnLateUpdate(float delta)
    {
        if (GetComponent<SkeletonRenderer>()?.Current() is not { } play) return;
        if (play == _heard || play.Animation != animationName || play.Time <= sfxTime) return;
        _heard = play;
        SoundManager.Instance?.PlayAnimStateSoundEffect(sfxName);
    }
}
