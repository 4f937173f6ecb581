namespace orvel.game;

/// <summary>What windows show between two scenes.</summary>
public static class LoadingParts
{
    /// <summary>The colour of the curtain, for the moments in which no window is there.</summary>
    public static readonly Color Cloth = Color.Hex("#a83a58");

    /// <summary>
    /// What must be seen of the title and the loading screens: so little width that they stay large in a tall window.
    /// </summary>
    public static readonly Vector2 Design = new(1200, 1080);

    /// <summary>The curtain of a window, over everything else: closed, or put away until the window leaves.</summary>
    public static SceneChangeCover AddSceneChange(this SceneObject window, bool covered = true)
    {
        var thing = window.AddBox("Spine_SceneChange", 0, 0, SceneChangeCover.Size.X, SceneChangeCover.Size.Y).OverLoading(0);
        var cover =
            new SceneChangeCover { Skeleton = "startup/sceneChange", FirstAnimation = covered ? SceneChangeCover.Closed : "" };
        thing.AddComponent(cover);
        thing.AddBox("Blocker").AddComponent<UILoadingOverlay>();
        thing.SetActive(covered);
        return cover;
    }

    /// <summary>A progress bar on the curtain, with what the house is doing meanwhile.</summary>
    public static ProgressBar AddLoadingBar(this SceneObject window, string name)
    {
        var holder = window.AddBox(name).OverLoading(1);
        holder.GetUiRect().AnchorAt(0.5f, 0.22f).Place(0, 0, 100, 100);
        holder.AddImage("Plate", HouseStyle.Art("panel"), 0, -26, 900, 210);
        var hint = holder.AddText("Hint", "", 0, -54, 780, 60);
        var dots = hint.Object.AddComponent(new TextAddStringCycleEffect { text = hint });
        hint.Object.AddComponent(new RandomLoadingTips { Text = hint, CycleEffect = dots });
        var fill = holder.AddProgressBar("Bar", 0, 4, 760).GetComponent<Image>();
        return holder.AddComponent(new ProgressBar { FillImage = fill, progressSpeed = 3, invokeFinishImmedia = false });
    }

    /// <summary>Lifts a part of a window onto the layer of the curtains.</summary>
    public static SceneObject OverLoading(this SceneObject thing, int order)
    {
        thing.AddComponent(new Canvas { StandsAlone = true, SortingLayer = UILoadingOverlay.Layer, Order = order });
        return thing;
    }
}
