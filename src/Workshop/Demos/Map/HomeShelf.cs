/*
 * Offers demos of the home, each a HomeDemo with a finished or unfinished story and often an
 * action to follow. HomeDemo runs that action half a second after the home is ready, so the
 * methods here may rely on a current map and controller. Some act once, while GrowTree and
 * Assemble call themselves again through Map.After, and Tour and LeavePrints work with routines.
 * Demos on the island go through OnIsland, which passes their action on to the change of map.
 */
namespace orvel.game;

/// <summary>The home, and what happens to its furniture.</summary>
public sealed class HomeShelf : DemoShelf
{
    private const string Couch = "EntranceCouch";

    /// <summary>
    /// Each entry is a function, so that every call of Create builds a fresh demo and nothing is
    /// made before it is asked for.
    /// </summary>
    private static readonly Dictionary<string, Func<Demo>> Demos = new()
    {
        ["map/runDown"] = static () => new HomeDemo(false),
        ["map/finished"] = static () => new HomeDemo(true),
        ["map/tour"] = static () => new HomeDemo(true, static () => Map.StartRoutine(Tour())),
        ["map/marks"] = static () => new HomeDemo(true, static () => BrumeEnvController.Current!.Status = BrumeEnvStatus.Editer),
        ["map/styles"] = static () => new HomeDemo(true, ChooseStyle),
        ["map/assembly"] = static () => new HomeDemo(true, Assemble),
        ["map/world"] = static () => new HomeDemo(false, static () => PopupPanelManager.Current!.ShowWorldMap()),
        ["map/islandOpens"] = static () => new HomeDemo(true, OpenIsland),
        ["map/clouds"] = static () => new HomeDemo(true, Sail),
        ["map/wishingTree"] = static () => new HomeDemo(true, static () => GrowTree("BedroomTree", 0)),
        ["map/sandCastle"] =
            static () => new HomeDemo(true, static () => OnIsland(static () => GrowTree("IMEntranceSandCastle", 0))),
        ["map/island"] = static () => new HomeDemo(true, static () => OnIsland(null)),
        ["map/footprints"] = static () => new HomeDemo(true, LeavePrints),
    };

    public override IEnumerable<string> Names => Demos.Keys;

    /// <summary>
    /// Looked up at each use and not kept, because demos here change the map.
    /// </summary>
    private static MapManager Map => MapManager.Current!;

    public override Demo Create(string name) => Demos[name]();

    /// <summary>
    /// Lunetta walks into every corner of every room, to show whether she is drawn on the right side of things.
    /// </summary>
    private static IEnumerator<Wait?> Tour()
    {
        var guide = Map.GetMapCharactorObject(MapCharactorObject.Heroine)!;
        // Her idle points are switched off before she sets out, so that only the tour tells her
        // where to go.
        foreach (var point in Map.GetIdelPoints(guide.id)) point.Enable = false;
        guide.ResetAnim();
        Map.mapCamera.SetOrthographicSize(3.5f);
        Map.mapCamera.FollowTarget(guide.Object, -1, null);
        foreach (var area in HomePlan.Current.Areas.Where(area => area.Map == Map.MapKey))
        {
            // The four shares go round the plot in order, a fifth of its size in from the edges,
            // so she walks along the sides and not across.
            foreach (var share in (Vector2[])[new(0.2f, 0.2f), new(0.8f, 0.2f), new(0.8f, 0.8f), new(0.2f, 0.8f)])
            {
                var place = area.Corner + (area.Plot.Size * share);
                // A blocked corner moves a fifth of the remaining way to the centre at each try: a
                // share of 0.2 becomes 0.26, then 0.308. After eight tries the last place is taken
                // as it is, free or not, which keeps the search finite.
                for (var tries = 0; tries < 8 && !Map.Ways.IsFree(place); tries++)
                {
                    place = Vector2.Lerp(place, area.Plot.Center, 0.2f);
                }

                // Only whether there is a way matters here; the list for it is thrown away. Where
                // there is none she is put down at the place directly, so that a closed-off room
                // does not stop the tour.
                if (!Map.Ways.FindWay(guide.Stance.Place, place, [])) guide.Stance = new(place, 180);
                guide.MoveTo(new(place, 180), null);
                // The next place is chosen only once she stands still, so no walk is cut short by
                // the one after it.
                yield return Wait.Until(() => !guide.IsMovingStatus());
            }
        }
    }

