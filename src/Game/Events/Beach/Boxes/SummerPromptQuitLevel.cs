/*
 * Asks the player to confirm leaving a beach level, and acts the answer out before it takes
 * effect. Opening shows the shovel at stake and picks the warning. KeepPlaying and OnClose both go
 * through Choose, which takes one answer for each showing, and then wait for the animation before
 * the box goes. Escape counts as staying.
 */
namespace orvel.game;

/// <summary>The last word before the player leaves a level of the beach and loses a shovel with it.</summary>
[Box(Path, PopupPanelType.BeachActivityPromptQuitLevel)]
public sealed class SummerPromptQuitLevel : PopupPanel
{
    public const string Path = BeachPartyEvent.Folder + "BeachParty_ShovelReduce";
    public const string CLOSE_EVENT = "SummerPromptQuitLevel_CLOSE_EVENT";

    private const float KeepSeconds = 0.5f;
    private const float QuitSeconds = 0.9f;

    private SkeletonRenderer? _atStake;
    private bool _hasChosen;

    public required SkeletonRenderer[] shovels { get; init; }

    public required SkeletonRenderer heroine { get; init; }

    public required UITextLanguage text { get; init; }

    public void KeepPlaying()
    {
        if (!Choose("strike_1")) return;
        heroine.Play("strike_1");
        After(KeepSeconds, Leave);
    }

    public void OnClose()
    {
        if (!Choose("strike_2")) return;
        // Anything but a true, null included, counts as leaving by choice and ends the level
        // through its controller instead of the event.
        var quitLevelFail = AnimInfo!.data is true;
        After(QuitSeconds, () =>
        {
            Leave();
            if (quitLevelFail) EventManager.ExecuteEvent(CLOSE_EVENT);
            else LevelController.Current?.ComfirmQuitGame();
        });
    }

    protected override void OnEscape() => KeepPlaying();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _hasChosen = false;
        heroine.Play("strike_2");
        if (BeachPartyEvent.Controller is not { } party || !party.GetIsShowAwardsInLevel()) return;

        // The level has taken its shovel already.
        var left = Math.Clamp(party.GetCurEnergy(false), 0, shovels.Length - 1);
        // With 5 pictures and 2 shovels left, indices 0 and 1 play still_1, index 2 is the one at
        // stake with still_2, and 3 and 4 play still_0. The clamp keeps the one at stake a valid
        // index.
        foreach (var (i, shovel) in shovels.Index())
            shovel.Play(i.CompareTo(left) switch { < 0 => "still_1", 0 => "still_2", > 0 => "still_0" }, true);
        _atStake = shovels[left];
        text.langKey = party.State.IsCastleFalling ? "beach.loseLast" : "beach.lose";
        text.Refresh(false);
    }

    private bool Choose(string animation)
    {
        // During the wait after an answer the box isn't hiding yet, so it is the flag that stops a
        // second answer from starting the other ending.
        if (IsShowingOrHiding() || _hasChosen) return false;
        _hasChosen = true;
        _atStake?.Play(animation);
        return true;
    }

    private void Leave() => PopupPanelManager.Current?.HideSummerPromptQuitLevel(this);
}
