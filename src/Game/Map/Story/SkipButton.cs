/*
 * Lets the player skip the blocking scene, with a short pause between two skips. An opening box
 * hides the button, and when the boxes are gone it returns only if the black bars are showing.
 */
namespace orvel.game;

/// <summary>Skips the scene that has the screen. While a box is open over the scene it is away.</summary>
public sealed class SkipButton : ContentUIBase<SkipButton>
{
    public const string ClickedEvent = "SkipButtonClicked";

    private const double Interval = 0.5;

    /// <summary>
    /// So low that the first click passes the check of the interval.
    /// </summary>
    private double _lastTime = double.MinValue;

    public override void Show()
    {
        if (IsShow || UIBoxOverlay.HasBox()) return;
        base.Show();
        GetComponent<UIElementEffect>()!.ShowAnim();
    }

    public void OnClick()
    {
        if (World.Clock.Now - _lastTime <= Interval || CutsceneManager.Current?.Get(CutsceneStartType.Block) is not { } scene)
        {
            return;
        }

        // Noted only when there is a scene to skip, so an idle click starts no pause.
        _lastTime = World.Clock.Now;
        EventManager.ExecuteEvent(ClickedEvent);
        scene.Skip();
    }

    protected override void OnCreated()
    {
        Subscriptions.Of(this).On(UIBoxOverlay.UIBoxOverlayInfoChangedEvent, () =>
        {
            if (UIBoxOverlay.HasBox()) Hide();
            else if (BlackBar.Current is { IsShow: true }) Show();
        });
        Hide();
    }
}
