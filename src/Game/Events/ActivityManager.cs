namespace orvel.game;

/// <summary>The live events that run, and what levels tell and ask them.</summary>
public sealed partial class ActivityManager
{
    public static ActivityManager Instance => World.Current.Single<ActivityManager>();

    public Dictionary<ActivityType, IActivityController> Controllers { get; } = [];

    private IEnumerable<IActivityController> InLevel =>
        Controllers.Values.Where(controller => controller.GetIsShowAwardsInLevel())
            .OrderBy(controller => controller.GetActivityType());

    /// <summary>What they may show beside the board. A long level may have sent away what the home has shown.</summary>
    public IEnumerable<string> ArtInReward =>
        LiveEvent.All.Where(each => InReward.Any(host => host.GetActivityType() == each.Type))
            .SelectMany(static each => each.Art)
            .Where(static art => !art.StartsWith(HomePlan.Folder + "/", StringComparison.Ordinal));

    private IEnumerable<IActivityController> InReward =>
        Controllers.Values.Where(controller => controller.JoinsRewardPanel)
            .OrderBy(controller => controller.RewardPanelRank).ThenBy(controller => controller.GetActivityType());

    public bool GetIsShowAwardsInLevel(ActivityType type) => GetController(type)?.GetIsShowAwardsInLevel() == true;

    public LevelStatus? GetLevelStatus(int level) => _levelStatuses.Values.FirstOrDefault(status => status.Level == level);

    /// <summary>What stands behind "Level": its number, unless an event has a name for it.</summary>
    public string NameLevel(int level) =>
        (GetLevelStatus(level) is { } status
            ? Controllers.Values.Select(controller => controller.NameLevel(status)).FirstOrDefault(name => name != null)
            : null)
        ?? $"{level}";

    /// <summary>What an event puts at stake in a level in place of a life; none where a life is.</summary>
    public LevelStake? GetStake(LevelStatus level) =>
        Controllers.Values.Select(controller => controller.GetStake(level)).FirstOrDefault(stake => stake != null);

    /// <summary>What the events lose with the running level beside its stake, a sentence for each.</summary>
    public IEnumerable<string> TellPricesOfClosing() =>
        InLevel.Select(controller => controller.TellPriceOfClosing()).OfType<string>();

    /// <summary>What closing the program in a level has cost in the events, a sentence for each.</summary>
    public IEnumerable<string> TellLossesOfClosing(int level) =>
        Controllers.Values.Select(controller => controller.TellLossOfClosing(level)).OfType<string>();

    public void OnLevelStart() => TellAll(controller => controller.OnLevelStart());

    public void OnLevelWin() => TellAll(controller => controller.OnLevelWin());

    public void OnLevelComplete() => TellAll(controller => controller.OnLevelComplete());

    public void OnLevelLeaveWithoutMove() => TellAll(controller => controller.OnLevelLeaveWithoutMove());

    public void DecorateStartBox(SceneObject holder, LevelStatus level) =>
        TellAll(controller => controller.DecorateStartBox(holder, level));

    /// <summary>Lets the first event that has a reward panel of its own show it; without one the level's panels go on.</summary>
    public void ShowLevelRewawrd()
    {
        if (!Controllers.Values.Any(controller => controller.ShowLevelReward()))
        {
            LevelController.Current?.RewardPanelCtrl.FinishOnePanel();
        }
    }

    /// <summary>Gives one event its place on the panel of a won level. The others tell their gains beside it.</summary>
    public (ILevelRewardGuest? Guest, IReadOnlyList<LevelGain> Gains) JoinRewardPanel(UILevelReward panel)
    {
        foreach (var host in InReward)
        {
            if (host.JoinRewardPanel(panel) is { } guest) return (guest, TakeLevelGains(host));
        }

        return (null, TakeLevelGains());
    }

    /// <summary>There is room for one event.</summary>
    public LevelStanding? GetLevelStanding() =>
        Controllers.Values.Select(static each => each.GetLevelStanding()).FirstOrDefault(static standing => standing != null);

    /// <summary>What the won level has brought for each event, but for one that shows it in its own way.</summary>
    public IReadOnlyList<LevelGain> TakeLevelGains(IActivityController? guest = null) =>
        [.. InReward.Where(each => each != guest).Select(static each => each.TakeLevelGain()).OfType<LevelGain>()];

    public IEnumerable<AutoStartPropType> GetStartGifts() => InLevel.SelectMany(controller => controller.GetStartGifts());

    /// <summary>Whether an event warns the player and takes the leaving over.</summary>
    public bool WarnBeforeLeaving(bool hasMoved) => InLevel.Any(controller => controller.WarnBeforeLeaving(hasMoved));

    public bool WarnBeforeGivingUp() => InLevel.Any(controller => controller.WarnBeforeGivingUp());

    public bool WarnBeforeDecliningMoves() => InLevel.Any(controller => controller.WarnBeforeDecliningMoves());

    public bool EndsWithoutAnotherTry(LevelStatus? status) =>
        status != null && InLevel.Any(controller => controller.EndsWithoutAnotherTry(status));

    public void OnRedPieceCollected(LevelController level, ElementModel element, float delayTime)
    {
        foreach (var controller in InLevel) controller.OnRedPieceCollected(level, element, delayTime);
    }

    private void TellAll(Action<IActivityController> tell)
    {
        foreach (var controller in Controllers.Values.ToArray()) tell(controller);
    }
}
