/*
 * Plays the content's scenes twice, once watched and once skipped at staggered moments, and
 * compares the text that Describe makes of the map at the end of each. Ends goes through the maps
 * other than the beach, BeachEnds enters that one through its event, and both hand their scenes to
 * Play, which steps the world and answers boxes. Scenes of one map follow each other in the same
 * world, so what one leaves behind can also show in the next.
 */
using Game.Tests.Events;

namespace Game.Tests.Map;

/// <summary>Every scene of the content leaves the same world behind, however much of it was seen.</summary>
public sealed class SceneEndTests
{
    private const double Step = 0.1;

    /// <summary>
    /// The first of these that can be tapped wins, so their order decides when several are open.
    /// </summary>
    private static readonly string[] Answers =
        ["InputNameBox/Content/inputContent/buttonOk", "buttonConfirm",
            "RoomCompeleteBox/Content/buttonOk", "continueView", "Casino/content", "Startbox/Content/buttonClose"];

    [Fact]
    public void Watched_or_skipped_early_or_late_the_ends_are_the_same()
    {
        var watched = Ends(false);
        // Two empty lists would be equal too, so this makes sure that scenes were found at all.
        Assert.True(watched.Count > 20);
        Assert.Equal(watched, Ends(true));
    }

    [Fact]
    public void So_it_is_on_the_beach_which_is_only_there_during_its_party() => Assert.Equal(BeachEnds(false), BeachEnds(true));

    private static IEnumerable<SceneScript.Scene> AllScenes() =>
        AssetStore.Current.ReadBundle(SceneScript.Folder)
            .SelectMany(file => new SceneScript(file.Item1, file.Item2, HomePlan.Current).Scenes);

    private static List<string> BeachEnds(bool skips)
    {
        using var player = new EventPlayer(BeachPartyEvent.Kind);
        player.Tap("BeachActivityEntry/Content/Button");
        player.Settle(BeachScriptSteps.HomeButton);
        // Skips begin after 0, 1.3, 2.6 or 3.9 s in turn, so the sixth scene (i = 5) waits 1.3 s;
        // null means that Play never skips.
        List<string> ends =
            [.. AllScenes().Where(scene => scene.Map == nameof(MapType.BeachParty))
                .Select((scene, i) => Play(player.Driver, scene, skips ? i % 4 * 1.3 : null))];
        Assert.NotEmpty(ends);
        return ends;
    }

    private static List<string> Ends(bool skips)
    {
        using var game = new HomeGame();
        foreach (var task in TaskConfig.Current.items.Keys)
        {
            HomeGame.User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        }

        var ends = new List<string>();
        foreach (var onOneMap in AllScenes().GroupBy(scene => scene.Map).Where(group => group.Key != nameof(MapType.BeachParty)))
        {
            var isThere = false;
            HomeGame.Home.ChangeMap(onOneMap.Key, () => isThere = true);
            Assert.True(game.Driver.Until(() => isThere));
            ends.AddRange(onOneMap.Select((scene, i) => Play(game.Driver, scene, skips ? i % 4 * 1.3 : null)));
        }

        Assert.Empty(game.Complaints);
        return ends;
    }

    private static string Play(WorldDriver driver, SceneScript.Scene scene, double? skipsAfter)
    {
        string? end = null;
        var playing =
            CutsceneManager.Current!.Play(
                scene.Path.StartsWith("Cutscenes/", StringComparison.Ordinal) ? scene.Path["Cutscenes/".Length..] : scene.Path,
                CutsceneStartType.Event, true)!;
        playing.Finished += _ => end = Describe(scene);
        // Time is counted in world steps, not by the clock. The loop outlasts the scene while a
        // LevelStart box is open, since that would still cover the home for the next scene.
        for (var time = 0.0; end == null || World.Current.Scenes.FindComponent<LevelStart>() != null; time += Step)
        {
            Assert.True(time < 180, $"{scene.Path} hangs at {playing.RunningTime} s.");
            var isHeld = end != null || playing.State == TimelineState.Paused;
            if (isHeld && Array.Find(Answers, driver.CanTap) is { } button) driver.Tap(button);
            else if (end == null && time >= skipsAfter && SkipButton.Current!.IsShow) playing.Skip();
            else Closeup.Current!.OnClick();
            World.Current.Step(Step);
        }

        Assert.True(HomeGame.Home.IsAtRest && !BlackBar.Current!.IsShow, scene.Path);
        return end;
    }

    /// <summary>Where those stand whom the scene has sent somewhere, and which things look other than the tasks say.</summary>
    private static string Describe(SceneScript.Scene scene)
    {
        var map = HomeGame.Map;
        var people = scene.Items.Where(item => item.Type == typeof(SetDestinationEvent) || item.Type == typeof(SetPositionEvent))
            .Select(item => map.GetMapCharactorObject(item.Actor)).OfType<MapCharactorObject>().Distinct()
            .Select(person => $"{person.id} at {person.Stance.Place.X:0.0},{person.Stance.Place.Y:0.0}");
        // Only deviations are listed, so a scene that leaves the things as the tasks have them
        // adds nothing here.
        var things =
            map.MapObjects.Values.OfType<MapEnviromentObject>().Where(thing => thing.CurrentSkinIndex != thing.Skin)
                .Select(thing => $"{thing.id}={thing.CurrentSkinIndex}");
        return $"{scene.Path}: {string.Join("; ", people.Concat(things))}";
    }
}
