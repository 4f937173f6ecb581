/*
 * Drives the start box, and in one test the level itself, by tapping named objects and letting the
 * world run. The constructor turns the tutorial off, sets the player to level 11 and fills the
 * lives, so tests start from the same state. Most go through OpenStart, which hands the box a play
 * callback, so that a start can be counted without a level being loaded. The test of the lost
 * level registers the real scenes instead, and waits for their controllers.
 */
namespace Game.Tests.Ui;

/// <summary>The way into a level, out of it, and into it again.</summary>
public sealed class LevelBoxTests : BoxTestBase
{
    /// <summary>
    /// Tests lean on what holds here: stripes can be chosen, the color bomb is locked, and a start
    /// takes a life. With the player at 11, a start of level 10 takes none.
    /// </summary>
    private const int Level = 11;

    private readonly WorldDriver _driver;

    public LevelBoxTests()
    {
        _driver = new(World);
        GameConfig.Instance.enableTutor = false;
        User.LevelStatus.Reset(Level);
        User.EnergyStatus.FullEnergy();
    }

    private static GameManager Game => GameManager.Instance;

    /// <summary>
    /// Created on first use and stored in the game, so the boxes and the tests change the same
    /// player.
    /// </summary>
    private static UserModel User => Game.User ??= UserModel.Create(true);

    [Fact]
    public void Boosters_are_chosen_and_given_back_and_the_life_pays_for_the_level()
    {
        var played = 0;
        var start = OpenStart(() => played++);
        var lives = User.EnergyStatus.Energy;
        var stock = User.GetStartProp(StartPropType.Stripe);
        Assert.True(stock > 0);

        // A double click is one.
        _driver.Tap("propStripe");
        _driver.Tap("propStripe");
        Assert.Equal(1, Game.SelectedStartPropDict[StartPropType.Stripe]);
        // After this pause the next tap counts as a new one, and takes the booster back: the count
        // falls from 1 to 0.
        World.Run(0.4);
        _driver.Tap("propStripe");
        Assert.Equal(0, Game.SelectedStartPropDict[StartPropType.Stripe]);
        _driver.Tap("propColorBomb");
        Assert.False(Game.SelectedStartPropDict.ContainsKey(StartPropType.ColorBomb), "It is locked.");

        World.Run(0.4);
        _driver.Tap("propStripe");
        _driver.Tap("buttonPlay");
        _driver.Tap("propStripe");
        // Once play is tapped, the booster can no longer be given back. The life is gone at once,
        // while the play callback comes later, within the two seconds below. The stock stays as it
        // was even then.
        Assert.Equal(1, Game.SelectedStartPropDict[StartPropType.Stripe]);
        Assert.Equal((0, lives - 1), (played, User.EnergyStatus.Energy));
        World.Run(2);
        Assert.Equal((1, stock), (played, User.GetStartProp(StartPropType.Stripe)));
        Assert.False(start.Object.IsActive);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(Level, true)]
    public void The_task_is_told_in_numbers_and_boosters_are_offered_where_there_are_any(int level, bool isAsked)
    {
        User.LevelStatus.Reset(level);
        var start = OpenStart(static () => { });
        Assert.Equal($"{GameConfig.Instance.GetLevel(LevelStart.LevelId)!.moves}", start.movesText.Text);
        Assert.True(start.ItemCollections[0].numLabel!.Object.IsActive);
        Assert.Equal(isAsked, start.takeText.Object.IsActive);
    }

    [Fact]
    public void Without_lives_nobody_plays()
    {
        User.EnergyStatus.ReduceEnergy(User.EnergyStatus.Energy);
        var start = OpenStart(static () => Assert.Fail("It starts."));
        _driver.Tap("buttonPlay");
        // A normal start calls back within this time, so a forbidden one would be caught by the
        // failing callback.
        World.Run(2);
        Assert.True(start.Object.IsActive);
        Assert.NotNull(UI_Manager.Instance.GetWindow<PopUp_Energy>(PopUp_Energy.NAME, WindowLayer.PopUp));
    }

