/*
 * Registers builders for the first loading screen, the loading overlay with its tips, and the
 * curtain. Each puts the parts together and gives them to the component that runs them. AddBar and
 * AddHint serve both loading screens, and the title uses AddBar too.
 */
namespace orvel.game;

/// <summary>The title and the loading screens.</summary>
public sealed class StartupTemplates : TemplateBook
{
    /// <summary>
    /// Each name is both the object's name and the picture's name under pieces/. BuildLoading takes
    /// index 3 as the middle, so seven names run from -450 to 450; another count would put the row
    /// off centre.
    /// </summary>
    private static readonly string[] Sweets = ["red", "yellow", "green", "blue", "purple", "pink", "brown"];

    public override void Register(TemplateSet templates)
    {
        templates.Register("Window_Loading", BuildLoading);
        templates.Register(LoadingTips.TemplatePath, BuildTips);
        templates.Register(nameof(LoadingAnimType.LoadingAnim), BuildCurtain);
    }

    private static void BuildLoading(SceneObject root)
    {
        root.AddComponent<Canvas>();
        var sky = root.AddImage("IMG_Bg", AssetStore.Current.Sprite("title/sky")).Object;
        // Backdrop scales this object to cover the window, and the clouds, being its children, are
        // scaled with it.
        sky.AddComponent<Backdrop>();
        AddCloud(sky, -700, 380, 1.2f);
        AddCloud(sky, 620, 460, 0.9f);
        AddCloud(sky, 900, -250, 1.5f);
        AddCloud(sky, -520, -420, 1.1f);
        var row = root.AddBox("Sweets", 0, 40);
        for (var i = 0; i < Sweets.Length; i++) row.AddImage(Sweets[i], AssetStore.Current.Sprite("pieces/" + Sweets[i]), (i - 3) * 150, 0);
        row.AddComponent<HoppingRow>();
        root.AddComponent<Window_Loading>().PB_LoadingProgress = AddBar(root, "PB_LoadingProgress", 0, -170, 860);
        AddHint(root, -250);
    }

    private static void BuildTips(SceneObject root)
    {
        root.AddComponent(new Canvas { IsOverScreen = true, SortingLayer = "UILoading" });
        var blocker = root.AddImage("Blocker", null);
        // Fully transparent and stretched over the whole root, the blocker takes up the screen
        // without being seen.
        blocker.Tint = Color.White.WithAlpha(0);
        blocker.Rect.Stretch();
        var holder = root.AddBox("Holder");
        holder.GetUiRect().Stretch();
        var bar = AddBar(root, "ProgressBar", 0, -300, 760);
        // The hint hangs on the bar, not on the root, so -70 is counted from the bar and the hint
        // moves, shows and hides with it.
        AddHint(bar.Object, -70);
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
        // Both halves use the same skeleton, so the right one is mirrored.
        curtain.Right.FlipX = true;
        curtain.Mid.Object.GetUiRect().AnchorAt(0.5f, 1).Place(0, 0, 0, 0);
        curtain.MidPic.Object.LocalPosition = new(0, 60, 0);
        root.AddComponent(curtain);
    }

    private static void AddCloud(SceneObject sky, float x, float y, float size) =>
        sky.AddImage("Cloud", AssetStore.Current.Sprite("title/cloud"), x, y).Object.LocalScale = new(size, size, 1);

    private static void AddHint(SceneObject parent, float y)
    {
        var text = parent.AddCaption("Hint", "", 0, y, 1100, 60, 42, "#7a3a22");
        // Made before the tips component, which needs a reference to it. Both work on the same
        // label.
        var dots = (TextAddStringCycleEffect)text.Object.AddComponent(new TextAddStringCycleEffect { text = text });
        text.Object.AddComponent(new RandomLoadingTips { Text = text, CycleEffect = dots });
    }

    private static SkeletonRenderer AddSkeleton(SceneObject parent, string name, string skeleton) =>
        (SkeletonRenderer)parent.AddBox(name).AddComponent(new SkeletonRenderer { Skeleton = skeleton });

    internal static ProgressBar AddBar(SceneObject parent, string name, float x, float y, float width)
    {
        var fill = parent.AddProgressBar(name, x, y, width);
        // AddProgressBar returns the fill, not the bar's object. That object is fetched as the
        // parent's last child, so nothing may be added to the parent between these two lines.
        return (ProgressBar)parent.Children[^1].AddComponent(new ProgressBar { fill = fill, progressSpeed = 2 });
    }
}
