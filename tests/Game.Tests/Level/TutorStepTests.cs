/*
 * Replaces the tutorial's steps with ones written in the test, opens the first level and watches
 * how they open, end and clean up. Teach does the first two and has to come before anything that
 * reads the open step or the level. Steps end either by a tap at a place on the screen or by a
 * direct call of TutoDone. Lifting moves an object from its own parent to the active layer of the
 * dialog, so many checks compare parents and positions before, during and after a step.
 */
namespace Game.Tests.Level;

/// <summary>The kinds of steps, each written for the first level and played with the mouse.</summary>
public sealed class TutorStepTests : IDisposable
{
    private const string Beside = "1500,100", OnSpeech = "960,930";
    /// <summary>
    /// Keys without braces, because Teach sets them into the object of a step behind the keys that
    /// all steps share.
    /// </summary>
    private const string Swap = """ "tutoType":0,"ctrlCells":[[6,4],[5,4]] """;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("kestrand-test-");
    private readonly GamePlayer _game;

    public TutorStepTests() => _game = new(_folder.FullName);

    /// <summary>
    /// Teach counts from 101, so 0 can't be mistaken for a step.
    /// </summary>
    private static int Open => TutorManager.Instance.OpenStep?.tutoIndex ?? 0;

    public void Dispose()
    {
        _game.Dispose();
        _folder.Delete(true);
    }

    /// <summary>
    /// The pairs differ in one or two things at a time. With a touchDelay of 2 a tap beside the
    /// speech fails at 1.5 seconds and works at 2.5. Type 2 ends by a tap anywhere tried here at
    /// once, while type 5 ignores one beside the speech at 0.2 seconds and takes one on it after a
    /// second.
    /// </summary>
    [Theory]
    [InlineData(""" "tutoType":1,"touchDelay":0 """, 0.2, Beside, false)]
    [InlineData(""" "tutoType":1,"touchDelay":0 """, 1, OnSpeech, true)]
    [InlineData(""" "tutoType":1,"touchDelay":2 """, 1.5, Beside, false)]
    [InlineData(""" "tutoType":1,"touchDelay":2 """, 2.5, Beside, true)]
    [InlineData(""" "tutoType":2,"touchDelay":0 """, 0.2, Beside, true)]
    [InlineData(""" "tutoType":3,"isBlock":1 """, 1, Beside, false)]
    [InlineData(""" "tutoType":3 """, 1, OnSpeech, true)]
    [InlineData(""" "tutoType":5 """, 0.2, Beside, false)]
    [InlineData(""" "tutoType":5 """, 1, OnSpeech, true)]
    public void A_tap_ends_a_step_only_in_its_place_and_time(string keys, double after, string where, bool ends)
    {
        Teach(keys);
        _game.Wait(after);
        new WorldDriver(_game.World).Tap(where);
        _game.Wait(0.1);
        Assert.Equal((ends, ends), (!TutorManager.isTutorAct, GamePlayer.User.IsTutorPassed(1)));
        // An ended step must also give back its hold on the level, or the count would stay above
        // zero and the level would still think a lesson is shown.
        if (ends) Assert.Equal((false, 0), (GamePlayer.Play.IsShowTutor, GamePlayer.Play.TutorReferenceCount));
    }

    [Theory]
    [InlineData(""" "tutoType":0,"ctrlCells":[[6,4],[60,4]] """)]
    [InlineData(""" "tutoType":1,"useProp":1,"gameObjNames":["propSpoon"] """)]
    [InlineData(""" "tutoType":1,"gameObjNames":["target"] """)]
    [InlineData(""" "tutoType":4,"hightCells":[[5,4]] """)]
    public void A_step_that_could_never_end_is_passed_over(string keys)
    {
        Teach(keys, """ "tutoType":5 """);
        // The second step is an ordinary one. That it is open as soon as the level is, without a
        // tap, shows that 101 was skipped and the chain went on to its successor.
        Assert.Equal(102, Open);
    }