    [Fact]
    public void The_box_that_is_kept_begins_afresh()
    {
        var played = 0;
        OpenStart(() => played++);
        _driver.Tap("buttonPlay");
        World.Run(2);
        // This box is still open when the scene changes, and must not outlive it.
        OpenStart(static () => { });
        World.Scenes.Load("Two");
        World.Run(0.1);
        Assert.False(UIBoxOverlay.HasBox(), "It came along to the next scene.");

        var closed = 0;
        // Nothing of the earlier openings may remain: title and id change from 11 to 2. The count
        // of plays stays at 1 from the first opening, and the close callback runs once.
        Boxes.ShowStartBox(2, PopupPanelWayType.Normal, ShowStartBoxReason.fromMapButton,
            box => ((LevelStart)box).SetCloseCallFunc(() => closed++));
        World.Run(1);
        Assert.Equal(2, LevelStart.LevelId);
        Assert.Equal("Level 2", _driver.Find("levelTitle").GetComponent<Label>()!.Text);
        _driver.Tap("buttonClose");
        World.Run(1);
        Assert.Equal((1, 1), (played, closed));
        Assert.False(UIBoxOverlay.HasBox());
    }

    [Fact]
    public void A_level_that_is_not_there_yet_gets_a_kind_word()
    {
        // One past the last id in the list.
        Boxes.ShowStartBox(GameConfig.Instance.levelIdList[^1] + 1, PopupPanelWayType.Normal, ShowStartBoxReason.fromTask);
        World.Run(1);
        Assert.StartsWith("More levels", _driver.Find("txtMessage").GetComponent<Label>()!.Text, StringComparison.Ordinal);
        Assert.True(EscapeTraverse.CanEscape());
        World.Run(1);
        Assert.False(UIBoxOverlay.HasBox());
    }

    [Fact]
    public void A_lost_level_can_be_played_again()
    {
        // Scenes and windows must be registered before the level is entered, as this test really
        // loads it.
        GameScene.RegisterAll(World);
        UI_Manager.OnInitializeLoad();
        Game.GotoLevelScene(Level);
        Assert.True(_driver.Until(() => LevelController.Current?.IsOperatable(true) == true, 20), "The level does not open.");
        var first = LevelController.Current!;
        // The loss is set by hand, so no moves have to be played.
        Game.GameResult = GameResult.Fail;
        first.EndLevelThenShowStartBox();
        Assert.True(_driver.Until("buttonRetry"));
        World.Run(1);
        _driver.Tap("buttonRetry");
        // The first controller was operable too, so the wait has to ask for a different one, or it
        // could end before the restart.
        Assert.True(_driver.Until(() => LevelController.Current is { } now && now != first && now.IsOperatable(true), 30),
            "It does not start again.");
        Assert.Equal(Level, Game.currLevel);

        LevelController.Current!.EndLevelThenShowStartBox();
        Assert.True(_driver.Until("buttonRetry"));
        World.Run(1);
        _driver.Tap("buttonClose");
        Assert.True(_driver.Until("BTN_Play", 30), "It does not lead back to the garden.");
        Assert.False(UIBoxOverlay.HasBox());
    }

    [Fact]
    public void A_door_counts_its_locks_before_the_level_as_well()
    {
        static bool IsDoor(TargetConfig target) => target is { type: ItemType.Element, subType: (int)ElementType.Door };
        var level = GameConfig.Instance.GetLevelMap().Values.First(level => level.targets.Exists(IsDoor));
        // The expected number is read from a level model built apart from the box: the hp of the
        // door in the first grid.
        var locks = new LevelModel(GameConfig.Instance.GetLevelWithSeeds(level.id)!, 0).grids[0].GetDoor()!.hp;
        var start = OpenStart(static () => { }, level.id);
        // Items stand in the order of the level's targets, so the index of the door target finds
        // its label.
        Assert.Equal($"{locks}", start.ItemCollections[level.targets.FindIndex(IsDoor)].numLabel!.Text);
    }

    [Theory]
    [InlineData(Level, true)]
    [InlineData(Level - 1, false)]
    public void Only_a_life_that_is_taken_flies_to_the_button(int level, bool flies)
    {
        var start = OpenStart(static () => { }, level);
        _driver.Tap("buttonPlay");
        // Looks while the heart is in flight, not after the start is over.
        World.Run(0.5);
        Assert.Equal(flies, start.imgHeart.Object.IsActive);
    }

    /// <summary>
    /// The second lets the box come in before anything is tapped. The callback is attached while
    /// the box opens, so it is there before the play button can be reached.
    /// </summary>
    private LevelStart OpenStart(Action play, int level = Level)
    {
        Boxes.ShowStartBox(
            level, PopupPanelWayType.Normal, ShowStartBoxReason.fromMapButton, box => ((LevelStart)box).SetOnPlayCallFunc(play));
        World.Run(1);
        return LevelStart.Current!;
    }
}
