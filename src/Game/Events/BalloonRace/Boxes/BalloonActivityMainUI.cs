/*
 * Picks a page by the race's period, fills it and flies the box down; the page learns of the
 * landing through OnShown. Closing flies the box back up, and only on arrival is it hidden and the
 * controller told. _descent holds the flight down while it runs and _isRising marks the way up, so
 * that the two don't pull against each other. If the race ends under an open box, ShowEnd changes
 * it in place.
 */
namespace orvel.game;

/// <summary>The race's box, which sinks in on two balloons: the rules until the first chest is won, then the list.</summary>
[Box(BalloonActivityController.Folder + "MapUIBalloonBox", PopupPanelType.BalloonActivityBox)]
public sealed class BalloonActivityMainUI() : ActivityBox(ActivityType.DailyEvent_Balloon_A)
{
    private const float DescSeconds = 1.2f;

    /// <summary>For a flight that takes as long as it was drawn.</summary>
    private const float OwnSeconds = 0;

    private CurveTemplate? _descent;
    private bool _isRising;

    public required BalloonActivityDescUI descUI { get; init; }

    public required Vector2 descUIShownPos { get; init; }

    public required BalloonActivityRankUI rankUI { get; init; }

    public required Vector2 rankUIShownPos { get; init; }

    /// <summary>What the first chest brings, and after it the gold one.</summary>
    public required StylePromise promise { get; init; }

    public required SceneObject timer { get; init; }

    public required SceneObject playButton { get; init; }

    public override void ClosePanel()
    {
        if (_isRising) return;
        _isRising = true;
        // The descent is switched off before the rise begins, since both move mainContent.
        _descent?.isExecute = false;
        _descent = null;
        Fly("HotBalloonUp", Vector2.Zero, OwnSeconds, () =>
        {
            PopupPanelManager.Current?.HideBalloonActivityMainUI(this);
            BalloonActivityController.Current?.OnMainUIClosed();
        });
    }

    public void PlayLevel()
    {
        // Asked before ClosePanel, which sets the flag itself; a second press during the rise
        // would otherwise offer the level twice.
        if (_isRising) return;
        ClosePanel();
        RaceParts.OfferNextLevel(ShowStartBoxReason.fromBalloonActivity);
    }

    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType wayType) => PopupEffectType.NONE;

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (BalloonActivityController.Current?.GetUserModel() is not { } race)
        {
            CloseAtOnce();
            return;
        }

        // BaseAwardDue counts as not collecting, so the list is shown even while the chest is
        // being handed over.
        var isCollecting = race.period == BalloonActivityUserModel.Collecting;
        descUI.Object.SetActive(isCollecting);
        rankUI.Object.SetActive(!isCollecting);
        var tables = BalloonActivityConfig.Current;
        IEnumerable<SystemAwardItem> prize =
            isCollecting ? tables.BaseAwards.SelectMany(static chest => chest) : tables.GetRankAwards(1) ?? [];
        if (isCollecting) descUI.Show(race, true);
        else rankUI.Show(race);
        if (race.IsOver) ShowEnd();
        else promise.Show(race.prizeStyles.StyleOf(prize));
        _descent = Fly("HotBalloonDown", isCollecting ? descUIShownPos : rankUIShownPos,
            isCollecting ? DescSeconds : OwnSeconds, () =>
            {
                _descent = null;
                if (isCollecting) descUI.OnShown();
                else rankUI.OnShown();
            });
    }

    /// <summary>A box that came by itself stays, to show how the race has ended.</summary>
    protected override void OnActivityClosed(ActivityType closed)
    {
        // Only data that is exactly false goes to the base. A missing AnimInfo or other data keeps
        // the box, and then just this race's own end changes it.
        if (AnimInfo?.data is false) base.OnActivityClosed(closed);
        else if (closed == ActivityType.DailyEvent_Balloon_A)
        {
            ShowEnd();
            rankUI.ShowEnd();
        }
    }

    /// <summary>Neither time is left nor a prize to race for.</summary>
    private void ShowEnd()
    {
        timer.SetActive(false);
        promise.Show((string?)null);
        playButton.LocalPosition = playButton.LocalPosition with { X = 0 };
    }

    /// <summary>
    /// RunCurve is given a distance and not a goal: closing from y -900 towards 0 moves by 900, so
    /// a flight that starts halfway still ends in the right place.
    /// </summary>
    private CurveTemplate? Fly(string curve, Vector2 to, float seconds, Action arrived) =>
        mainContent.RunCurve(curve, seconds, to - mainContent.LocalPosition.AsVector2(), arrived);
}
