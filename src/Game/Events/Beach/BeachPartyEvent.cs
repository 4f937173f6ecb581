namespace orvel.game;

/// <summary>
/// The beach party: sixteen levels on a map of its own build three sandcastles, and shovels stand in for lives.
/// </summary>
public sealed class BeachPartyEvent : LiveEvent
{
    public const ActivityType Kind = ActivityType.Summer_Event_A;
    public const string Folder = "Other/Addon/Activity/BeachPartyEvent/";
    public const string Cutscenes = Folder + "Cutscenes/";

    public static BeachActivityController? Controller => ActivityManager.Instance.GetController<BeachActivityController>(Kind);

    public static BeachActivityUserModel? State => Controller?.State;

    public static bool IsStarted => ActivityManager.Instance.GetActivityStatus(Kind) == ActivityStatus.Started;

    public static bool IsOnBeach => GameManager.Instance.User?.CurrentMap == MapType.BeachParty;

    public override ActivityType Type => Kind;

    public override string[] Art => ["events/beach", "home/PartyBeach", "home/shore", .. Prize];

    /// <summary>The style that comes with the castle in work, which is shown on the beach, far from its room.</summary>
    private static IEnumerable<string> Prize =>
        State is { } state
            && state.period < BeachActivityController.PERIOD_AMOUNT
            && state.StyleOf(state.period) is { } style
            && SkinConfig.Current.GetItem($"{style.subType}") is { } skin ? [$"{HomePlan.Folder}/{skin.icon}"] : [];

    public override IActivityController CreateController() => new BeachActivityController();

    public override MapButtonEntry CreateSideButton() =>
        new BeachActivityEntry { buttonPrafebName = BeachActivityEntry.IconPath };
}
