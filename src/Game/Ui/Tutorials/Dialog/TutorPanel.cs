namespace orvel.game;

/// <summary>A panel of the tutorial canvas. It comes in as boxes do, but the canvas opens it and takes it away.</summary>
public sealed class TutorPanel : PopupPanel
{
    public void SlideIn(PopupPanelType type, PopupPanelWayType way) => ShowPopupPanel(new() { trackV1 = type, wayType = way });

    public void PutAway()
    {
        StopAnim();
        Object.SetActive(false);
    }

    /// <summary>The counters stay as the screen below wants them.</summary>
    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        SetUserInfo(false);
    }
}
