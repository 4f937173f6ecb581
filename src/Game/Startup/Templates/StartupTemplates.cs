/*
 * Registers the builders for the loading window, the loading tips and the curtain. Each builder
 * receives an empty root, adds the parts, and stores them in the fields of the component that
 * works with them. The curtain and bar of the loading window come from LoadingParts, which the
 * title uses too.
 */
namespace orvel.game;

/// <summary>The loading window, and the curtain that outlives scenes.</summary>
public sealed class StartupTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register("Window_Loading", BuildLoading);
        templates.Register(LoadingTips.TemplatePath, BuildTips);
        templates.Register(nameof(LoadingAnimType.LoadingAnim), BuildCurtain);
        // Nothing is added to this root, but the path has to be known for the template to be
        // found.
        templates.Register(PathHolder.TemplatePath, static _ => { });
    }

    private static void BuildLoading(SceneObject root)
    {
        root.AddComponent(new Canvas { Design = LoadingParts.Design });
        var window = root.AddComponent<Window_Loading>();
        window.Spine_SceneChange = root.AddSceneChange();
        // The bar stands on order 1 of the curtain layer and the curtain on order 0, so the bar
        // stays visible in front of closed cloth.
        window.PB_LoadingProgress = root.AddLoadingBar("PB_LoadingProgress");
        window.PB_LoadingProgress.Object.AddComponent<LateComer>();
    }

    private static void BuildTips(SceneObject root)
    {
        root.AddComponent(
            new Canvas { Design = LoadingParts.Design, IsOverScreen = true, SortingLayer = UILoadingOverlay.Layer });
        root.AddBox("Blocker").AddComponent<UILoadingOverlay>();
        var holder = root.AddBox("Holder", 0, 0, SceneChangeCover.Size.X, SceneChangeCover.Size.Y);
        holder.AddComponent<Backdrop>();
        root.AddComponent(new LoadingTips { Holder = holder, ProgressBar = root.AddLoadingBar("ProgressBar") });
    }

    private static void BuildCurtain(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var curtain = new LoadingScreenAnim
        {
            Left = AddSkeleton(root, "Left", "startup/curtain"),
            Right = AddSkeleton(root, "Right", "startup/curtain"),
            Mid = AddSkeleton(root, "Mid", "startup/pelmet"),
            MidPic = [AddSkeleton(root, "MidPic", "startup/emblem")],
        };
        // Both halves use the same skeleton, so the right one is mirrored to face the left.
        curtain.Right.FlipX = true;
        curtain.Mid.Object.GetUiRect().AnchorAt(0.5f, 1).Place(0, 0, 0, 0);
        curtain.MidPic[0].Object.LocalPosition = new(0, 60, 0);
        root.AddComponent(curtain);
    }

    private static SkeletonRenderer AddSkeleton(SceneObject parent, string name, string skeleton) =>
        parent.AddBox(name).AddComponent(new SkeletonRenderer { Skeleton = skeleton });
}
