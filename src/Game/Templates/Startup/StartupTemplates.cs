namespace orvel.game;

/// <summary>The title and the loading screens.</summary>
public sealed class StartupTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register("Window_Loading", BuildLoading);
        templates.Register(LoadingTips.TemplatePath, BuildTips);
        templates.Register(nameof(LoadingAnimType.LoadingAnim), BuildCurtain);
    }

    private static void BuildLoading(SceneObject root)
    {
        root.AddComponent<Canvas>();
        root.AddImage("IMG_Bg", AssetStore.Current.Sprite("scenes/garden")).Object.AddComponent<Backdrop>();
        root.AddComponent<Window_Loading>().PB_LoadingProgress = AddBar(root, "PB_LoadingProgress", 0, -300, 760);
    }

    private static void BuildTips(SceneObject root)
    {
        root.AddComponent(new Canvas { IsOverScreen = true, SortingLayer = "UILoading" });
        var blocker = root.AddImage("Blocker", null);
        blocker.Tint = Color.White.WithAlpha(0);
        blocker.Rect.Stretch();
        var holder = root.AddBox("Holder");
        holder.GetUiRect().Stretch();
        var bar = AddBar(root, "ProgressBar", 0, -340, 760);
        root.AddComponent(new LoadingTips { Holder = holder, ProgressBar = bar });
    }

    private static void BuildCurtain(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var curtain = new LoadingScreenAnim
        {
            Left = AddSkeleton(root, "Left", "startup/curtain"),
            Right = AddSkeleton(root, "Right", "startup/curtain"),
            Mid = AddSkeleton(root, "Mid", "startup/pelmet"),
            MidPic = AddSkeleton(root, "MidPic", "startup/emblem"),
        };
        curtain.Right.FlipX = true;
        curtain.Mid.Object.GetUiRect().AnchorAt(0.5f, 1).Place(0, 0, 0, 0);
        curtain.MidPic.Object.LocalPosition = new(0, 60, 0);
        root.AddComponent(curtain);
    }

    private static SkeletonRenderer AddSkeleton(SceneObject parent, string name, string skeleton) =>
        (SkeletonRenderer)parent.AddBox(name).AddComponent(new SkeletonRenderer { Skeleton = skeleton });

    internal static ProgressBar AddBar(SceneObject parent, string name, float x, float y, float width)
    {
        var fill = parent.AddProgressBar(name, x, y, width);
        return (ProgressBar)parent.Children[^1].AddComponent(new ProgressBar { fill = fill, progressSpeed = 2 });
    }
}
