namespace orvel.game;

/// <summary>Tells beside the board where the player stands in an event, and what this level adds to it.</summary>
public sealed class StandingPlate : Component
{
    private static readonly Color Reached = Color.Hex("#c4ff6e");

    private LevelStanding? _standing;
    private int _shownGain;

    public required Image Picture { get; init; }

    public required Label Total { get; init; }

    /// <summary>Unseen until there is something to tell.</summary>
    public required Label Gain { get; init; }

    protected override void OnFirstFrame()
    {
        _standing = ActivityManager.Instance.GetLevelStanding();
        Gain.Object.SetActive(false);
        Object.SetActive(_standing != null);
        if (_standing is not { } standing) return;
        Total.Text = standing.Goal > 0 ? $"{standing.Total}/{standing.Goal}" : StringUtil.FormatNum(standing.Total);

        // A long level before may have sent it away.
        MapArt.ShowSoon(this, Picture, standing.Picture);

        // An event whose time runs out in the level no longer counts it.
        Subscriptions.Of(this).On<ActivityType>(ActivityManager.EVT_ACTIVITY_CLOSE, _ =>
        {
            if (ActivityManager.Instance.GetLevelStanding() == null) Object.SetActive(false);
        });
    }

    protected override void OnUpdate(float delta)
    {
        if (_standing == null || _standing.Gain() is var gain && gain == _shownGain) return;
        _shownGain = gain;
        Gain.Text = $"+{gain}";
        if (_standing.Goal > 0 && _standing.Total + gain >= _standing.Goal) Total.Tint = Reached;
        Gain.Object.SetActive(gain > 0);
        Gain.Object.StopAllActions();
        Gain.Object.LocalScale = new(1.25f, 1.25f, 1);
        Gain.Object.RunActions(new KKScaleTo(0.2f, Vector3.One));
    }
}
