/*
 * Offers single commands for the egg and duck events, which MapCheats and LevelCheats put into
 * their own tables. They reach their controller through Running, which decides whether anything
 * happens at all.
 */
namespace orvel.game;

/// <summary>The commands of the ducks and the egg hunt. They act only while their event runs.</summary>
internal static class HuntCheats
{
    public static readonly CheatCommand RefreshEggs =
        new("Refresh Map Eggs", _ => Running(EasterDayActivityController.Current)?.HideEggsAnew());
    public static readonly CheatCommand AddOneEgg =
        new("Add One Egg", _ => Running(EasterDayActivityController.Current)?.AddOneAgg());
    public static readonly CheatCommand RefreshDucks =
        new("Refresh Map Ducks", _ => Running(FindDucksActivityController.Current)?.HideDucksAnew());

    public static readonly CheatCommand AddFoundDucks = new("Add Found Ducks", panel =>
    {
        // A number below 1 leaves the counts alone and the panel open.
        if (Running(FindDucksActivityController.Current) is not { } ducks || panel.NumberOr(0) < 1) return;
        var state = ducks.GetUserModel();
        state.ducksCountOneDay += panel.NumberOr(0);
        state.ducksCache += panel.NumberOr(0);
        // Needs the raised counts, and comes before the entry on the map is given the progress to
        // display.
        ducks.UpdateDucksCountAndCheckSendAwards();
        FindDucksActivityEntry.Instance?.SetDisplayCount(state.Progress);
        panel.OnClose();
    });

    /// <summary>
    /// Gives null for a missing controller as well as for one that is not started, so callers need
    /// a single null test.
    /// </summary>
    private static T? Running<T>(T? controller) where T : class, IActivityController =>
        controller?.GetActivityStatus() == ActivityStatus.Started ? controller : null;
}