    [Fact]
    public void A_chained_step_waits_its_delay_and_what_was_lifted_goes_back()
    {
        Teach(""" "tutoType":5,"gameObjNames":["moves","target"],"actNext":1,"delayActive":2 """,
            """ "tutoType":5,"hightCells":[[5,4]] """);
        var moves = GamePlayer.Play.topBar!.GetMoveTextObj();
        var dialog = TutorManager.Instance.GetTutoCanvas()!.GetComponent<tutoBtn>()!;
        // Parent and place have to be read here, before the step lifts the object; a second later
        // it already hangs in the active layer.
        var home = moves.Parent;
        var place = moves.Position;
        _game.Wait(1);
        Assert.Equal((dialog.ActiveLayer, TOTUR_UNMASKED_OBJECT.Targets), (moves.Parent, dialog.Mask.unmaskedObj));
        TutorManager.Instance.TutoDone();
        // The second step is open from here on but keeps its panel hidden until its delay of 2
        // seconds is over: 1.8 is before that, and 0.4 more make 2.2.
        _game.Wait(1.8);
        Assert.Equal((home, place, 102), (moves.Parent, moves.Position, Open));
        Assert.True(GamePlayer.Play.IsShowTutor && !dialog.BottomPanel.Object.ActiveSelf);
        _game.Wait(0.4);
        Assert.True(dialog.BottomPanel.Object.ActiveSelf);
        // One tile for the one cell in hightCells.
        Assert.Equal(1, GamePlayer.Play.board!.gridMaskForUseProp.Count().Tiles);
    }

