/*
 * Goes through the tasks in the order of the configuration, sets each to Build and Finish, and
 * plays the scenes that belong to these steps and the stories whose conditions have come true by
 * then. Watch steps the world through one scene and passes each new line to Look, each choice of a
 * style to LookAtChoice and each person to IsLost. What they find is collected in _faults and
 * reported together at the end, so one run shows the faults of all watched scenes; only a scene
 * that hangs or cannot be found stops it early.
 */
using System.Numerics;

namespace Game.Tests.Map;

/// <summary>
/// Plays the story's scenes, each in the house as it is by then, and looks at every line: who speaks and who listens stand there,
/// see each other, and nothing covers their faces. What the player chooses a style for is seen, too, and nobody begins his walk
/// where it leads round the house while all others wait.
/// ROOM=KitchenRoom in the environment looks at one room only.
/// </summary>
public sealed class SeenLinesTests : IDisposable
{
    private const double Step = 0.1;

    /// <summary>Metres that somebody may walk beyond twice the straight way.</summary>
    private const float LongestDetour = 3;

    /// <summary>World units from the middle of a face to its edges, and from the middle of a body to its sides.</summary>
    private const float HalfFace = 0.28f, HalfBody = 0.3f;

    /// <summary>What lies over the picture while somebody speaks, in a window of 1920x1080, from the upper left corner.</summary>
    private static readonly (string Name, Rect Place)[] Covers =
    [
        ("the upper bar", new(-4000, -4000, 9920, 4084)), ("the edge of the picture", new(-4000, -4000, 4000, 9000)),
        ("the edge of the picture", new(1920, -4000, 4000, 9000)),
        ("the left portrait", new(0, 520, 420, 4000)), ("the right portrait", new(1455, 460, 465, 4000)),
        ("the lower bar", new(-4000, 996, 9920, 4000)),
    ];

    /// <summary>The bubble of whoever speaks on the left, and on the right.</summary>
    private static readonly Rect[] Bubbles = [new(467, 606, 768, 4000), new(687, 606, 768, 4000)];

    private static readonly string[] Answers =
        ["InputNameBox/Content/inputContent/buttonOk", "buttonConfirm", "RoomCompeleteBox/Content/buttonOk", "continueView"];

    /// <summary>Lines that break a rule on purpose, and why.</summary>
    private static readonly Dictionary<string, string> Exceptions = new()
    {
        ["LightLamp.signal"] = "What they see lies far out at sea.",
        ["LightLamp.ours"] = "The same.",
    };

    private readonly HomeGame _game = new();
    private readonly List<string> _faults = [];
    /// <summary>
    /// The walks under way: start, goal, place at the last step and length so far. An entry goes
    /// when its person stops or is hidden, and starts afresh with a new goal.
    /// </summary>
    private readonly Dictionary<MapCharactorObject, (Vector2 From, Vector2 To, Vector2 Here, float Walked)> _ways = [];
    private readonly string _room = Environment.GetEnvironmentVariable("ROOM") ?? "";

    private static MapManager Map => HomeGame.Map;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Whoever_speaks_or_listens_is_seen()
    {
        var scenes =
            AssetStore.Current.ReadBundle(SceneScript.Folder).SelectMany(
                file => new SceneScript(file.Item1, file.Item2, HomePlan.Current).Scenes).ToDictionary(scene => scene.Path);
        Watch("Cutscenes/" + EventCutsceneTrigger.Opening, scenes);
        // Stories without conditions are left out, because All is true for an empty list and they
        // would play right after the first task.
        var events = EventConfig.Current.Items.Select(story => (story.id, story.conditions))
            .Concat(ArrivalConfig.Current.Items.Select(story => (story.id, story.conditions)))
            .Where(story => story.conditions.Count > 0).ToList();
        foreach (var task in TaskConfig.Current.items.Values)
        {
            var info = HomeGame.User.GetTaskInfo(task.id);
            if (task.eBuildCutsceneId.Length > 0)
            {
                info.SetStatus(TaskStatus.Build, false);
                Watch(task.GetStartBuildCutsceneIdPath(), scenes);
            }

            // Set before the scenes are watched, and also for rooms that ROOM leaves out, since
            // later scenes and stories depend on it.
            info.SetStatus(TaskStatus.Finish, false);
            Watch(task.GetLastCutsceneIdPath(), scenes);
            // FindAll returns a list of its own, so stories can be removed from events inside the
            // loop. Removing them makes each play only once.
            foreach (var story in events.FindAll(story => story.conditions.All(HomeGame.User.IsActive)))
            {
                events.Remove(story);
                Watch("Cutscenes/" + story.id, scenes);
            }
        }

        Assert.True(_faults.Count == 0, $"{_faults.Count} lines are not seen as they should be:\n{string.Join('\n', _faults)}");
    }

