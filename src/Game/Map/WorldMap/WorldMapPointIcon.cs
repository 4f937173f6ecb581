/*
 * Runs one icon of the chart: its entry animation, its clicks and the tip for a shut map.
 * OnCreated puts a MapPortal on the clickable part, and the portal decides whether a click
 * travels, calls back or ends in ClickLockAreaTip. While the tip is up, clicks are off and
 * _isShowTip is set; OnPlayTipsEnd undoes both.
 */
namespace orvel.game;

/// <summary>One map on the sea chart. Its object's name is the map's.</summary>
public sealed class WorldMapPointIcon : Component
{
    private const float TipSeconds = 1, TipRises = 80;

    /// <summary>Seconds in which the tip can be read before it leaves.</summary>
    private const float TipStands = 2;

    private MapPortal _portal = null!;
    private UIElementEffect _effect = null!;
    /// <summary>
    /// Set from the click until the tip has gone, so that a second call cannot start the actions
    /// twice.
    /// </summary>
    private bool _isShowTip;

    public enum AnimType
    {
        Active,
        Disable,

        /// <summary>It has just opened.</summary>
        Activing,
    }

    /// <summary>What can be clicked.</summary>
    public required SceneObject animParent { get; init; }

    public required SkeletonRenderer _anim { get; init; }

    /// <summary>Says why the map is shut. Its parent is the plate.</summary>
    public Label? lockTips { get; init; }

    /// <summary>Shown on the map that the player is on.</summary>
    public SceneObject? here { get; init; }

    public void SetClickEnable(bool enable)
    {
        // Portal and effect exist only from OnCreated on, so this must not be called earlier.
        _portal.SetEnable(enable);
        _effect.SetSelectable(enable);
    }

    public void SetClickCurrentCB(Action callback) => _portal.OnClickCurrentMapCB = callback;

    /// <summary>Appears after a delay, and returns the seconds that it then takes.</summary>
    public float ShowAnim(AnimType type, Action? callback, float delay)
    {
        // The last clip is the one that the icon rests in; those before it make up the entry.
        string[] clips = type switch
        {
            AnimType.Active => ["in_1", "still_1"],
            AnimType.Disable => ["in_0", "still_0"],
            _ => ["in_0", "strike", "still_1_A"],
        };
        var awaited = _anim.Play(clips[0]);
        // Queues what lies between first and last, and the callback waits for the last of these. A
        // map that has just opened waits for "strike"; with two clips the loop is empty and the
        // entry clip itself is awaited.
        foreach (var clip in clips[1..^1]) awaited = _anim.Queue(clip);
        _anim.Queue(clips[^1], true);
        awaited.Completed += _ => callback?.Invoke();
        // Holds the first clip still until the delay is over.
        _anim.Speed = 0;
        After(delay, () => _anim.Speed = 1);
        here?.SetActive(GameManager.Instance.User?.CurrentMap.ToString() == Object.Name);
        // Leaves out both the resting clip and the delay; the caller adds the delay itself.
        return clips[..^1].Sum(_anim.Duration);
    }

    public void ClickLockAreaTip()
    {
        if (_isShowTip || lockTips is not { Object.Parent: { } tip }) return;
        SetClickEnable(false);
        _isShowTip = true;
        tip.SetActive(true);
        // Only the party's tip can name the days left, and only when they are known; otherwise the
        // label keeps the text that it has.
        if (Object.Name == nameof(MapType.BeachParty) && BrumeEnvController.DaysToParty is { } days) SayWhen(lockTips, days);
        // The run before left the plate 80 higher and transparent, so both are put back first.
        tip.LocalPosition = default;
        tip.setOpacity(1);
        // Fade and rise run side by side, each after 2 seconds of rest and for 1 second. Only the
        // second chain carries the callback, so the tip ends once, after 3 seconds.
        tip.RunActions(new KDelayTime(TipStands), new KKEaseIn(new KKFadeTo(TipSeconds, 0), 4));
        tip.RunActions(
            new KDelayTime(TipStands), new KKMoveTo(TipSeconds, new Vector3(0, TipRises, 0)), new VaxoCallFunc(OnPlayTipsEnd));
    }

    protected override void OnCreated()
    {
        _portal = animParent.GetOrAddComponent<MapPortal>();
        // The object must bear the map's name before this runs, as it is copied only here.
        _portal.targetMapName = Object.Name;
        _portal.OnClickLockAreaTip = ClickLockAreaTip;
        // A fully transparent image, there to give the icon an area that can be clicked.
        if (animParent.GetComponent<Image>() == null) animParent.AddComponent(new Image { Tint = default });
        lockTips?.Object.Parent!.SetActive(false);
        _effect = animParent.GetOrAddComponent<UIElementEffect>();
        _effect.TryDefaultSelectedAction();
    }

    private static void SayWhen(Label label, int days)
    {
        var text = label.GetComponent<UITextLanguage>()!;
        text.langKey = "worldMap.next.BeachParty";
        text.arg = $"{days}";
    }

    private void OnPlayTipsEnd()
    {
        lockTips!.Object.Parent!.SetActive(false);
        _isShowTip = false;
        SetClickEnable(true);
    }
}
