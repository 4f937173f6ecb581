namespace orvel.game;

/// <summary>
/// A lawnmower. It looks the way it will drive, swallows the pieces that arrive, and a gauge shows how many it still wants.
/// Full, its engine runs.
/// </summary>
public sealed class ElementLawnmower : Element
{
    private const int GaugeTrack = 1, SideTrack = 2;

    /// <summary>Seconds from the arrival of a piece until the gauge grows, and seconds that it grows.</summary>
    private const float GrowDelay = 0.5f, GrowTime = 0.6f;

    private SkeletonPlay? gauge;
    private int shownCount;
    private float growth = GrowDelay + GrowTime;
    private float from;

    private float FullShare => element is { targetCount: > 0 } mower ? (float)mower.currentCount / mower.targetCount : 1;

    protected override void InitView()
    {
        base.InitView();
        if (element is not { } mower || anim is not { } skeleton) return;
        shownCount = mower.currentCount;
        from = FullShare;
        gauge = skeleton.Play("plus", track: GaugeTrack);
        gauge.Speed = 0;
        gauge.Time = from * gauge.Length;
        if (mower.direction is not (Direction.None or Direction.Left)) skeleton.Play("faces_" + mower.direction.ToString().ToLowerInvariant(), track: SideTrack);
    }

    protected override void OnUpdate(float delta)
    {
        if (element is not { } mower || gauge == null) return;
        if (mower.currentCount > shownCount)
        {
            shownCount = mower.currentCount;
            from = gauge.Time / gauge.Length;
            growth = 0;
            ShowAnim("collect");
            grid?.scene?.effects.sounds.PlaySound("Vacuum_Charging");
        }

        if (growth >= GrowDelay + GrowTime) return;
        growth += delta;
        gauge.Time = gauge.Length * float.Lerp(from, FullShare, Math.Clamp((growth - GrowDelay) / GrowTime, 0, 1));
        if (growth >= GrowDelay + GrowTime && mower.currentCount >= mower.targetCount) ShowShakeAnim();
    }
}
