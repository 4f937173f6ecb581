namespace orvel.game;

/// <summary>The templates of maps, areas and their covers, made from the plan.</summary>
public sealed class HomeTemplates : TemplateBook
{
    /// <summary>What flies, and what stands before all plots.</summary>
    public const int InFront = 10000;

    private const string FloorLayer = "Background";

    /// <summary>How far up the screen a metre of the drawings' height leads.</summary>
    private const float Storey = 1.5f;

    private const float WallHeight = 2.4f * Storey;

    public override void Register(TemplateSet templates)
    {
        templates.Register(MapManager.CharactorsPath, static _ => { });
        foreach (var (map, root) in HomePlan.Current.Maps) templates.Register(BrumeEnvController.TemplateOf(map), thing => BuildMap(thing, root));
        foreach (var area in HomePlan.Current.Areas)
        {
            templates.Register(AreaItem.UnlockResourcePath(area.Id), root => BuildArea(root, area));
            templates.Register(AreaItem.LockResourcePath(area.Id), root => BuildCover(root, area));
        }
    }

    private static void BuildMap(SceneObject root, DataNode map)
    {
        var view = map["view"]!.Items.Select(side => side.Number).ToArray();
        var scenery = new SceneObject("Scenery", root);
        foreach (var (key, layer, order) in ((string, string, int)[])[("behind", FloorLayer, -1), ("before", "Default", InFront - 1)])
        {
            foreach (var thing in map[key]?.Items ?? [])
            {
                var name = thing.Items[0].Text;
                var look = name.Contains('/') ? $"{HomePlan.Folder}/{name}" : $"{HomePlan.Folder}/outside/{name}";
                new SceneObject(Path.GetFileName(name), scenery) { LocalPosition = Ground.At(thing.Items[1].Number, thing.Items[2].Number) }
                    .AddComponent(AssetStore.Current.HasSkeleton(look)
                        ? new SkeletonRenderer { Skeleton = look, FirstAnimation = "still", SortingLayer = layer, Order = order }
                        : new SpriteRenderer(AssetStore.Current.Sprite(look)) { SortingLayer = layer, Order = order });
            }
        }

        var places = new SceneObject("Places", root);
        foreach (var (name, place) in map["places"]?.Members ?? [])
            _ = new SceneObject(name, places) { LocalPosition = Ground.At(place.Items[0].Number, place.Items[1].Number) };

        var (closest, farthest) = map["zoom"]?.Items is [var near, var far] ? (near.Number, far.Number) : default;
        var viewSize = new MapCamera.ViewSize(view[0], view[2], view[1], view[3], MapCamera.Depth, closest, farthest);
        root.AddComponent(new MapManager
        {
            viewSize = viewSize,
            GroundColor = Color.Hex(map["ground"]!.Text),
            visitMapCameraViewPoint = new(new((view[0] + view[2]) / 2, (view[1] + view[3]) / 2, 0), MapCamera.cameraDefaultOrthographicSize),
        });
    }

    private static void BuildCover(SceneObject root, AreaPlan area)
    {
        root.LocalPosition = HomePlan.ToWorld(area.Plot.Center);
        var cover = AssetUtility.FindSprite($"{HomePlan.Folder}/covers/{area.Id}");
        root.AddComponent(new SpriteRenderer(cover) { Order = area.Order + AreaPlan.OrdersOfAPlot - 1 });
    }

    private static void BuildArea(SceneObject root, AreaPlan area)
    {
        var floors = area.Order;
        foreach (var thing in area.Things) BuildThing(root, area, thing, thing.Floor != null ? floors++ : thing.Order);

        var indicators = new SceneObject("Indicators", root);
        foreach (var thing in area.Things.Where(thing => thing.Prices.Count > 0))
            MarkerParts.AddIndicator(indicators, thing.Id, MarkPlace(area, thing));

        var markers = new SceneObject("Markers", root);
        foreach (var (task, place) in area.Root["markers"]?.Members ?? [])
            MarkerParts.AddBuildingInfo(markers, task, HomePlan.ToWorld(area.PlaceOf(place)) + new Vector3(0, 1, 0));

        foreach (var water in area.Root["water"]?.Items ?? []) WaterTrigger.Build(new("Water", root), area, water);
        var points = new SceneObject("Points", root);
        foreach (var (id, point) in area.Root["points"]?.Members ?? []) MapPoint.Build(new(id, points), area, point);
    }

