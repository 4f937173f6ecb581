namespace orvel.game;

/// <summary>What the templates of all events are put together from.</summary>
public static class EventParts
{
    /// <summary>Makes a drawing known under a path such as "…/LevelIcon.png".</summary>
    public static void RegisterPicture(this TemplateSet templates, string path, string sprite) => templates.Register(
        path.Replace(".png", ""), root => root.AddComponent(new SpriteRenderer { Sprite = AssetStore.Current.Sprite(sprite) }));

    public static Sprite? LoadPicture(string path) => AssetUtility.LoadAsset(path)?.GetComponent<SpriteRenderer>()?.Sprite;

    /// <summary>Sends a thing along a single flight, which ends silently if the thing goes.</summary>
    public static CurveTemplate? RunCurve(
        this SceneObject target, string curve, float seconds, Vector2 way = default, Action? arrived = null)
    {
        if (AssetUtility.CreateCurveTemplate(curve) is not { } flight) return null;
        flight.target = target;
        flight.endCallBack = arrived;
        flight.info.duration = seconds;
        flight.info.distanceX = way.X;
        flight.info.distanceY = way.Y;
        flight.isExecute = true;
        return flight;
    }

    /// <summary>A skeleton in a box or on a button.</summary>
    public static SkeletonRenderer AddFigure(
        this SceneObject parent, string name, string skeleton, string animation, float x, float y, float size, bool loops = true)
    {
        var holder = parent.AddBox(name, x, y);
        holder.LocalScale = new(size, size, 1);
        return holder.AddComponent(new SkeletonRenderer { Skeleton = skeleton, FirstAnimation = animation, FirstLoops = loops });
    }

    /// <summary>The round ground of a side button, 140 wide. What is added to the root afterwards lies on it.</summary>
    public static Button AddSideButton(this SceneObject root, string ground = "button_round_blue")
    {
        root.GetUiRect().Place(0, 0, 140, 140);
        var button = root.AddButton("Button", HouseStyle.Art(ground), 0, 6, 128, 128);
        button.Object.AddComponent<HighLightButton>();
        return button;
    }

    /// <summary>
    /// A caption on a dark field over the lower rim of a side button. The label is a direct child of the parent.
    /// </summary>
    public static Label AddSideCaption(this SceneObject parent, string name)
    {
        var field = parent.AddImage(name + "Field", HouseStyle.Art("counter"), 0, -52, 136, 40);
        field.PixelScale = 40 / 74f;
        field.CatchesPointer = false;
        var label = parent.AddCaption(name, "", 0, -51, 116, 34, 27);
        label.CatchesPointer = false;
        return label;
    }

    /// <summary>A stopwatch and the time that an event has left, for its box.</summary>
    public static Label AddTimer(this SceneObject parent, ActivityType type, float x, float y)
    {
        var field = parent.AddImage("Timer", HouseStyle.Art("counter"), x, y, 290, 74).Object;
        field.AddImage("Icon", AssetStore.Current.Sprite("events/stopwatch"), -126, 6, 100, 100);
        return field.AddCaption("Time", "", 26, 2, 190, 58, 42).CountsDown(type);
    }

    public static Label CountsDown(this Label label, ActivityType type)
    {
        label.Object.AddComponent(new ActivityTimeLabel { type = type });
        return label;
    }

    public static void BuildHeartBox<T>(SceneObject root) where T : HeartBox, new()
    {
        root.GetUiRect().Stretch();
        root.AddComponent(new UIBoxOverlayInfo { alphaValue = 0.7f });
        var content = root.AddFit(name: "Content");
        var holder = content.AddBox("Holder", 0, 110);
        var trail = holder.AddBox("Heart").AddBox("trail");
        trail.AddComponent(new ParticleSystem { Effect = "rewards/star_trail" });
        var go = content.AddTextButton("continueWord", ButtonLook.Green, "", 0, -350, 440, 130).Says("level.continue");
        var box = root.AddComponent(new T
        {
            mainContent = content,
            userInfoParams = new(true, false, false, false, false),
            skeleton = trail.Parent!.AddComponent(new SkeletonRenderer { Skeleton = "events/heart" }),
            trail = trail,
            heartTime = content.AddAmount("heartTime", 0, -160, 700, 130, 112),
            continueText = go.Object,
        });
        go.Clicked += box.OnTap;
    }

    /// <summary>The events' rows of the side bar. They must be among its first five.</summary>
    public static void AddEventRows(this SceneObject bar)
    {
        foreach (var row in LiveEvent.All.GroupBy(each => each.IsSmall).OrderBy(row => row.Key))
            SideBarTemplate.AddRow(bar, row.Key ? "SmallEvents" : "Events",
                [.. row.Select(each => each.CreateSideButton()).OfType<MapButtonEntry>()]);
    }

    /// <summary>A place for each event's picture on the upper right corner of the Play buttons.</summary>
    public static void AddEventDecorations(this SceneObject panel, SceneObject playButton, SceneObject? bonusButton = null)
    {
        foreach (var decoration in LiveEvent.All.Select(each => each.CreateDecoration()).OfType<ActivityMapPlayBtnDeco>())
        {
            var name = decoration.GetType().Name;
            decoration.normalBtnDeco = Icon(playButton, name);
            decoration.bonusBtnDeco = Icon(bonusButton, name);
            panel.AddComponent(decoration);
        }

        static Image? Icon(SceneObject? button, string name)
        {
            if (button?.AddImage(name, null) is not { } icon) return null;
            icon.Rect.AnchorAt(1, 1).Place(-34, -4, 124, 124);
            icon.KeepsAspect = true;
            icon.Object.SetActive(false);
            return icon;
        }
    }
}
