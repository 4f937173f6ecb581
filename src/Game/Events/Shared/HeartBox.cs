/*
 * Runs one heart through a fixed sequence of callbacks: OnShowEffectStart sends it from the side
 * button to the middle, OnFlownIn reveals the time and then the continue button, OnTap sends it to
 * the lives counter, and OnFlownOut notifies the subclass and closes the box. Whether the continue
 * button is active decides if a tap counts.
 */
namespace orvel.game;

/// <summary>
/// Unlimited lives won in an event: a heart flies out of its side button, waits for a tap, and flies on to the lives.
/// </summary>
public abstract class HeartBox(ActivityType type) : PopupPanel
{
    private const float FlySeconds = 1;
    private const float FadeSeconds = 0.3f;
    private const float CloseDelay = 0.5f;

    private static readonly Vector2 FromButton = new(50, -70);

    public SkeletonRenderer skeleton { get; set; } = null!;

    public SceneObject continueText { get; set; } = null!;

    public SceneObject trail { get; set; } = null!;

    public Label heartTime { get; set; } = null!;

    /// <summary>The unlimited time that it shows.</summary>
    protected abstract int Seconds { get; }

    private SceneObject Heart => skeleton.Object;

    public void OnTap()
    {
        // Button, overlay and escape key all end up here. The button is active only from the end
        // of the "in" animation to the first tap, so taps during a flight or a second tap do
        // nothing.
        if (!continueText.ActiveSelf) return;
        continueText.SetActive(false);
        Fly("Heart_fuhuo_FlyCurve2", PlaceOf(UserInfo.Current?.energyPropertyView.icon), OnFlownOut);
        heartTime.Object.RunActions(new KKFadeTo(FadeSeconds, 0));
    }

    /// <summary>The heart has reached the counter, which may show the time now.</summary>
    protected abstract void OnHeartArrived();

    protected override void BoxOverlayClick() => OnTap();

    protected override void OnEscape() => OnTap();

    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType wayType) => PopupEffectType.NONE;

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        continueText.SetActive(false);
        skeleton.Enabled = true;
        // The text is set now but stays transparent until OnFlownIn fades it in.
        heartTime.Text = new SystemAwardItem(SysteItemType.UnlimitEnergy, 0, Seconds).numToString();
        heartTime.Tint = heartTime.Tint.WithAlpha(0);
        // Must precede Fly, which measures the distance from the heart's current position.
        Heart.LocalPosition = new(PlaceOf(ActivityEntry.Of(type)?.Object) + FromButton, 0);
        Fly("Heart_fuhuo_FlyCurve3", Vector2.Zero, OnFlownIn);
    }

    /// <summary>
    /// Converts to the space of the heart's parent, where zero is its resting place; a missing
    /// target therefore counts as that place.
    /// </summary>
    private Vector2 PlaceOf(SceneObject? thing) =>
        thing == null ? Vector2.Zero : Heart.Parent!.WorldToLocal(thing.Position).AsVector2();

    /// <summary>
    /// The curve takes a distance, not a target: from (50, -70) to zero it gets (-50, 70).
    /// </summary>
    private void Fly(string curve, Vector2 to, Action arrived)
    {
        skeleton.Play("fly");
        trail.SetActive(true);
        Heart.RunCurve(curve, FlySeconds, to - Heart.LocalPosition.AsVector2(), arrived);
    }

    private void OnFlownIn()
    {
        trail.SetActive(false);
        Heart.LocalPosition = Vector3.Zero;
        heartTime.Object.RunActions(new KKFadeTo(FadeSeconds, 1));
        skeleton.Play("in").Completed += _ =>
        {
            skeleton.Play("still", true);
            continueText.SetActive(true);
        };
    }

    private void OnFlownOut()
    {
        // Only the heart vanishes at once; its trail stays for CloseDelay. OnShowEffectStart
        // enables the skeleton again for the next showing.
        skeleton.Enabled = false;
        OnHeartArrived();
        SoundManager.Instance?.GainLife();
        UserInfo.Current?.energyPropertyView.PlayArrivedAni();
        Object.RunActions(new KDelayTime(CloseDelay), new VaxoCallFunc(() =>
        {
            trail.SetActive(false);
            HidePopupPanel(PopupPanelManager.CreateDefaultPopupPanelAnimInfo(GetType()));
        }));
    }
}
