/*
 * Carries the count of wins through a level and turns it into start gifts. OnLevelStart copies the
 * saved count to _streakCountBeforeLevel and sets the saved one to 0; OnLevelWin writes back the
 * copy plus one and marks a reward as due. ShowLevelReward hands that mark out once, to whichever
 * of JoinRewardPanel and TakeLevelGain asks first. During a level the gifts and warnings therefore
 * read _streakCountBeforeLevel, while the home map and the start box read State.streakCount.
 */
using static orvel.game.LuckyStreakPomptAddFive;

namespace orvel.game;

/// <summary>Counts wins in a row, gives their pieces, and warns before they are lost.</summary>
public sealed partial class LuckyStreakActivityController : StagedActivityController
{
    public const int MAX_STREAK_COUNT = 6;
    public const string StartBoxPath = LuckyStreakEvent.Folder + "LuckyStreak_StartBox";

    /// <summary>
    /// The index is the streak count, so the table needs MAX_STREAK_COUNT + 1 rows, the first being
    /// empty for a count of 0.
    /// </summary>
    private static readonly (int Squares, int Lines, int ColorBombs)[] Gifts =
        [(0, 0, 0), (1, 0, 0), (1, 1, 0), (1, 1, 1), (2, 1, 1), (2, 2, 1), (2, 2, 2)];

    /// <summary>The count at the start of the present or the last level; -1 before any.</summary>
    private int _streakCountBeforeLevel = -1;

    private bool _needShowLevelRewardUI;

    public LuckyStreakActivityUserModel State { get; } = new();

    private bool CountsLevel => IsUnderWay && IsLevelCounted;

    public static IReadOnlyList<SystemAwardItem> AwardsFor(int count)
    {
        // A count of 8 uses row 6 and gives two of each kind. A count of 2 uses (1, 1, 0), and the
        // filter below drops the colour bomb. A negative count has no row; GetAwards keeps -1
        // away.
        var (squares, lines, colorBombs) = Gifts[Math.Min(count, MAX_STREAK_COUNT)];
        SystemAwardItem[] row =
            [Gift(AutoStartPropType.Square, squares), Gift(AutoStartPropType.Line, lines),
                Gift(AutoStartPropType.ColorBomb, colorBombs)];
        return Array.FindAll(row, gift => gift.num > 0);

        static SystemAwardItem Gift(AutoStartPropType type, int num) => new(SysteItemType.AutoStartProp, type, num);
    }

    public override ActivityType GetActivityType() => LuckyStreakEvent.Kind;

    public override string GetActivityName() => "幸运连胜活动";

    public override ActivityUserModel GetUserModel() => State;

    public int GetStreakCount(bool isPlayingLevel) => isPlayingLevel ? _streakCountBeforeLevel : State.streakCount;

    /// <summary>
    /// Null means that no level has set a count yet (-1), while a count of 0 gives an empty list.
    /// </summary>
    public IReadOnlyList<SystemAwardItem>? GetAwards(bool isPlayingLevel) =>
        GetStreakCount(isPlayingLevel) is >= 0 and var count ? AwardsFor(count) : null;

    public override bool GetIsShowAwardsInLevel() => CountsLevel && _streakCountBeforeLevel > 0;

    public override bool GetIsCanShowMapEntry() => IsUnderWay;

    public override bool GetIsCanShowLvBtnDeco() => IsUnderWay && State.streakCount > 0;

    public override void DecorateStartBox(SceneObject holder, LevelStatus level)
    {
        // The grade pictures begin at 1, so a count of 0 has to leave here.
        if (GetActivityStatus() != ActivityStatus.Started || !IsResReady || State.streakCount < 1 || !level.IsMainOrBonusLevel())
        {
            return;
        }

        if (AssetUtility.InstantiatePrefab(StartBoxPath) is not { } badge) return;
        badge.Name = "luckyStreakUI";
        badge.SetParent(holder, false);
        badge.Find("GradeIcon")!.GetComponent<Image>()!.Sprite =
            EventParts.LoadPicture(LuckyStreakEvent.GradeIconPath(State.streakCount));
        badge.Find("info/Text")!.GetComponent<Label>()!.Text = LuckyStreakEvent.CountText(State.streakCount);
    }

    public override void OnLevelStart()
    {
        if (!CountsLevel) return;
        // The copy must be taken before the reset. lastStreakCount is among the saved fields, so
        // TellLossOfClosing can still name the loss when the private field is back at -1.
        State.lastStreakCount = _streakCountBeforeLevel = State.streakCount;
        State.streakCount = 0;
    }

    public override void OnLevelWin()
    {
        if (!CountsLevel) return;
        // State.streakCount is 0 by now, so the sum starts from the copy: a level begun with 2
        // ends with 3.
        State.streakCount = _streakCountBeforeLevel + 1;
        _needShowLevelRewardUI = true;
    }

    public override bool ShowLevelReward()
    {
        (var isDue, _needShowLevelRewardUI) = (_needShowLevelRewardUI, false);
        return isDue;
    }

    /// <summary>The first win counts as well, though its level began without a present.</summary>
    public override bool JoinsRewardPanel => CountsLevel;

    public override ILevelRewardGuest? JoinRewardPanel(UILevelReward panel) =>
        ShowLevelReward() ? LuckyStreakLevelReward.Join(panel, State.streakCount) : null;

    public override LevelGain? TakeLevelGain() => ShowLevelReward()
        ? new(EventParts.LoadPicture(LuckyStreakActivityLvBtnDeco.LV_BTN_IMG), LuckyStreakEvent.CountText(State.streakCount), [])
        : null;

    public override string? TellPriceOfClosing() => LangConfig.Current.GetLangByKey("streak.lose", _streakCountBeforeLevel);

    /// <summary>The record still has the count with which that level began.</summary>
    public override string? TellLossOfClosing(int level) =>
        (GameConfig.IsMainLevel(level) || GameConfig.Instance.IsBonusLevel(level))
        && !IsOver && State is { streakCount: 0, lastStreakCount: > 0 and var lost }
        ? LangConfig.Current.GetLangByKey("streak.closedInside", lost)
        : null;

    /// <summary>
    /// Spreads each gift into single pieces: a count of 4 gives Square, Square, Line, ColorBomb. It
    /// reads the count that OnLevelStart took, and gives nothing while that is -1.
    /// </summary>
    public override IEnumerable<AutoStartPropType> GetStartGifts() =>
        (GetAwards(true) ?? []).SelectMany(gift => Enumerable.Repeat((AutoStartPropType)gift.subType!, gift.num));

    /// <summary>After a move the usual question comes first, and the warning follows it.</summary>
    public override bool WarnBeforeLeaving(bool hasMoved) => !hasMoved && Warn(QuitSource.QuitWithoutMove);

    public override bool WarnBeforeGivingUp() => Warn(QuitSource.QuitWithMove);

    public override bool WarnBeforeDecliningMoves() => Warn(QuitSource.GameFailedQuit);

    protected override IReadOnlyList<string> GetABNames() => ["dailyeventluckystreak.ab"];

    /// <summary>
    /// The source travels with the box as its data, and OnClose there picks the way out of the
    /// level by it.
    /// </summary>
    private static bool Warn(QuitSource source)
    {
        PopupPanelManager.Current?.ShowLuckyStreakPomptAddFive(source);
        return true;
    }
}
