/*
 * Checks the change from one map to another and the taps that the map passes on. The tests listen
 * to the game's own events and compare what was heard with the expected list, so both order and
 * number count. The game is built in a field for each test and given back in Dispose.
 */
using System.Numerics;
using static Game.Tests.Map.HomeGame;

namespace Game.Tests.Map;

public sealed class MapSwitchTests : IDisposable
{
    private readonly HomeGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Names are matched with their case: "Island" leads to the island, while "island" and the
    /// unknown "BeachParty" end on the house.
    /// </summary>
    [Theory]
    [InlineData("Island", true, MapType.Island)]
    [InlineData("Island", false, MapType.Island)]
    [InlineData("island", true, MapType.House)]
    [InlineData("BeachParty", true, MapType.House)]
    public void A_switch_tells_its_steps_in_order_and_ends_on_a_living_map(string name, bool hasCurtain, MapType expected)
    {
        // The word "called" marks the callback handed to ChangeMap, which is due between the
        // finished event and the end of the entrance animation.
        string[] steps =
        [
            BrumeEnvController.MapChangeStartEvent, BrumeEnvController.BeforeEnterMapAnimEvent,
            BrumeEnvController.MapChangeFinishedEvent,
            "called", BrumeEnvController.AfterEnterMapAnimEvent,
        ];
        var heard = Listen(steps);
        void Change() => Home.ChangeMap(name, () => heard.Add("called"));
        if (hasCurtain) LoadingTips.Instance.Show(true, Change, LoadingAnimType.MapSwitchAnim);
        else Change();

        Assert.True(_game.Driver.Until(() => heard.Count == steps.Length));
        Assert.Equal(steps, heard);
        Assert.Equal(expected, User.CurrentMap);
        Assert.All(HomeGame.Map.mapArea.Values, area => Assert.Equal($"{expected}", area.Item.MapType));
        Assert.Equal(BrumeEnvStatus.Normal, Home.Status);
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void Only_a_tap_on_the_map_itself_is_shot_into_it()
    {
        var shots = new List<Vector2>();
        EventManager.RegisterEvent<Vector2>(MapManager.ShootingMapEvent, shots.Add);
        _game.Driver.Drag("900,500", "500,500");
        _game.Driver.Wait(1);
        _game.Driver.Tap(new Vector2(600, 300));
        _game.Driver.Tap("MapUINormal/Content/Setting/Content");
        Assert.Equal([new(600, 300)], shots);
    }
}
