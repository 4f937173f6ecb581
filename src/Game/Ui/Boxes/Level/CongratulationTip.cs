namespace orvel.game;

/// <summary>All targets are met. The bonus phase begins when it has gone.</summary>
[Box("Popup/congratulation", PopupPanelType.CongratulationTip)]
public sealed class CongratulationTip : SlidingBox
{
    protected override float LeastWait => 0.2f;

    protected override void OnMovedOut() => PopupPanelManager.Current?.HideCongratulationTip(this);

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        LevelController.Current?.OnHideCongratulationTip();
    }
}
