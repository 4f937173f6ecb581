/*
 * Turns the home plan into templates for maps, open areas, covers and the styles of things.
 * Register only ties paths to builders; each builder reads the plan's data when its template is
 * made. BuildMap lays out scenery, places and camera, while BuildArea makes one object for each
 * thing and then adds markers, water and points. AddLook draws a thing both inside its area and in
 * a style's own template, so a change there reaches both. Drawing orders come from the plan, where
 * each plot owns 200 places.
 */
namespace orvel.game;

/// <summary>The templates of maps, areas and their covers, made from the plan.</summary>
public sealed class HomeTemplates : TemplateBook
{
    /// <summary>What flies, and what stands before all plots.</summary>
    public const int InFront = 10000;

    /// <summary>
    /// What belongs to the lawn reaches far from its place, so it lies below all other scenery. The lowest stands last.
    /// </summary>
    private static readonly string[] Lawn =
        ["stones_x", "stones_z", "grass", "grass_thin", "grass_thick", "fairground", "stripe", "stripe_short"];

    /// <summary>A visitor sees a little more at first, to spot what there is to find.</summary>
    private const float VisitorsZoom = 7;

    /// <summary>
    /// Floors share this layer with the scenery behind the plots. That scenery has orders below 0
    /// and floors start at 200 or more, so floors cover it.
    /// </summary>
    internal const string FloorLayer = "Background";

    public override void Register(TemplateSet templates)
    {
        templates.Register(MapManager.CharactorsPath, static _ => { });
        foreach (var (map, root) in HomePlan.Current.Maps)
        {
            templates.Register(BrumeEnvController.TemplateOf(map), thing => BuildMap(thing, map, root));
        }
        foreach (var area in HomePlan.Current.Areas)
        {
            templates.Register(AreaItem.UnlockResourcePath(area.Id), root => BuildArea(root, area));
            templates.Register(AreaItem.LockResourcePath(area.Id), root => BuildCover(root, area));
            // A thing with two building stages and three styles has the indexes -2, -1, 1, 2 and
            // 3. The first two are built within the area, the last three become templates here.
            foreach (var thing in area.Things)
            {
                // A room holds its stages; of the styles only those are made that somebody looks at.
                foreach (var style in HomePlan.Current.IndexesOf(thing).Where(index => index > 0))
                    templates.Register(
                        MapObjectItem.SkinPath(area.Id, thing.Id, style), root => AddLook(root, area, thing, style));
            }
        }
    }

    private static void BuildMap(SceneObject root, string mapName, DataNode map)
    {
        AnimalTemplates.AddAreas(root, mapName);
        // The file must give "view" and "ground"; without them the build fails. The other keys
        // read here may be missing.
        var view = map["view"]!.Items.Select(side => side.Number).ToArray();
        var scenery = new SceneObject("Scenery", root);
        foreach (var (key, layer, usualOrder) in ((string, string, int)[])[
            ("behind", FloorLayer, -1), ("before", "Default", InFront - 1)])
        {
            foreach (var thing in map[key]?.Items ?? [])
            {
                var name = thing.Items[0].Text;
                // A name with a slash counts from the home folder, a bare one from its "outside"
                // folder.
                var look = name.Contains('/') ? $"{HomePlan.Folder}/{name}" : $"{HomePlan.Folder}/outside/{name}";
                // IndexOf gives -1 for what is not lawn, which leaves the usual order as it is.
                // Behind the plots that is -1, while "stones_x" gets -2 and "stripe_short" -9.
                var order = usualOrder - 1 - Array.IndexOf(Lawn, name);
                var made = new SceneObject(Path.GetFileName(name), scenery)
                {
                    LocalPosition = Ground.At(thing.Items[1].Number, thing.Items[2].Number),
                };
                // The mole goes one order below the scenery it belongs to.
                if (name == MapMole.Home) MapMole.Build(made, layer, order - 1);
                made.AddComponent<Component>(AssetStore.Current.HasSkeleton(look)
                    ? new SkeletonRenderer { Skeleton = look, FirstAnimation = "still", SortingLayer = layer, Order = order }
                    : new SpriteRenderer(AssetStore.Current.Sprite(look)) { SortingLayer = layer, Order = order });
            }
        }

        HidingSpot.PlantCovers(scenery, mapName);
        var places = new SceneObject("Places", root);
        foreach (var (name, place) in map["places"]?.Members ?? [])
            _ = new SceneObject(name, places) { LocalPosition = Ground.At(place.Items[0].Number, place.Items[1].Number) };

        // Unless "zoom" holds exactly two numbers, both limits are 0.
        var (closest, farthest) = map["zoom"]?.Items is [var near, var far] ? (near.Number, far.Number) : default;
        var entrance = HomePlan.Current.EntranceOf(mapName);
        // The second and third numbers of "view" change places here, because ViewSize takes them
        // in another order than the file.
        var viewSize = new MapCamera.ViewSize(view[0], view[2], view[1], view[3], MapCamera.Depth, closest, farthest);
        root.AddComponent(new MapManager
        {
            viewSize = viewSize,
            GroundColor = Color.Hex(map["ground"]!.Text),
            visitMapCameraViewPoint = new(HomePlan.ToWorld(entrance?.Plot.Center ?? default), VisitorsZoom),
        });
    }

