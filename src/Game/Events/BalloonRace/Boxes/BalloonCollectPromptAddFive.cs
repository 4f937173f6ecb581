namespace orvel.game;

/// <summary>
/// Tells a player who declines more moves how many special pieces the race would lose. The offer stays open behind it.
/// </summary>
[Box(BalloonActivityController.Folder + "MapUIBalloon_CollectPrompt", PopupPanelType.BalloomPromptAddFive)]
public sealed class BalloonCollectPromptAddFive : PopupPanel
{
    public const string CLOSE_EVENT = "BalloonCollectPromptAddFive_CLOSE_EVENT";

    public required Label _textCountCollected { get; init; }

    public void KeepPlaying()
    {
        if (!IsShowingOrHiding()) PopupPanelManager.Current?.HideBalloomPromptAddFive(this);
    }

    public void OnClose()
    {
        if (IsShowingOrHiding()) return;
        PopupPanelManager.Current?.HideBalloomPromptAddFive(this);
        EventManager.ExecuteEvent(CLOSE_EVENT);
    }

    protected override void OnEscape() => KeepPlaying();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _textCountCollected.Text = $"{LevelController.Current?.levelLog.bombGenerateCountForEventC ?? 0}";
    }
}
