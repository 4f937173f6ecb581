/*
 * Checks what happens between opening a level and the first move: scenery, the arrows of the guide
 * and the placing of chosen start boosters. Boosters and event handlers have to be set up before
 * the level opens, since that is when they take effect.
 */
namespace Game.Tests.Level;

/// <summary>Before the first move.</summary>
public sealed class OpeningTests
{
    private const string Board = """
        g b g b g
        b r r g b
        r g b b g
        """;

    [Fact]
    public void Boxes_that_cannot_be_opened_hold_up_neither_the_play_nor_the_bonus()
    {
        // Without these templates the boxes cannot be built; play and bonus must still reach a
        // reported end with coins.
        using var level = new TextLevel(Board, "g b y p").OpenSeen(without: typeof(LevelBoxTemplates));
        level.Swap(0, 0, 1, 0);
        level.Until(() => LevelEnds.Instance.Next() != null);
        Assert.True(level.Play.CoinReward > 0);
    }

    [Theory]
    [InlineData(7, "r", false, null)]
    [InlineData(85, "r", true, null)]
    [InlineData(7, "r/Cc", false, "open")]
    public void The_fairy_comes_at_night_and_a_stage_opens_its_curtain(
        int number, string corner, bool comesFairy, string? curtain)
    {
        using var level = new TextLevel($"g b g b g\nb r r g b\n{corner} g b b g", "g b y p", number: number);
        var fairy = false;
        // Registered before opening, because the fairy is looked for at the very moment of this
        // event and not afterwards.
        EventManager.RegisterEvent(
            LevelController.LEVEL_OPENED_EVENT, () => fairy = level.Play.bgHolder!.Find("fairyEnter") != null);
        level.OpenSeen();
        Assert.Equal((comesFairy, curtain), (fairy,
            level.Play.bgHolder!.Find("CurtainView")?.GetComponentInChildren<SkeletonRenderer>()?.CurrentAnimation));
    }

    [Fact]
    public void Arrows_run_down_every_stream_soon_after_the_start_and_wait_while_a_move_runs()
    {
        using var level = new TextLevel(Board, "g b y p").OpenSeen();
        var guide = new SceneObject("guide", level.Play.board!.Object).AddComponent<DirectionGuide>();
        level.World.Run(2.9);
        // The pause falls just before the arrows are due. The five seconds in it must not count:
        // 2.9 + 0.4 seconds of running time bring them out.
        guide.Pause();
        level.World.Run(5);
        Assert.Empty(guide.Object.Children);
        guide.Resume();
        level.World.Run(0.4);
        Assert.Equal([2, 1], guide.Object.Children.Select(arrow => (int)arrow.LocalPosition.Y).Distinct());
        // Five columns with arrows in rows 2 and 1 make ten, and the upper row comes first.
        Assert.Equal(10, guide.Object.Children.Count);
    }

    [Fact]
    public void Boosters_take_the_places_of_sweets_that_nobody_needs_and_one_without_room_stays_chosen()
    {
        // Reds are the target, which leaves columns 2 and 4 as the places that may be taken.
        using var level = new TextLevel("r r g r b", targets: """{ "r": 90 }""");
        var game = GameManager.Instance;
        StartPropType[] boosters = [StartPropType.Stripe, StartPropType.ColorBomb];
        foreach (var booster in boosters)
        {
            level.User.AddStartProp(booster, 1, TrackGotSource.none);
            game.AddSelectedStatrProp(booster, 1);
        }

        var stock = boosters.Select(booster => level.User.GetStartProp(booster)).ToArray();
        level.Open();
        // The stripe booster fills both places, so the colour bomb finds none. It stays selected,
        // and its stock is not reduced.
        Assert.Equal([2, 4], level.Play.level.currentGrid!.GetSortedBombs().Select(cell => cell.col).Order());
        Assert.Equal([StartPropType.ColorBomb], game.SelectedStartPropDict.Keys);
        Assert.Equal([stock[0] - 1, stock[1]], boosters.Select(booster => level.User.GetStartProp(booster)));
    }

    [Fact]
    public void A_start_booster_shows_the_piece_that_it_places()
    {
        using var level = new TextLevel("r r g r b");
        AssetStore.Use(FileAssetStore.Find());
        Assert.Equal(BombType.Cross, (BombType)Assert.Single(StartPieces.Of(StartPropType.Square)).subType);
        // Same compares identity, so both sprites must come from the store put in use above.
        Assert.Same(AssetStore.Current.Sprite("pieces/cross"), AssetUtility.CreateStartPropImage(StartPropType.Square));
    }
}