    /// <summary>
    /// The cover takes the last of the plot's 200 places, above all its things. A plot of rank 1
    /// starts at 200, so its cover gets 399 and a plot of rank 2 begins at 400.
    /// </summary>
    private static void BuildCover(SceneObject root, AreaPlan area)
    {
        root.LocalPosition = HomePlan.ToWorld(area.Plot.Center);
        var cover = AssetUtility.FindSprite($"{HomePlan.Folder}/covers/{area.Id}");
        root.AddComponent(new SpriteRenderer(cover) { Order = area.Order + AreaPlan.OrdersOfAPlot - 1 });
        AreaTemplates.AddSpinner(root);
    }

    private static void BuildArea(SceneObject root, AreaPlan area)
    {
        var floors = area.Order;
        // Floors count up from the plot's first order as the file lists them, so a later floor
        // lies over an earlier one. They may use the same numbers as other things, since they have
        // a layer of their own.
        foreach (var thing in area.Things) BuildThing(root, area, thing, thing.Floor != null ? floors++ : thing.Order);
        // The list takes the root's children as they are now, which are just the things. Anything
        // added to the root before this line would be counted as one of them.
        root.AddComponent(new MapAreaObjectList { ObjectList = [.. root.Children], TaskId = area.Root["greyUntil"]?.Text ?? "" });

        var indicators = new SceneObject("Indicators", root);
        foreach (var thing in area.Things.Where(thing => thing.Prices.Count > 0))
            MarkerParts.AddIndicator(indicators, area, thing);

        var markers = new SceneObject("Markers", root);
        foreach (var (task, place) in area.Root["markers"]?.Members ?? [])
            MarkerParts.AddBuildingInfo(markers, task, HomePlan.ToWorld(area.PlaceOf(place)) + new Vector3(0, 1, 0));

        AnimalTemplates.AddAreas(root, area.Id);
        foreach (var water in area.Root["water"]?.Items ?? []) WaterTrigger.Build(new("Water", root), area, water);
        foreach (var thing in area.Things.Where(thing => thing.Node["mail"] != null))
        {
            MarkerParts.AddMailTips(markers, HomePlan.ToWorld(thing.Origin) + Vector3.UnitY);
        }

        var points = new SceneObject("Points", root);
        foreach (var (id, point) in area.Root["points"]?.Members ?? []) MapPoint.Build(new(id, points), area, point);
    }

    /// <summary>
    /// The SortingGroup carries the thing's order, so its looks need none of their own.
    /// </summary>
    private static void BuildThing(SceneObject root, AreaPlan area, PlanThing thing, int order)
    {
        var made = new SceneObject(thing.Id, root) { LocalPosition = HomePlan.ToWorld(thing.Origin) };
        made.AddComponent(new SortingGroup { SortingLayer = LayerOf(thing), Order = order });
        var skins = new SceneObject("Skins", made);
        foreach (var index in HomePlan.Current.IndexesOf(thing).Where(index => index <= 0))
        {
            var look = HomePlan.LookOf(area, thing, index);
            // A building stage without a picture is left out. Index 0, which a thing has when it
            // has no styles, is built in any case.
            if (index == 0 || AssetStore.Current.HasSkeleton(look) || AssetStore.Current.HasSprite(look))
            {
                AddLook(new($"{index}", skins), area, thing, index);
            }
        }

        var collider = new SceneObject("Collider", made);
        // One thing may have several outlines, and each becomes a collider of its own on the same
        // object.
        foreach (var outline in ThingShapes.Outlines(area, thing))
        {
            collider.AddComponent(new PolygonCollider { Corners = outline, TakesPointer = true });
        }

        var added = ThingKinds.Add(made, thing);
        added.Middle = ThingShapes.Middle(area, thing);
        added.IsWall = thing.Walls.Count > 0;
    }

    /// <summary>
    /// A skeleton wins over a sprite of the same name. Ribbons go only on styles, so never on a
    /// building stage or index 0.
    /// </summary>
    private static void AddLook(SceneObject root, AreaPlan area, PlanThing thing, int index)
    {
        var look = HomePlan.LookOf(area, thing, index);
        Renderer drawn = AssetStore.Current.HasSkeleton(look)
            ? new SkeletonRenderer { Skeleton = look, FirstAnimation = StillOf(look) }
            : new SpriteRenderer(AssetStore.Current.Sprite(look));
        drawn.SortingLayer = LayerOf(thing);
        root.AddComponent(drawn);
        if (thing.HasLooksOfItsOwn && thing.Wears.Length > 0) root.AddComponent(new DressesLike { Wears = thing.Wears });
        if (index > 0 && thing.HasLooksOfItsOwn) WishingTreeParts.AddRibbons(root, thing, index);
    }

    /// <summary>
    /// Not all skeletons have a "still" animation, so the name stays empty for those without it.
    /// </summary>
    private static string StillOf(string skeleton) =>
        AssetStore.Current.Skeleton(skeleton).Animations.ContainsKey("still") ? "still" : "";

    private static string LayerOf(PlanThing thing) => thing.Floor != null ? FloorLayer : "Default";
}
