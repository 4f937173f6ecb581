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

    private SkeletonPlay? _gauge;
    private int _shownCount;
    private float _growth = GrowDelay + GrowTime;
    private float _from;

    private float FullShare => element is { targetCount: > 0 } mower ? (float)mower.currentCount / mower.targetCount : 1;

    /// <summary>Shows the gauge full, whatever the model says.</summary>
    public void FullProgress() => _gauge?.Time = _gauge.Length;

    protected override void InitView()
    {
        base.InitView();
        if (element is not { } mower || anim is not { } skeleton) return;
        _shownCount = mower.currentCount;
        _from = FullShare;
        _gauge = skeleton.Play("plus", track: GaugeTrack);
        _gauge.Speed = 0;
        _gauge.Time = _from * _gauge.Length;
        if (mower.direction is not (Direction.None or Direction.Left))
            skeleton.Play("faces_" + mower.direction.ToString().ToLowerInvariant(), track: SideTrack);
    }

    protected override void OnUpdate(float delta)
    {
        if (element is not { } mower || _gauge == null) return;
        if (mower.currentCount > _shownCount)
        {
            _shownCount = mower.currentCount;
            _from = _gauge.Time / _gauge.Length;
            _growth = 0;
            ShowAnim("collect");
            SoundManager.Instance?.PlaySoundLanwmower(SoundManager.LawnmowerSoundType.Chargging);
        }

        if (_growth >= GrowDelay + GrowTime) return;
        _growth += delta;
        _gauge.Time = _gauge.Length * float.Lerp(_from, FullShare, Math.Clamp((_growth - GrowDelay) / GrowTime, 0, 1));
        if (_growth >= GrowDelay + GrowTime && mower.currentCount >= mower.targetCount) ShowShakeAnim();
    }
}
