/*
 * Checks on a running home map how points, furniture and characters act on each other. Every test
 * here builds and disposes its own HomeGame, two of them with the tasks they need, and most of
 * them look things up through its static map. Where a result takes time, the driver runs the game
 * until a condition holds or a limit is reached.
 */
namespace Game.Tests.Map;

public sealed class MapPointTests
{
    [Fact]
    public void A_tap_on_the_couch_brings_the_heroine_to_sit_on_it()
    {
        using var game = new HomeGame("T_EntranceSweep", "T_EntranceMendCouch");
        var couch = HomeGame.Map.GetMapEnviromentObject("EntranceCouch")!;
        var lunetta = HomeGame.Map.GetMapCharactorObject("C1")!;
        // She must be away from the couch first, or the wait after the click would succeed at once
        // and prove nothing.
        Assert.True(game.Driver.Until(() => lunetta.CurrMapPoint?.id != "EntranceLunettaCouch", 60));
        couch.OnClick();
        Assert.True(game.Driver.Until(() => lunetta.CurrMapPoint?.id == "EntranceLunettaCouch", 12));
    }

    /// <summary>A word that names no point would bring nobody, and nobody would notice.</summary>
    [Fact]
    public void Every_place_that_furniture_calls_to_stands_beside_it()
    {
        using var game = new HomeGame();
        foreach (var area in HomePlan.Current.Areas)
        {
            var called = area.Things.Select(thing => thing.Node["clickPoint"]?.Text).OfType<string>().ToList();
            // Things without a click point have dropped out, so an empty list would let the next
            // check pass unnoticed.
            Assert.NotEmpty(called);
            Assert.Empty(called.Except(area.Root["points"]!.Members.Select(point => point.Key)));
        }
    }

    [Fact]
    public void Lunetta_keeps_to_the_points_of_the_story_and_the_cat_keeps_off_the_rug_while_Tobit_knocks()
    {
        using var game =
            new HomeGame("T_EntranceSweep", "T_EntranceMendCouch",
                "T_EntranceGreetVisitor", "T_EntranceMendFloor", "T_EntrancePaperWalls");
        var map = HomeGame.Map;
        var visited = new SortedSet<string>();
        var knocks = map.GetPoint("EntranceTobitKnocks")!;
        var rug = map.GetPoint("EntranceCatOnTheRug")!;
        var lunetta = map.GetMapCharactorObject("C1")!;
        for (var i = 0; i < 40; i++)
        {
            lunetta.ResetAnim();
            game.Driver.Wait(0.1);
            if (lunetta.CurrMapPoint is { } point) visited.Add(point.id);
        }

        Assert.Equal(["EntranceByThePlant", "EntranceByTheWindow", "EntranceMiddle"], visited);

        foreach (var id in (string[])["C1", "C4", "C5"]) map.GetMapCharactorObject(id)!.ResetAnim();
        // The rug has to be open while nobody knocks; only then does its refusal below show the
        // effect of the knocking.
        Assert.True(game.Driver.Until(() => !knocks.IsAction() && rug.CanAction(false), 60));
        knocks.TriggerAction(true);
        Assert.False(rug.CanAction(false));
    }
}
