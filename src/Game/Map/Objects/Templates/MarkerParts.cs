/*
 * Builds the scene objects for three kinds of mark: the indicator of a thing, the mail tip, and
 * the clock and ticks of a build. Each public method makes a root at the given place, hangs
 * pictures and a collider that takes the pointer on it, and hands the pieces to the component that
 * runs the mark. The private helpers add pictures, worded buttons and tick bubbles, and share one
 * base drawing order.
 */
namespace orvel.game;

/// <summary>The marks that float over the map.</summary>
internal static class MarkerParts
{
    /// <summary>
    /// Backgrounds are drawn at this order, and icons and words at one above it, so that they lie
    /// on top.
    /// </summary>
    private const int Order = HomeTemplates.InFront + 10;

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
        // The icon and the small notice hang under the bubble and are hidden with it. The two
        // notice views are its siblings, so either can be seen without it. The icon has no sprite
        // yet.
        root.AddComponent(new MapIndicatorObject
        {
            effect = effect,
            editorViewObj = view,
            noticeViewObj = AddPicture(content, "NoticeView", AssetUtility.CreateEditorViewIcon("found"), 0.6f, 0).Object,
            unlockNoticeViewObj =
                AddPicture(content, "UnlockNoticeView", AssetUtility.CreateEditorViewIcon("prize"), 0.6f, 0).Object,
            editorIconSpr = AddPicture(view, "icon", null, 0.08f, 1),
            editorNoticeSpr = AddPicture(view, "notice", AssetUtility.CreateEditorViewIcon("new"), 0.08f, 1),
            Body = ThingShapes.BodyOf(area, thing),
            IsFloor = thing.Floor != null,
        });
    }

    public static void AddMailTips(SceneObject parent, Vector3 place)
    {
        var root = new SceneObject(nameof(MapMailBoxTips), parent) { LocalPosition = place };
        var content = AddPicture(root, "Content", AssetUtility.CreateEditorViewIcon("mail"), 1.4f, 0).Object;
        content.AddComponent(new CircleCollider { Radius = 0.6f, TakesPointer = true });
        // Only the content is switched off. The component sits on the root, which stays active.
        content.SetActive(false);
        root.AddComponent(new MapMailBoxTips { _content = content });
    }

    public static void AddBuildingInfo(SceneObject parent, string task, Vector3 place)
    {
        var root = new SceneObject(task, parent) { LocalPosition = place };
        root.AddComponent(new BoxCollider { Offset = new(0, 0.55f), Size = new(2.2f, 2.2f), TakesPointer = true });
        var building = new SceneObject("building", root);
        var clock = AddPicture(building, "clock", AssetUtility.CreateEditorViewIcon("timer"), 0, 0).Object;
        var time = clock.AddCaption("Text", "", 0, 0, 140, 60, 44);
        time.Object.LocalPosition = new(0.3f, 0.02f, 0);
        // Brings the caption's box of 140 by 60 down to 1.4 by 0.6 in the clock's units.
        time.Object.LocalScale = new(0.01f, 0.01f, 1);
        time.Order = Order + 1;

        // A free build waits for a click even when its time is over. A stopped clock would not ask for one, so the builder calls.
        SceneObject? call = null;
        if (TaskConfig.Current.GetItem(task) is { buildFree: true })
        {
            // This word hangs on the clock and goes when the clock is hidden. The call is the
            // clock's sibling under the building, so it can be seen while the clock is not.
            AddWord(clock, "Free", "timeSpeedUp.FREE", 0.8f);
            call = new("call", building);
            AddTick(call, "tick", 0.8f);
            AddWord(call, "Done", "timeSpeedUp.done", 0);
        }

        // The finished tick hangs on the root, so hiding the building leaves it alone. The call is
        // null unless the task is found and builds free.
        root.AddComponent(new MapBuildingInfoObject
        {
            building = building, clock = clock, countDown = time, finished = AddTick(root, "finished", 0), call = call,
        });
    }

    /// <summary>
    /// The button measures 3.6 by 1.2, about 2 by 0.67 once scaled by 0.56. The caption takes both
    /// scales, so its width is 310 * 0.01 * 0.56, about 1.74, and stays within the button.
    /// </summary>
    private static void AddWord(SceneObject parent, string name, string text, float y)
    {
        var button = AddPicture(parent, name, HouseStyle.Art("button_green"), y, 0);
        button.Shape = SpriteShape.Sliced;
        button.Size = new(3.6f, 1.2f);
        button.Object.LocalScale = new(0.56f, 0.56f, 1);
        var word = button.Object.AddCaption("Text", "", 0, 0, 310, 90, 60).Says(text);
        word.Object.LocalPosition = new(0, 0.06f, 0);
        word.Object.LocalScale = new(0.01f, 0.01f, 1);
        word.Order = Order + 1;
    }

    /// <summary>
    /// Returns the bubble, not the tick, so that switching it on or off takes both.
    /// </summary>
    private static SceneObject AddTick(SceneObject parent, string name, float y)
    {
        var bubble = AddPicture(parent, name, AssetUtility.CreateEditorBubble(), y, 0).Object;
        AddPicture(bubble, "tick", AssetStore.Current.Sprite("level/tick"), 0.08f, 1).Size = new(0.62f, 0.56f);
        return bubble;
    }

    /// <summary>
    /// The height is relative to the parent, and the order is added to the shared base.
    /// </summary>
    private static SpriteRenderer AddPicture(SceneObject parent, string name, Sprite? sprite, float y, int order) =>
        new SceneObject(name, parent) { LocalPosition = new(0, y, 0) }
            .AddComponent(new SpriteRenderer(sprite) { Order = Order + order });
}
