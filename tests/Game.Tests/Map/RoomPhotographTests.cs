/*
 * Runs each cutscene that has a room photograph among its items and measures who and what is on
 * the picture. The test finishes all tasks, groups the scenes by map and hands each to Look, which
 * plays it, taps the boxes that wait for an answer and calls FaultsOf when the photograph's box
 * appears. Faults are gathered as sentences and checked at the end, so one run names all the
 * scenes that fail; a scene that hangs stops the test at once.
 */
using System.Numerics;

namespace Game.Tests.Map;

/// <summary>Plays the scenes in which a room is finished, up to the photograph.</summary>
public sealed class RoomPhotographTests
{
    private const double Step = 0.1;

    /// <summary>From one end of the house to the other.</summary>
    private static readonly string[] Ends = ["EntranceFireplace", "DiningRoomTable"];

    private static readonly string[] Answers =
        ["InputNameBox/Content/inputContent/buttonOk", "buttonConfirm", "Casino/content", "RoomCompeleteBox/Content/buttonOk"];

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    [InlineData(1720, 480)]
    public void Everybody_is_on_it_from_head_to_foot(int width, int height)
    {
        using var game = new HomeGame();
        game.World.Screen.Resize(width, height);
        foreach (var task in TaskConfig.Current.items.Keys)
        {
            HomeGame.User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        }

        var scenes =
            AssetStore.Current.ReadBundle(SceneScript.Folder)
                .SelectMany(file => new SceneScript(file.Item1, file.Item2, HomePlan.Current).Scenes)
                .Where(scene => scene.Items.Any(item => item.Type == typeof(RoomCompleteShare))).ToList();
        // If the search found nothing, the loops below would have no work and the test would pass.
        Assert.True(scenes.Count > 5);
        var faults = new List<string>();
        // Grouping saves a change of map for each scene, and no scene starts before the callback
        // tells that its map is there.
        foreach (var onOneMap in scenes.GroupBy(scene => scene.Map))
        {
            var isThere = false;
            HomeGame.Home.ChangeMap(onOneMap.Key, () => isThere = true);
            Assert.True(game.Driver.Until(() => isThere));
            foreach (var scene in onOneMap) faults.AddRange(Look(game, scene).Select(fault => $"{scene.Name}: {fault}"));
        }

        Assert.Empty(faults);
    }

    private static List<string> Look(HomeGame game, SceneScript.Scene scene)
    {
        List<string>? faults = null;
        var isOver = false;
        var playing = CutsceneManager.Current!.Play(scene.Path.Replace("Cutscenes/", ""), CutsceneStartType.Event, true)!;
        playing.Finished += _ => isOver = true;
        for (var time = 0.0; !isOver; time += Step)
        {
            Assert.True(time < 180, $"{scene.Path} hangs at {playing.RunningTime} s.");
            // The answers are tried in the order of the list, and one at most is tapped in each
            // step.
            if (Array.Find(Answers, game.Driver.CanTap) is { } button)
            {
                if (game.World.Scenes.FindComponent<RoomCompeleteBox>() is { } box)
                {
                    // The picture is measured before the tap, which answers the box. Only the
                    // scene of the attic has to show both ends of the house.
                    faults = FaultsOf(box, scene.Name == "AtticIsDone" ? Ends : []);
                }

                game.Driver.Tap(button);
            }

            // A click in every step moves on whatever close-up is waiting for one.
            Closeup.Current!.OnClick();
            game.World.Step(Step);
        }

        // The list stays null unless the box was seen, while an empty list means a photograph
        // without faults.
        return faults ?? ["It takes no photograph."];
    }

    private static List<string> FaultsOf(RoomCompeleteBox box, string[] things)
    {
        var picture = box.screenShotImg;
        var frame = picture.Object.Parent!.GetUiRect().Size;
        var camera = HomeGame.Home.mapCamera.camera;
        List<string> faults = [];
        if (Math.Abs((frame.X / frame.Y) - (16 / 9f)) > 0.01f) faults.Add("It has another shape.");
        var people = 0;
        foreach (var person in HomeGame.Map.People.Values.Where(person => person.Object.IsActive))
        {
            Vector2[] ends = [ShareOfWindow(person.headRoot.Position), ShareOfWindow(person.Object.Position)];
            // Who has head or feet outside the window, or within 2 % of its edge, is neither
            // judged nor counted.
            if (!ends.All(end => end is { X: > 0.02f and < 0.98f, Y: > 0.02f and < 0.98f })) continue;
            people++;
            if (!ends.All(IsOnPicture)) faults.Add($"{person.id} is cut off.");
        }

        faults.AddRange(
            things.Where(name => !IsOnPicture(ShareOfWindow(HomeGame.Map.GetMapEnviromentObject(name)!.Middle)))
                .Select(name => $"{name} is missing."));
        // With nobody in view there would be no one to be cut off, so at least two must be
        // counted.
        if (people < 2) faults.Add($"Only {people} are there.");
        return faults;

        bool IsOnPicture(Vector2 share)
        {
            // The screenshot may be larger than its frame and moved within it. A share of 0.5 is
            // its middle; at a scaled width of 1600 without an offset, 0.75 lies 400 to the right,
            // which is inside a frame 1000 wide, as its edge is at 500.
            var size = picture.Rect.Size * picture.Object.LocalScale.X;
            var place = ((share - new Vector2(0.5f)) * size) + picture.Rect.AnchoredPosition;
            return Math.Abs(place.X) < frame.X / 2 && Math.Abs(place.Y) < frame.Y / 2;
        }

        // Dividing by the window's size gives shares from 0 to 1, which hold for the screenshot at
        // any scale.
        Vector2 ShareOfWindow(Vector3 place) => camera.WorldToScreen(place) / World.Current.Screen.Size;
    }
}