    private void Watch(string path, Dictionary<string, SceneScript.Scene> scenes)
    {
        var scene = scenes[path];
        if (_room.Length > 0 && scene.Area != _room) return;
        if (Map.MapKey != scene.Map)
        {
            var isThere = false;
            HomeGame.Home.ChangeMap(scene.Map, () => isThere = true);
            Assert.True(_game.Driver.Until(() => isThere));
        }

        var playing = CutsceneManager.Current!.Play(path.Replace("Cutscenes/", ""), CutsceneStartType.Task, true)!;
        var isOver = false;
        var looked = "";
        var chosen = "";
        playing.Finished += _ => isOver = true;
        for (var time = 0.0; !isOver; time += Step)
        {
            Assert.True(time < 180, $"{path} hangs at {playing.RunningTime} s.");
            // Remembering the slot keeps the look, which resizes the window several times, from
            // being repeated at every step while the panel is open.
            if (SkinCustomizePanel.Current is { IsShow: true } panel && panel.Slot != chosen)
            {
                chosen = panel.Slot;
                LookAtChoice(path, chosen);
            }

            if (playing.State == TimelineState.Paused && Array.Find(Answers, _game.Driver.CanTap) is { } button)
            {
                _game.Driver.Tap(button);
            }

            // A line is looked at once, when the sign to continue has come and 0.4 s more have
            // passed, so that portraits and bubble are in place.
            if (Closeup.Current!.Line is { } line && line.id != looked && _game.Driver.IsThere("continueSpine"))
            {
                looked = line.id;
                _game.Driver.Wait(0.4);
                Look(line);
            }

            // A line that has not been looked at yet is not clicked away; without a line the click
            // just moves things on.
            if (Closeup.Current.Line is not { } shown || shown.id == looked) Closeup.Current.OnClick();
            if (_game.Driver.CanTap("Casino/content")) _game.Driver.Tap("Casino/content");
            World.Current.Step(Step);
            foreach (var person in Map.People.Values.Where(IsLost))
                _faults.Add($"{path}: {person.id} takes a long way round at {playing.RunningTime:0.0} s.");
        }

        _game.Driver.Wait(0.5);
    }

    /// <summary>True once for each walk that has become far too long.</summary>
    private bool IsLost(MapCharactorObject person)
    {
        var here = person.Stance.Place;
        if (!person.Object.IsActive || !person.IsMovingStatus())
        {
            _ways.Remove(person);
            return false;
        }

        if (!_ways.TryGetValue(person, out var way) || way.To != person.Destination) way = (here, person.Destination, here, 0);
        // With a straight way of 4 the limit is 2 * 4 + 3 = 11. The constant part keeps short
        // walks round a piece of furniture from counting as lost.
        var longest = (2 * Vector2.Distance(way.From, way.To)) + LongestDetour;
        var walked = way.Walked + Vector2.Distance(way.Here, here);
        _ways[person] = way with { Here = here, Walked = walked };
        // True only in the step that crosses the limit, such as from 10.9 to 11.2, so that one
        // walk gives one fault.
        return way.Walked <= longest && walked > longest;
    }

    /// <summary>Whatever is chosen is wholly in the free part of any window, and nobody stands before it.</summary>
    private void LookAtChoice(string scene, string slot)
    {
        var screen = World.Current.Screen;
        var camera = HomeGame.Home.mapCamera.camera;
        var body = Map.Indicators[slot].Body;
        // The size of 1920x1080 comes last because Covers and Bubbles are measured for it and the
        // scene goes on in that window.
        foreach (var (width, height) in ((int, int)[])[(1280, 800), (900, 900), (540, 960), (1920, 1080)])
        {
            screen.Resize(width, height);
            // Sent again after each resize so that the view is fitted to the new window; the wait
            // lets the camera arrive.
            EventManager.ExecuteEvent(SkinCustomizePanel.UpdateEditerSkinEvent, slot, SkinCustomizePanelEntry.Task);
            _game.Driver.Wait(1.2);
            // Divided by the window's size, the corners become fractions that can be compared with
            // FreePart in any window.
            var low = camera.WorldToScreen(new(body.X, body.Y, 0)) / screen.Size;
            var high = camera.WorldToScreen(new(body.Right, body.Top, 0)) / screen.Size;
            var free = SkinCustomizePanel.FreePart;
            if (!free.Contains(low) || !free.Contains(high)) _faults.Add($"{scene}: {slot} is cut off in {width}x{height}.");
        }

        var things = Map.MapObjects.Values.OfType<MapEnviromentObject>()
            .Where(thing => thing.Slot == slot && thing.GetComponent<SortingGroup>()!.SortingLayer == "Default").ToList();
        foreach (var person in Map.People.Values.Where(person => person.Object.IsActive && !person.figure.Is(Figure.Sit)))
        {
            var face = new Vector2(person.Face.X, person.Face.Y);
            // Halfway between the face and the position of the person, so that somebody who covers
            // the thing only with his body is noticed too.
            var chest = (face + new Vector2(person.Object.Position.X, person.Object.Position.Y)) / 2;
            var order = person.GetComponent<SortingGroup>()!.Order;
            // Only things with the same order as the person or a lower one count, as a higher one
            // is drawn over the person.
            var shapes = things.Where(thing => thing.GetComponent<SortingGroup>()!.Order <= order)
                .SelectMany(thing => thing.Object.GetComponentsInChildren<PolygonCollider>());
            if (shapes.Any(shape => shape.Contains(face) || shape.Contains(chest)))
                _faults.Add($"{scene}: {person.id} stands before {slot}.");
        }
    }