    [Theory]
    [InlineData(Swap, true)]
    [InlineData(Swap, false)]
    [InlineData(""" "tutoType":5,"gameObjNames":["target"] """, false)]
    public void A_level_that_is_left_in_a_step_leaves_nothing_behind_and_teaches_anew(string keys, bool isAnnounced)
    {
        // The level is left in the second step, 102, so that finding 101 open later proves that
        // the chain starts over from its resetIndex.
        Teach(""" "tutoType":5,"actNext":1 """, keys);
        TutorManager.Instance.TutoDone();
        _game.Wait(1);
        // The first way goes through the game manager. The second loads the scene behind its back,
        // and the lifted things must be cleared away all the same.
        if (isAnnounced) GameManager.Instance.GotoLevelSelectDirect();
        else _game.World.Scenes.Load(nameof(SceneType.Orvel_LevelSelect));
        _game.Await("BTN_Play");
        _game.Wait(0.1);
        Assert.False(TutorManager.isTutorAct);
        Assert.Empty(TutorManager.Instance.CtrlList);
        Assert.Empty(TutorManager.Instance.GetTutoCanvas()!.GetComponent<tutoBtn>()!.ActiveLayer.Children);
        _game.OpenLevel();
        Assert.Equal(101, Open);
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void What_is_lifted_follows_a_window_that_changes_its_shape()
    {
        Teach(""" "tutoType":5,"gameObjNames":["moves"],"arrowDir":2 """);
        _game.Wait(1);
        // From here the window is upright, so the bar lies elsewhere while its moves are still
        // lifted out of it.
        _game.World.Screen.Resize(1080, 1920);
        _game.World.Step(0.5f);
        _game.Wait(1);
        var moves = GamePlayer.Play.topBar!.GetMoveTextObj();
        var dialog = TutorManager.Instance.GetTutoCanvas()!.GetComponent<tutoBtn>()!;
        Assert.Equal(dialog.ActiveLayer, moves.Parent);
        Assert.True(
            dialog.Mask.maskMoves.Object.GetUiRect().Contains(moves.Position), "The bright oval stayed where the moves were.");
        // Kept before the step ends, because the moves then go home. If the arrow's old point lies
        // inside them there too, they had been lifted at the right place for the new shape.
        var pointedAt = dialog.Arrow.Position;
        TutorManager.Instance.TutoDone();
        Assert.True(GamePlayer.Play.topBar.Object.GetUiRect().Contains(pointedAt) && moves.GetUiRect().Contains(pointedAt));
    }

    [Fact]
    public void Only_the_shown_swap_itself_holds_the_player_up_for_a_moment()
    {
        Teach(Swap);
        _game.Wait(1);
        TutorManager.Instance.TutoDone();
        Assert.True(GamePlayer.Play.IsOperatable(true), "A booster that is pressed in place of the swap can't be aimed.");
    }

    [Fact]
    public void The_word_to_go_on_can_be_placed_above_the_speech()
    {
        Teach(""" "tutoType":5 """);
        _game.Wait(1);
        var dialog = TutorManager.Instance.GetTutoCanvas()!.GetComponent<tutoBtn>()!;
        var speech = dialog.BottomPanel.Object.LocalPosition;
        var aside = dialog.ContinueText.LocalPosition.X;
        // The numbers are percentages of the design size: 10 adds a tenth of the width to the
        // text's own x, and 20 puts it a fifth of the height above the speech. Both starting
        // values are read before the call, which overwrites the text's place.
        dialog.SetContinuePos(10, 20);
        Assert.Equal(
            new(aside + (0.1f * CameraAdapter.Main!.designWidth), speech.Y + (0.2f * CameraAdapter.Main.designHeight), 0),
            dialog.ContinueText.LocalPosition);
    }

    [Fact]
    public void Two_names_are_lifted_in_ways_of_their_own_also_out_of_a_clear_mask()
    {
        // The delay of one second leaves time to put boxes of the test under both names before the
        // step lifts them.
        Teach(""" "tutoType":5,"isMask":0,"delayShow":1,"gameObjNames":["bubble","moves"] """);
        var bar = GamePlayer.Play.topBar!.Object;
        var dialog = TutorManager.Instance.GetTutoCanvas()!.GetComponent<tutoBtn>()!;
        var bubble = bar.AddBox("daojupao1");
        var slot = bar.AddBox("bushucao");
        var picture = bubble.AddBox("Image");
        slot.SetActive(false);
        TutorManager.Instance.GetTutorObj("level")!.AddObject("bubble", bubble);
        TutorManager.Instance.GetTutorObj("level")!.AddObject("moves", slot);
        _game.Wait(2);
        // The bubble is lifted without its picture, which stays behind in the bar, and the slot
        // that was switched off is switched on.
        Assert.Equal((dialog.ActiveLayer, bar, true), (bubble.Parent, picture.Parent, slot.IsActive));
        Assert.InRange(dialog.Mask.maskedBoard.Tint.A, 0, 0.02);
    }

    [Fact]
    public void The_editors_record_gives_back_every_row_of_the_table()
    {
        foreach (var (name, row) in ConfigSheet.Read("tutoConf", "tutoConf")!)
        {
            var read = new TutorConfig(row!, name);
            // The record is written from a second instance, so that the one compared at the end
            // hasn't been through the writing.
            var written = new TutorConfig(row!, name).GetConfigDict();
            Assert.Equal(Enum.GetNames<KeytutoConfEnum>(), written.Keys);
            var again = new TutorConfig(CustomJSON.Deserialize(CustomJSON.Serialize(written, false), false)!, name);
            Assert.Equivalent(read, again);
        }

        // A record without cells leaves the key out instead of writing an empty value, and a row
        // without any keys is refused by an exception.
        Assert.DoesNotContain("ctrlCells", new TutorConfig().GetConfigDict().Keys);
        Assert.ThrowsAny<Exception>(() => new TutorConfig(CustomJSONObject.CreateDict(), "empty"));
    }

    /// <summary>
    /// Numbers the steps from 101 and chains them: two steps give 101 to 102 and 102 to 200, and
    /// since no step has the number 200, the chain ends there. The steps must be in place before
    /// the level opens, as the first of them opens with it.
    /// </summary>
    private void Teach(params string[] steps)
    {
        TutorManager.Instance.Steps = new(steps.Select((keys, i) => CustomJSON.Deserialize(
            $$"""
            {"tutoIndex":{{101 + i}},"nextIndex":{{(i == steps.Length - 1 ? 200 : 102 + i)}},"resetIndex":101,
            "actScene":"level","introPos":2,"desc":"tutorial.swap",{{keys}}}
            """, false)));
        _game.OpenLevel();
    }
}
