namespace orvel.game;

/// <summary>A thing that a click switches on and off, such as a lamp. Its looks are skeletons with the four animations named here.</summary>
public sealed class MapSwitchObject : MapEnviromentObject
{
    private const string Off = "OffStill", On = "OnStill", OffToOn = "OffToOn", OnToOff = "OnToOff";

    private SkeletonRenderer? _currSkeletonAnimation;
    private float _autoOffTimeLeft;

    /// <summary>Seconds after which it goes off by itself; not above 0 for never.</summary>
    public float autoOffTimeLength { get; set; } = -1;

    public bool isDefaultOff { get; set; } = true;

    public override void SetSkin(int index)
    {
        base.SetSkin(index);
        _currSkeletonAnimation = index >= 0 && IsSeen ? CurrSkin!.GetComponentInChildren<SkeletonRenderer>() : null;
        PlaySwitchAnim(isDefaultOff ? Off : On);
    }

    public override void OnClick()
    {
        if (_currSkeletonAnimation?.CurrentAnimation is Off or "strike") PlaySwitchAnim(OffToOn);
        else if (_currSkeletonAnimation?.CurrentAnimation == On) PlaySwitchAnim(OnToOff);
        base.OnClick();
    }

    public override void Step()
    {
        base.Step();
        if (_autoOffTimeLeft > 0 && (_autoOffTimeLeft -= World.Clock.Delta) <= 0) PlaySwitchAnim(OnToOff);
    }

    private void PlaySwitchAnim(string name)
    {
        if (_currSkeletonAnimation == null) return;
        _autoOffTimeLeft = name == On ? autoOffTimeLength : 0;
        var play = _currSkeletonAnimation.Play(name, name == On);
        if (name is OffToOn or OnToOff) play.Completed += _ => PlaySwitchAnim(name == OffToOn ? On : Off);
    }
}
