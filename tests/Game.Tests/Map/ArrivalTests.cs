/*
 * Checks which blocking cutscene, if any, meets the player on changing to a map. Each test first
 * sets tasks, played scenes and level count on the shared User, since these decide the scene.
 * SceneOnArriving then changes the map, notes the scene, skips it and waits until the way is free
 * for the next trip. Every test has its own HomeGame, ended by Dispose.
 */
using static Game.Tests.Map.HomeGame;

namespace Game.Tests.Map;

public sealed class ArrivalTests : IDisposable
{
    private readonly HomeGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_arrival_brings_the_next_scene_that_is_owed_until_none_is_left()
    {
        foreach (var task in TaskConfig.Current.items.Keys) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        foreach (var scene in ArrivalConfig.Current.Items) User.SetEventIsPlayed(scene.id, false);
        User.LevelStatus.Reset(100);
        var before = User.Cash;

        // Too few levels for the second, too late for the one of the landing.
        Assert.Equal("WinterAtHome", SceneOnArriving("House"));
        // The same trip is made with 100 and with 101 as the level count: only the second brings a
        // scene, so the threshold lies between them.
        Assert.Equal("", SceneOnArriving("Island"));
        User.LevelStatus.Reset(101);
        Assert.Equal("HundredLevels", SceneOnArriving("Island"));
        // The skipped scene leaves a letter to claim. Cash was noted before the first trip, so
        // coins from any of the trips would count.
        _game.Driver.Tap("MailLetterPaper/Content/buttonClaim");
        _game.Driver.Wait(3);
        Assert.Equal("", SceneOnArriving("House"));
        Assert.Equal(TableCoins.Sum("localMails/Localmail_Hundred/Attachment"), User.Cash - before);
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void After_the_landing_nobody_walks_over_the_sea_nor_is_the_ferryman_there_who_has_not_been_met()
    {
        foreach (var task in StrangersTests.NeededFor("T_AtticSailToIsland"))
            User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        User.SetEventIsPlayed("LandOnIsland", false);
        Assert.Equal("LandOnIsland", SceneOnArriving("Island"));
        var sea = HomePlan.Current.Areas.Where(area => area.Map == "Island").SelectMany(area => area.Sea).ToList();
        for (var second = 0; second < 30; second++)
        {
            _game.Driver.Wait(1);
            var seen = HomeGame.Map.People.Values.Where(person => person.Object.IsActive).ToList();
            Assert.DoesNotContain(seen, person => person.id == "C100");
            Assert.DoesNotContain(seen, person => sea.Exists(water => water.Contains(person.Stance.Place)));
        }
    }

    private string SceneOnArriving(string map)
    {
        var isThere = false;
        Home.ChangeMap(map, () => isThere = true);
        Assert.True(_game.Driver.Until(() => isThere));
        // The scene must be read before Skip. With none, the name becomes an empty string, which
        // the tests take as "nothing owed".
        var scene = CutsceneManager.Current!.Get(CutsceneStartType.Block);
        var name = scene?.Object.Name ?? "";
        scene?.Skip();
        Assert.True(_game.Driver.Until(() => !CutsceneManager.IsBlocking));
        _game.Driver.Wait(1);
        return name;
    }
}
