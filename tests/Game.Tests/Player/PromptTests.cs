/*
 * Plays the home screen and checks which boxes open without a tap on the map. Each test sets up
 * the player, then fires an event, opens a box or follows a link, and lets the game's driver run
 * until the expected box is there or the time is up. xUnit builds a new instance for each row, so
 * each row has a HomeGame of its own, which Dispose ends.
 */
using Game.Tests.Map;

namespace Game.Tests.Player;

/// <summary>What comes up by itself at home: the question for a rating, and the gift of a link.</summary>
public sealed class PromptTests : IDisposable
{
    private readonly HomeGame _game = new();

    private static UserModel User => HomeGame.User;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Each refusal differs from an accepted row in one value: 19 hours since the installation
    /// instead of 21, one earlier rating instead of none, 48 passed levels instead of 47.
    /// </summary>
    [Theory]
    [InlineData("T_BedroomTakeanap", 21, 5, 0, true)]
    [InlineData("T_BedroomTakeanap", 19, 5, 0, false)]
    [InlineData("T_BedroomTakeanap", 21, 5, 1, false)]
    [InlineData("T_EntranceSweep", 21, 47, 0, true)]
    [InlineData("T_EntranceSweep", 21, 48, 0, false)]
    public void A_rating_is_asked_for_after_the_right_task_of_a_player_who_has_stayed(
        string task, int hours, int passed, int times, bool isAsked)
    {
        User.InstallTime -= hours * 3600;
        User.RateStatus.Times = times;
        // The level being played is not passed yet, so 5 passed levels mean level 6. All of this
        // must be in place before the event below, which sets off the check.
        User.LevelStatus.Reset(passed + 1);
        ModelBinder.OnPropChanged(nameof(ModelPropKey.UserLevel));
        EventManager.ExecuteEvent(TaskInfo.FinishTaskEvent, task);
        Assert.Equal(isAsked, _game.Driver.Until("MapUIRatingGame/Content/buttonEnsure", 2));
        // Asked or not, no wish to ask is left over for a later task.
        Assert.False(User.RateStatus.NeedPopUpBox || User.RateStatus.TriggerOnAnyTaskFinished);
    }

    [Theory]
    [InlineData("Name.Bedroom", true)]
    [InlineData("Name.Entrance", false)]
    public void A_finished_room_that_is_told_of_is_a_good_moment_too_but_for_the_first(string room, bool isAsked)
    {
        User.InstallTime -= 21 * 3600;
        EventManager.ExecuteEvent(EvaluationBoxAutoShowChecker.RoomCompletedEvent, room);
        Assert.Equal(isAsked, _game.Driver.Until("MapUIRatingGame/Content/buttonEnsure", 2));
    }

    [Theory]
    [InlineData("ja", "conversation")]
    [InlineData("fr", null)]
    public void A_no_leads_to_a_note_that_is_kept_by_way_of_the_support_where_it_speaks_the_language(
        string language, string? page)
    {
        LangConfig.Current.CurLangCode = language;
        PopupPanelManager.Current!.ShowEvaluationBox();
        Press("MapUIRatingGame/Content/buttonCancel");
        Press("RatingTransistionPopup/Content/buttonEnsure");
        _game.Driver.Wait(1.5);
        // Only "ja" opens a support page. A no leaves Times at 0, and both languages go on to the
        // box for the note.
        Assert.Equal((page, 0), (CustomerSupport.Instance.support.Shown.Page, User.RateStatus.Times));
        _game.World.Input.Type("Trop sucré");
        Press("RatingGameFeedbackBox/Content/buttonEnsure");
        Assert.True(_game.Driver.Until("Alert_OK/Content/buttonEnsure"));
        Assert.Equal(
            "Trop sucré",
            CustomJSON.Deserialize(Assert.Single(GameServerHelper.Instance.OfflineRequests).message, false)!
                .GetString("content", ""));
    }

    /// <summary>
    /// Two awards of the same kind are added up, 30 + 5 = 35. An award that can't be read leads to
    /// the same error box as a status of 6.
    /// </summary>
    [Theory]
    [InlineData(""" "status":0,"reward":["Diamond-0-30","Diamond-0-5"] """, "OpenGiftView", 35)]
    [InlineData(""" "status":0,"reward":["nonsense"] """, "DeepLinkAwardErrorBox", 0)]
    [InlineData(""" "status":6 """, "DeepLinkAwardErrorBox", 0)]
    public void A_link_is_answered_at_home(string answer, string box, int coins)
    {
        User.CashBase = 0;
        var server = new ScriptedServer();
        _game.World.SetSingle<IGameServer>(server);
        DeepLink.Instance.OpenURL("kestrand://award/?key=K");
        _game.Driver.Wait(0.1);
        // The request must have gone out by now, since Answer takes the oldest one waiting and
        // throws if there is none.
        server.Answer(answer);
        _game.Driver.Wait(1);
        Assert.Equal((true, coins), (_game.Driver.IsThere(box), User.Cash));
    }

    private void Press(string button)
    {
        _game.Driver.Wait(1);
        _game.Driver.Tap(button);
    }
}