    private void Look(CloseupItem line)
    {
        if (Exceptions.ContainsKey(line.id)) return;
        // The first entry speaks and the second listens; 1 - i below therefore gives the partner
        // of each.
        MapCharactorObject?[] pair = [Map.GetMapCharactorObject(line.objectId[0]), Map.GetMapCharactorObject(line.objectId[1])];
        for (var i = 0; i < 2; i++)
        {
            // An empty id and Ghost stand for nobody who could be seen in the room.
            if (line.objectId[i] is "" or CloseupItem.Ghost) continue;
            var fault = pair[i] is not { Object.IsActive: true } person ? "is missing" : FaultOf(person, pair[1 - i]);
            if (fault.Length > 0) _faults.Add($"{line.id}: {line.objectId[i]}, who {(i == 0 ? "speaks" : "listens")}, {fault}.");
        }
    }

    /// <summary>
    /// Gives the first fault found, or an empty text. Covered faces come first, then other people
    /// in front, and last the direction of the look.
    /// </summary>
    private static string FaultOf(MapCharactorObject person, MapCharactorObject? other)
    {
        var face = FaceOf(person);
        var bubble = Bubbles[Closeup.Current!.sides[0].dialogSpine.Object.IsActive ? 0 : 1];
        // Without an overlap the result is the default tuple, whose Name is null, so the pattern
        // does not match.
        if (Covers.Append((Name: "the bubble", Place: bubble)).FirstOrDefault(one => AreaPlan.Overlap(one.Place, face))
            is { Name: { } cover })
        {
            return $"is cut off by {cover}: the face is at {face.X:0},{face.Y:0}";
        }

        if (CharactorConfig.Current.Items.Keys.Select(Map.GetMapCharactorObject)
            .FirstOrDefault(one => one != null && Hides(one, person)) is { } before)
        {
            return $"stands behind {before.id}";
        }

        // Who keeps his facing on purpose is excused from the two checks that follow, but not from
        // those above.
        if (person.KeepsFacing) return "";
        var towards = Ground.Towards(person.Stance.Facing);
        if (towards.X + towards.Y > 0.05f) return "shows the back (if that is meant: turns 0 stays=true)";
        // Zero when the partner is absent or hidden, which switches the next check off.
        var way = other is { Object.IsActive: true } ? other.Object.Position.X - person.Object.Position.X : 0;
        // Compares two sides: with the partner to the right, way is positive and towards.X must
        // exceed towards.Y. Within 0.4 units neither side is wrong, and who sits cannot turn.
        return Math.Abs(way) > 0.4f && !person.figure.Is(Figure.Sit) && way > 0 != towards.X > towards.Y
            ? $"looks away from {other!.id}"
            : "";
    }

    /// <summary>
    /// True if one is drawn in front of other and his body, from the feet to the top of the head,
    /// lies over the middle of the other's face.
    /// </summary>
    private static bool Hides(MapCharactorObject one, MapCharactorObject other)
    {
        // Tuples compare by the sorting order first; where that is equal, whoever stands lower in
        // the picture is in front.
        static (int, float) DepthOf(MapCharactorObject person) =>
            (person.GetComponent<SortingGroup>()!.Order, -person.Object.Position.Y);
        if (one == other || !one.Object.IsActive || DepthOf(one).CompareTo(DepthOf(other)) <= 0) return false;
        var feet = one.Object.Position;
        var top = one.headRoot.Position.Y;
        var face = other.Face;
        return Math.Abs(face.X - feet.X) < HalfBody && face.Y > feet.Y && face.Y < top;
    }

    /// <summary>In pixels of a window of 1920x1080, from the upper left corner.</summary>
    private static Rect FaceOf(MapCharactorObject person)
    {
        var camera = HomeGame.Home.mapCamera.camera;
        var scale = Screen.Design.Y / World.Current.Screen.Size.Y;
        var place = person.Face;
        var middle = camera.WorldToScreen(place) * scale;
        // Half the face in pixels, found by projecting a point at its edge, so it follows the zoom
        // of the camera.
        var half = (camera.WorldToScreen(place + new Vector3(HalfFace, 0, 0)).X * scale) - middle.X;
        // The camera counts upwards from the bottom and Rect here downwards from the top. With a
        // height of 1080, a middle at 600 and a half of 20, the upper edge is at 460.
        return new(middle.X - half, Screen.Design.Y - middle.Y - half, half * 2, half * 2);
    }
}
