namespace orvel.game;

/// <summary>
/// A thing that a click switches on and off, such as a lamp. Its looks are skeletons with the four animations named here.
/// </summary>
public sealed class MapSwitchObject : MapEnviromentObject
{
    private SkeletonRenderer? _currSkeletonAnimation;
    private float _autoOffTimeLeft;

    /// <summary>Seconds after which it goes off by itself; not above 0 for never.</summary>
    public float autoOffTimeLength { get; set; } = -1;

    public bool isDefaultOff { get; set; } = true;

    public string offAnimName { get; set; } = "OffStill";

    public string onAnimName { get; set; } = "OnStill";

    public string offToOnAnimName { get; set; } = "OffToOn";

    public string onToOffAnimName { get; set; } = "OnToOff";

    public override void SetSkin(int index)
    {
        base.SetSkin(index);
        _currSkeletonAnimation = index >= 0 && IsSeen ? CurrSkin!.GetComponentInChildren<SkeletonRenderer>() : null;
        PlaySwitchAnim(isDefaultOff ? offAnimName : onAnimName);
    }

    public override void OnClick()
    {
        var shown = _currSkeletonAnimation?.CurrentAnimation;
        if (shown == offAnimName || shown == "strike") PlaySwitchAnim(offToOnAnimName);
        else if (shown == onAnimName) PlaySwitchAnim(onToOffAnimName);
        base.OnClick();
    }

    public override void Step()
    {
        base.Step();
        if (_autoOffTimeLeft <= 0) return;
        _autoOffTimeLeft -= World.Clock.Delta;
        if (_autoOffTimeLeft <= 0) PlaySwitchAnim(onToOffAnimName);
    }

    private void PlaySwitchAnim(string name)
    {
        if (_currSkeletonAnimation == null) return;

        // What was switched off by hand does not go off a second time.
        _autoOffTimeLeft = name == onAnimName ? autoOffTimeLength : 0;
        var play = _currSkeletonAnimation.Play(name, name == onAnimName);
        if (name == offToOnAnimName) play.Completed += _ => PlaySwitchAnim(onAnimName);
        if (name == onToOffAnimName) play.Completed += _ => PlaySwitchAnim(offAnimName);
    }
}
