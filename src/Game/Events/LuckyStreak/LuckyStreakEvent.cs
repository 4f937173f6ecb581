/*
 * Describes the lucky streak to the game and creates its controller, side button and play-button
 * decoration. The static members give the streak's other classes one common way to the controller,
 * the count text and the picture paths. Controller is looked up at each call and may be null, so
 * callers check it first.
 */
namespace orvel.game;

/// <summary>The lucky streak: whoever wins levels in a row starts the next with special pieces.</summary>
public sealed class LuckyStreakEvent : LiveEvent
{
    public const ActivityType Kind = ActivityType.DailyEvent_LuckyStreak;
    public const string Folder = "Other/Addon/Activity/DailyEventLuckyStreak/";

    /// <summary>None while the calendar has no such event.</summary>
    public static LuckyStreakActivityController? Controller =>
        ActivityManager.Instance.GetController<LuckyStreakActivityController>(Kind);

    public override ActivityType Type => Kind;

    public override string[] Art => ["streak"];

    public override bool IsSmall => true;

    public static string CountText(int count) => LangConfig.Current.GetLangByKey("DailyEvent_Streak_Icon_Common") + count;

    /// <summary>
    /// Counts above 6 share the last picture, so 9 gives GradeIcon6. Pictures are registered from 1
    /// on.
    /// </summary>
    public static string GradeIconPath(int count) =>
        $"{Folder}LuckyStreak_GradeIcon{Math.Min(count, LuckyStreakActivityController.MAX_STREAK_COUNT)}.png";

    public override IActivityController CreateController() => new LuckyStreakActivityController();

    public override MapButtonEntry CreateSideButton() =>
        new LuckyStreakActivityEntry { buttonPrafebName = LuckyStreakActivityEntry.IconPath };

    public override ActivityMapPlayBtnDeco CreateDecoration() => new LuckyStreakActivityLvBtnDeco();
}