    private static void ChooseStyle()
    {
        EventManager.ExecuteEvent(SkinCustomizePanel.UpdateEditerSkinEvent, Couch, SkinCustomizePanelEntry.LongPress);
        BrumeEnvController.Current!.Status = BrumeEnvStatus.Editer;
    }

    private static void OpenIsland()
    {
        PopupPanelManager.Current!.ShowWorldMap();
    }

    private static void Sail() =>
        LoadingTips.Instance.Show(true, static () => BrumeEnvController.Current!.ChangeMap(nameof(MapType.Island), null),
            LoadingAnimType.MapSwitchAnim);

    private static void GrowTree(string id, int step)
    {
        // The step wraps round the four counts: steps 0 to 3 give 3, 19, 69 and 300, and step 4
        // starts again at 3.
        int[] visits = [3, 19, 69, 300];
        Map.mapCamera.ViewPosition(Map.GetMapEnviromentObject(id)!.Middle, 0);
        MapCheats.SetWishingTreeTapsCount(visits[step % visits.Length]);
        // The next round is set on the map and comes two seconds later with the following step;
        // there is no last one.
        Map.After(2, () => GrowTree(id, step + 1));
    }

    private static void OnIsland(Action? then) => BrumeEnvController.Current!.ChangeMap(nameof(MapType.Island), then);

    private static void Assemble()
    {
        Map.mapCamera.ViewPosition(Map.GetMapEnviromentObject(Couch)!.Middle, 0);
        foreach (var id in (string[])[Couch, "EntranceWalls", "EntranceArmchair"])
        {
            // All three ids must exist on the current map, since the result is used without a
            // check for null.
            Map.GetMapEnviromentObject(id)!.PlayChangeSkinAnim(true);
        }

        Map.After(2, Assemble);
    }

    /// <summary>Somebody whom nobody sees has been out in the mud.</summary>
    private static void LeavePrints()
    {
        var trail = new SceneObject(Couch, Map.Object) { LocalPosition = Ground.At(3.4f, 5) };
        var body = new SceneObject("Body", trail);
        SceneObject[] feet =
            [new("Left", body) { LocalPosition = new(0.1f, -0.1f, 0) },
                new("Right", body) { LocalPosition = new(-0.1f, 0.1f, 0) }];
        var print = new SceneObject("Print", trail) { LocalAngle = 27 };
        print.AddComponent(
            new SpriteRenderer(AssetStore.Current.Sprite("effects/dot"))
            {
                Size = new(0.4f, 0.2f),
                Tint = HouseStyle.Ink,
                SortingLayer = "Default",
            });
        // The print is handed over as a pattern and switched off, so that it is not itself seen on
        // the floor.
        print.SetActive(false);
        var prints =
            new MapFootPrint
            {
                footReference = body,
                lFoots = [feet[0]],
                rFoots = [feet[1]],
                lFootPrint = print,
                actives = [true],
                footPrintStandTimeLength = 3,
            };
        trail.AddComponent(prints);
        // The skin is set once the component is in the scene and before the first call of Step in
        // Walk.
        prints.SetSkin(prints.minActiveIndex);
        prints.StartRoutine(Walk());

        IEnumerator<Wait?> Walk()
        {
            for (var step = 0; ; step++)
            {
                // Even steps move the left foot and odd ones the right.
                var foot = feet[step % 2];
                // The foot goes up by 0.1 and down by the same, so it ends where it began and
                // never drifts from the body. Step is called after both moves and so meets the
                // foot raised and then lowered.
                foreach (var lift in (float[])[0.1f, -0.1f])
                {
                    foot.LocalPosition += Ground.Up * lift;
                    prints.Step();
                    yield return Wait.Seconds(0.15);
                }

                // The body moves on by 0.3 only after the foot is down. Step 0 brings it to -0.3
                // and step 9 to -3; step 10 gives 0, and the trail begins again.
                body.LocalPosition = Ground.At(-0.3f * ((step + 1) % 11), 0);
            }
        }
    }
}
