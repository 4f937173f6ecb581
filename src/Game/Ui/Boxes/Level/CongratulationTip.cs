/*
 * Turns the rays while the box is up and tells the level once it is hidden. The level arrives as
 * the data of the popup and is kept from the start of showing until the hide effect is done.
 */
namespace orvel.game;

/// <summary>All targets are met. The bonus phase begins when it has gone.</summary>
[Box("Popup/congratulation", PopupPanelType.CongratulationTip)]
public sealed class CongratulationTip : SlidingBox
{
    private const float BASIC_WAIT_DELAY = 0.2f;
    private const float RaysSpeed = 14;

    private LevelController? _won;

    public SceneObject Rays { get; set; } = null!;

    protected override float BaseWaitDelay => BASIC_WAIT_DELAY;

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _won = AnimInfo?.data as LevelController;
    }

    protected override void OnUpdate(float delta)
    {
        // Scaled by the frame time, so the speed is the same at any frame rate.
        Rays.LocalEuler += new Vector3(0, 0, RaysSpeed * delta);
        base.OnUpdate(delta);
    }

    protected override void OnMovedOut() => PopupPanelManager.Current?.HideCongratulationTip(this);

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        if (_won.Exists()) _won.OnHideCongratulationTip();
    }
}
