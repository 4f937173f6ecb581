/*
 * Slides a box with a recorded move and its description into a level, and keeps the continue
 * button locked for the seconds that the level's config item asks for. OnShowEffectStart locks the
 * button and prepares the recording, the end of the slide starts playback and the countdown, and
 * OnUpdate unlocks through LetGoOn. OnContinue slides the box out, and only then hides it and
 * starts the level.
 */
namespace orvel.game;

/// <summary>Shows what a new piece does, and lets the level begin once the player has watched for a while.</summary>
[Box("Popup/ObstaclesIntroducePanel", PopupPanelType.ObstaclesIntroducePanel)]
public sealed class ObstaclesIntroducePanel : PopupPanel
{
    private const float DownSeconds = 0.85f, UpSeconds = 0.5f;
    private const float BeyondEdge = 580;

    /// <summary>Holds the button back while the box is still coming.</summary>
    private const double UntilKnown = 8;

    /// <summary>
    /// Until the box has landed only its sign counts: above zero means a wait is due, and LetGoOn
    /// sets zero to cancel it. Afterwards it holds the seconds left.
    /// </summary>
    private double _vidioLength;
    private bool _isWatching;
    private CurveTemplate? _slide;

    public required Button continueButton { get; init; }

    public required RecordedMovePlayer videoPlayer { get; init; }

    public required UITextLanguage des { get; init; }

    public void OnContinue()
    {
        // Locking first also makes CanEscape false, so neither a second tap nor escape can run
        // this again during the slide.
        continueButton.IsInteractable = false;
        SoundManager.Instance?.PopupWindowUp();
        LevelController.Current?.OnLevelPreviewMoveOut();
        GetComponent<UIBoxOverlayInfo>()!.alphaValue = 0;
        UIBoxOverlay.StaticUpdateView();
        Slide("YunSlideUp", UpSeconds, () =>
        {
            PopupPanelManager.Current?.HideObstaclesIntroducePanel(this);
            LevelController.Current?.LevelDoStart();
        });
    }

    public override bool CanEscape() => continueButton.IsInteractable && base.CanEscape();

    protected override void OnEscape() => OnContinue();

    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType wayType) => PopupEffectType.NONE;

    protected override void PlayShowEffectSound() => SoundManager.Instance?.PopupWindowDown();

    protected override void PlayHideEffectSound()
    {
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        continueButton.IsInteractable = false;
        _vidioLength = UntilKnown;
        var level = LevelController.Current?.level.id ?? 0;
        var item = LevelVideoTutorialConfig.Current.GetItem(level);
        if (ActivityManager.Instance.GetController(ActivityType.Summer_Event_A) is IIntroducesObstacles party)
        {
            // Compared before the next line overwrites it; a level introduced last time needs no
            // wait.
            if (party.lastLevelShowVideoTutorial == level) LetGoOn();
            party.lastLevelShowVideoTutorial = level;
        }

        // Without a playable recording there is nothing to wait for, so the button opens at once.
        if (!videoPlayer.Prepare(AnimInfo?.data as string ?? "")) LetGoOn();
        des.langKey = item?.descriptionKey ?? "";
        des.Refresh(item == null);
        Slide("YunSlideDown", DownSeconds, () =>
        {
            videoPlayer.Play();
            // Must be read before the next line replaces the marker. With 3 configured seconds,
            // the button opens about 3 seconds after landing; with 0, on the next update.
            _isWatching = _vidioLength > 0;
            _vidioLength = item?.videoForceShowTime ?? 0;
        });
    }

    protected override void OnUpdate(float delta)
    {
        if (!_isWatching) return;
        _vidioLength -= delta;
        if (_vidioLength <= 0) LetGoOn();
    }

    private void LetGoOn()
    {
        _isWatching = false;
        _vidioLength = 0;
        continueButton.IsInteractable = true;
    }

    private void Slide(string curve, float seconds, Action done)
    {
        // The button may open while the box is still coming down, so an unfinished slide is
        // stopped before the opposite one starts.
        if (_slide.Exists() && _slide.target == mainContent) _slide.isExecute = false;
        _slide = SlidingBox.Slide(mainContent, curve, seconds, 0, (Object.UiRect!.Height / 2) + BeyondEdge, done);
    }
}
