/*
 * Measures a running home in three ways: how many screens' worth of drawing each view costs, how
 * many bytes a quiet frame allocates, and which textures the drawing side expects or no longer
 * wants. Each test starts a whole game through the field and disposes it at the end, so it may
 * change tasks, map and camera freely.
 */
using static Game.Tests.Map.HomeGame;

namespace Game.Tests.Map;

/// <summary>What keeps the home at sixty frames a second without a graphics card.</summary>
public sealed class HomeCostTests : IDisposable
{
    private readonly HomeGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void No_view_of_a_finished_map_covers_too_many_screens()
    {
        OrderActionManager.ClearActions();
        foreach (var task in TaskConfig.Current.items.Keys) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        var costs = new List<(string View, float Screens)>();
        foreach (var name in (string[])["House", "Island"])
        {
            Home.ChangeMap(name, null);
            _game.Driver.Until(() => !Home.IsChangingMap);
            OrderActionManager.ClearActions();
            foreach (var area in HomePlan.Current.Areas.Where(area => area.Map == name))
            {
                // Smallest, default and largest zoom are measured over the centre of each area.
                // The short wait steps the world, so that the reading belongs to the new view.
                foreach (var size in (float[])[
                    HomeGame.Map.viewSize.MinSize, MapCamera.cameraDefaultOrthographicSize, HomeGame.Map.viewSize.MaxSize])
                {
                    Home.mapCamera.SetOrthographicSize(size);
                    Home.mapCamera.ViewPosition(HomePlan.ToWorld(area.Plot.Center), 0);
                    _game.Driver.Wait(0.02);
                    costs.Add(($"{area.Id} at {size}", ScreenCover.Of(_game.World.Drawing)));
                }
            }
        }

        // Views are gathered before the check, so a failure lists them all with the costliest on
        // top.
        Assert.True(costs.TrueForAll(cost => cost.Screens <= ScreenCover.AllowedAtHome),
            string.Join('\n', costs.OrderByDescending(cost => cost.Screens)));
    }

    [Fact]
    public void A_frame_in_which_nothing_begins_makes_no_garbage()
    {
        _game.Driver.Wait(3);
        var bytes = new long[300];
        for (var i = 0; i < bytes.Length; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            _game.World.Step(1 / 60.0);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        // The median decides: index 150 of 300 sorted values must be 0, so up to 149 frames may
        // allocate.
        Array.Sort(bytes);
        Assert.Equal(0, bytes[bytes.Length / 2]);
    }

    [Fact]
    public void Leaving_a_map_lets_go_of_its_pictures_and_coming_back_asks_for_them()
    {
        var hall = AssetStore.Current.Sprite("home/Entrance/EntranceCouch_-1").Texture;
        foreach (var name in (string[])["Island", "House"])
        {
            Home.ChangeMap(name, null);
            _game.Driver.Until(() => !Home.IsChangingMap);
            // The hall's texture must be in exactly one of the two sets: unwanted on the island,
            // expected again in the house.
            Assert.Equal((name == "House", name != "House"),
                (_game.World.Drawing.Expected.Contains(hall), _game.World.Drawing.Unwanted.Contains(hall)));
        }
    }
}
