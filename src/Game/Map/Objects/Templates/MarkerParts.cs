namespace orvel.game;

/// <summary>The marks that float over the map.</summary>
internal static class MarkerParts
{
    private const int Order = HomeTemplates.InFront + 10;

    private const float FurnitureZoom = 4.5f, FarthestZoom = 7;

    /// <summary>
    /// The panel of styles covers the lower part of the window, and the counters its top. So much is free between them.
    /// </summary>
    private const float FreeShare = 0.54f, FreeMiddle = 0.65f;

    private static readonly Vector3 BelowFurniture = new(0, -0.9f, 0);

    public static void AddIndicator(SceneObject parent, AreaPlan area, PlanThing thing)
    {
        var place = MarkLayout.Current.PlaceOf(thing);
        var root = new SceneObject(thing.Id, parent) { LocalPosition = place };
        var content = new SceneObject("Content", root);
        content.AddComponent(new CircleCollider { Offset = new(0, 0.55f), Radius = 0.6f, TakesPointer = true });
        var view = AddPicture(content, "EditorView", AssetUtility.CreateEditorBubble(), 0.55f, 0).Object;
        var effect = new UIElementEffect
        {
            effectView = content,
            activeChange = true,
            showAction = root.AddComponent(new UIElementEffectFadeInAction { delayTime = 0.4f }),
            hideAction = root.AddComponent<UIElementEffectFadeOutAction>(),
        };
        root.AddComponent(effect);
        root.AddComponent(new MapIndicatorObject
        {
            effect = effect,
            editorViewObj = view,
            noticeViewObj = AddPicture(content, "NoticeView", AssetUtility.CreateEditorViewIcon("found"), 0.6f, 0).Object,
            unlockNoticeViewObj =
                AddPicture(content, "UnlockNoticeView", AssetUtility.CreateEditorViewIcon("prize"), 0.6f, 0).Object,
            editorIconSpr = AddPicture(view, "icon", null, 0.08f, 1),
            editorNoticeSpr = AddPicture(view, "notice", AssetUtility.CreateEditorViewIcon("new"), 0.08f, 1),
            _cameraViewPoint = thing.Floor != null || thing.Walls.Count > 0
                ? ViewOfAll(area, thing)
                : new(place + BelowFurniture, FurnitureZoom),
        });
    }

    /// <summary>Floors and walls are larger than what the panel leaves free at the usual zoom.</summary>
    private static MapCameraViewPoint ViewOfAll(AreaPlan area, PlanThing thing)
    {
        var corners = ThingShapes.Outlines(area, thing).SelectMany(outline => outline).ToList();
        var low = corners.Aggregate(Vector2.Min);
        var high = corners.Aggregate(Vector2.Max);
        var zoom = Math.Clamp((high.Y - low.Y) / FreeShare / 2, FurnitureZoom, FarthestZoom);
        var middle = ((low + high) / 2) - new Vector2(0, (FreeMiddle - 0.5f) * 2 * zoom);
        return new(HomePlan.ToWorld(thing.Origin) + new Vector3(middle, 0), zoom);
    }

    public static void AddMailTips(SceneObject parent, Vector3 place)
    {
        var root = new SceneObject(nameof(MapMailBoxTips), parent) { LocalPosition = place };
        var content = AddPicture(root, "Content", AssetUtility.CreateEditorViewIcon("mail"), 1.4f, 0).Object;
        content.AddComponent(new CircleCollider { Radius = 0.6f, TakesPointer = true });
        content.SetActive(false);
        root.AddComponent(new MapMailBoxTips { _content = content });
    }

    public static void AddBuildingInfo(SceneObject parent, string task, Vector3 place)
    {
        var root = new SceneObject(task, parent) { LocalPosition = place };
        root.AddComponent(new BoxCollider { Size = new(2.2f, 1.2f), TakesPointer = true });
        var building = AddPicture(root, "building", AssetUtility.CreateEditorViewIcon("timer"), 0, 0).Object;
        var time = building.AddCaption("Text", "", 0, 0, 140, 60, 44);
        time.Object.LocalPosition = new(0.3f, 0.02f, 0);
        time.Object.LocalScale = new(0.01f, 0.01f, 1);
        time.Order = Order + 1;

        // A free build waits for a click even when its time is over. A stopped clock would not ask for one, so the builder calls.
        SceneObject? call = null;
        if (TaskConfig.Current.GetItem(task) is { buildFree: true })
        {
            var free = building.AddHeadline("Free", "", 0, 0, 260, 70, 52).Says("timeSpeedUp.FREE");
            free.Object.LocalPosition = new(0.1f, 0.7f, 0);
            free.Object.LocalScale = new(0.01f, 0.01f, 1);
            free.Order = Order + 1;
            call = AddTick(building, "call", 1.3f);
        }

        var finished = AddTick(root, "finished", 0);
        root.AddComponent(new MapBuildingInfoObject { building = building, countDown = time, finished = finished, call = call });
    }

    private static SceneObject AddTick(SceneObject parent, string name, float y)
    {
        var bubble = AddPicture(parent, name, AssetUtility.CreateEditorBubble(), y, 0).Object;
        AddPicture(bubble, "tick", AssetStore.Current.Sprite("level/tick"), 0.08f, 1).Size = new(0.62f, 0.56f);
        return bubble;
    }

    private static SpriteRenderer AddPicture(SceneObject parent, string name, Sprite? sprite, float y, int order) =>
        new SceneObject(name, parent) { LocalPosition = new(0, y, 0) }
            .AddComponent(new SpriteRenderer(sprite) { Order = Order + order });
}
