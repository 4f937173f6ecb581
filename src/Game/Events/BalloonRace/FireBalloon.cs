namespace orvel.game;

/// <summary>The balloon over the lawn. It bobs, waves now and then, cheers for a gain, and its pilot talks.</summary>
public sealed class FireBalloon : Component
{
    public const string Still = "still";

    /// <summary>Not yet to be seen.</summary>
    public const string Away = "away";

    private const string Leisure = "leisure";
    private const string Victory = "victory";
    private const string Ready = "ready";
    private const float SpeakSeconds = 2;

    private SpeechBubble? _bubble;
    private int _lastBundleIndex = -1;

    public static FireBalloon? instance => World.Current.TryGetSingle<FireBalloon>(out var balloon) ? balloon.OrNull() : null;

    public required SkeletonRenderer skeleton { get; init; }

    public required SceneObject speakPoint { get; init; }

    /// <summary>The keys of what it may say.</summary>
    public required string[] sBubbleContex { get; init; }

    /// <summary>The key of what it says next, before anything else; empty for nothing.</summary>
    public string News { get; set; } = "";

    /// <summary>It stands still behind a box and behind the curtain.</summary>
    public bool Playing => skeleton.Speed > 0;

    public static bool IsCanClick() => MapManager.Current?.IsPause() != true;

    public void PlayVictoryAnim() => skeleton.Play(Victory);

    public void SetSpineSkin(string skin) => skeleton.Skin = skin;

    protected override void OnCreated() => World.SetSingle(this);

    protected override void OnFirstFrame()
    {
        skeleton.Completed += OnAnimationComplete;
        Object.RepeatForever(new KDelayTime(World.Chance.Int(5, 11)), new VaxoCallFunc(Speak),
            new KDelayTime(SpeakSeconds), new VaxoCallFunc(HideBubble));
    }

    protected override void OnUpdate(float delta) =>
        skeleton.Speed = GameManager.Instance.IsActiveMapScene() && !UIBoxOverlay.HasBox() ? 1 : 0;

    protected override void OnDisabled() => HideBubble();

    private void Speak()
    {
        if (!Playing
            || !Object.IsActive
            || sBubbleContex.Length == 0
            || CutsceneManager.Current == null
            || CutsceneManager.IsBlocking)
        {
            return;
        }

        _lastBundleIndex = World.Chance.IndexOtherThan(sBubbleContex.Length, _lastBundleIndex);
        var line = News.Length > 0 ? News : sBubbleContex[_lastBundleIndex];
        News = "";
        (_bubble = speakPoint.Bubble<SpeechBubble>())?.Speak(0, line, false, false);
    }

    private void HideBubble()
    {
        if (_bubble.Exists() && _bubble.target == speakPoint) _bubble.Stop();
    }

    private void OnAnimationComplete(SkeletonPlay play)
    {
        if (play.Animation == Victory) skeleton.Play(Ready);
        else if (play.Animation is Ready or Leisure or "arrive") skeleton.Play(Still, true);
        else if (play.Animation == Still && World.Chance.Int(0, 2) == 1) skeleton.Play(Leisure);
    }
}
