namespace orvel.game;

/// <summary>What the templates of the ducks and the eggs share.</summary>
public static class HuntParts
{
    public const int Set = 5;

    /// <summary>"3/5", with what has been found in green.</summary>
    public static string CountText(int count) => $"<color=#009933>{count}</color>/{Set}";

    /// <summary>
    /// A side button with a bar that leads to a heart. Its children are "ProgressText", "timeText" and "heart".
    /// </summary>
    public static ProgressBar BuildButton(SceneObject root, ActivityType type, string icon)
    {
        root.AddSideButton().Object.AddImage("Icon", AssetStore.Current.Sprite(icon), -8, 20, 92, 92).KeepsAspect = true;
        var bar = root.AddSlidingBar(-8, -22, 112, 26);
        root.AddSideCaption("timeText").CountsDown(type);
        var badge = root.AddImage("Badge", HouseStyle.Art("counter_light"), 42, 62, 64, 36);
        badge.PixelScale = 36 / 74f;
        badge.CatchesPointer = false;
        root.AddText("ProgressText", "", 42, 62, 52, 30, 25).CatchesPointer = false;
        root.AddFigure("heart", "events/hunt/heart", "", 52, -18, 0.36f);
        return bar;
    }

    public static MaskedProgressBar AddSlidingBar(this SceneObject parent, float x, float y, float width, float height)
    {
        var rim = height / 7;
        var back = parent.AddImage("Bar", HouseStyle.Art("bar_back"), x, y, width, height);
        var window = back.Object.AddBox("Window", 0, 0, width - (2 * rim), height - (2 * rim));
        window.AddComponent<Mask>();
        var fill = window.AddImage("Fill", HouseStyle.Art("bar_fill"), 0, 0, width - (2 * rim), height - (2 * rim));
        back.PixelScale = fill.PixelScale = height / 46;
        back.CatchesPointer = fill.CatchesPointer = false;
        return back.Object.AddComponent(new MaskedProgressBar { FillImage = fill, MaxValue = Set, progressSpeed = 2.5f });
    }

    /// <summary>What a set brings, beside the time left; below them the Play button. Returns the label of the prize.</summary>
    public static Label AddPrizeAndPlay(this SceneObject panel, ActivityType type, string icon, Action<Button> play)
    {
        var prize = panel.AddInset("Prize", -160, -196, 550, 116).Object;
        prize.AddAmount("Set", -216, 2, 70, 90, 72).Text = $"{Set}";
        prize.AddImage("Find", AssetStore.Current.Sprite(icon), -142, 2, 96, 96).KeepsAspect = true;
        prize.AddText("Is", "=", -64, 2, 60, 80, 64);
        prize.AddImage("Heart", HouseStyle.Art("icon_heart_unlimited"), 14, 0, 100, 100);
        panel.AddTimer(type, 296, -196);
        play(panel.AddTextButton("buttonPlay", ButtonLook.Green, "", 0, -342, 440, 130).Says("level.play"));
        return prize.AddText("Time", "", 162, 2, 190, 80, 48);
    }
}