    private static void BuildThing(SceneObject root, AreaPlan area, PlanThing thing, int order)
    {
        var origin = HomePlan.ToWorld(thing.Origin);
        var made = new SceneObject(thing.Id, root) { LocalPosition = origin };
        var layer = thing.Floor != null ? FloorLayer : "Default";
        made.AddComponent(new SortingGroup { SortingLayer = layer, Order = order });
        var skins = new SceneObject("Skins", made);
        foreach (var index in HomePlan.Current.IndexesOf(thing))
        {
            var look = HomePlan.LookOf(area, thing, index);
            if (AssetStore.Current.HasSkeleton(look))
                new SceneObject($"{index}", skins).AddComponent(new SkeletonRenderer { Skeleton = look, SortingLayer = layer });
            else if (AssetUtility.FindSprite(look) is { } sprite)
                new SceneObject($"{index}", skins).AddComponent(new SpriteRenderer(sprite) { SortingLayer = layer });
        }

        var collider = new SceneObject("Collider", made);
        foreach (var outline in Outlines(area, thing, new(origin.X, origin.Y)))
            collider.AddComponent(new PolygonCollider { Corners = outline, TakesPointer = true });

        made.AddComponent(thing.Node["kind"]?.Text == "switch" ? new MapSwitchObject() : new MapEnviromentObject());
        made.GetComponent<MapEnviromentObject>()!.Middle = MarkPlace(area, thing);
    }

    /// <summary>What of a thing can be clicked: its ground plan, drawn up to the top of its picture.</summary>
    private static IEnumerable<Vector2[]> Outlines(AreaPlan area, PlanThing thing, Vector2 origin)
    {
        var picture = PictureOf(area, thing);
        if (thing.Floor is { } floor) return [Prism(floor, 0, origin)];
        if (thing.Walls.Count > 0) return thing.IsRim ? [] : thing.Walls.Select(wall => Prism(wall, WallHeight, origin));
        if (thing.Footprint is { } foot) return [Prism(foot, Math.Max(0.1f, picture.Y + picture.Height - ((foot.Width + foot.Height) / 4)), origin)];
        Vector2 low = new(picture.X, picture.Y), high = low + picture.Size;
        return [[low, new(high.X, low.Y), high, new(low.X, high.Y)]];
    }

    private static Vector2[] Prism(Rect plan, float height, Vector2 origin)
    {
        Vector2 Seen(float x, float z, float up) => new Vector2(x - z, ((x + z) / 2) + up) - origin;
        float right = plan.X + plan.Width, far = plan.Y + plan.Height;
        return [Seen(plan.X, plan.Y, 0), Seen(right, plan.Y, 0), Seen(right, plan.Y, height), Seen(right, far, height), Seen(plan.X, far, height), Seen(plan.X, far, 0)];
    }

    /// <summary>The painted part of its last look, from its origin.</summary>
    private static Rect PictureOf(AreaPlan area, PlanThing thing) =>
        AssetUtility.FindSprite(HomePlan.LookOf(area, thing, HomePlan.Current.IndexesOf(thing).Last())) is { } sprite ? sprite.Inner(sprite.Bounds) : default;

    /// <summary>Where the eye finds a thing. The picture of walls has its middle in the air between them.</summary>
    private static Vector3 MarkPlace(AreaPlan area, PlanThing thing) => thing.Walls is [var wall, ..]
        ? HomePlan.ToWorld(wall.Center) + new Vector3(0, WallHeight * 0.8f, 0)
        : HomePlan.ToWorld(thing.Origin) + new Vector3(PictureOf(area, thing).Center, 0);
}
