namespace orvel.game;

/// <summary>The title and the loading screens.</summary>
public sealed class StartupTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register("Window_MainMenu", BuildTitle);
        templates.Register("Window_Loading", BuildLoading);
        templates.Register(LoadingTips.TemplatePath, BuildCurtain);
    }

    private static void BuildTitle(SceneObject root)
    {
        root.AddComponent<Canvas>();
        var window = root.AddComponent<Window_MainMenu>();
        root.AddImage("IMG_Bg", AssetStore.Current.Sprite("scenes/title"));
        root.AddHeadline("Title", "Kestrand", 0, 330, 1200, 300, 260);
        window.Btn_Play = root.AddTextButton("Btn_Play", ButtonLook.Green, "Play", 0, -380, 460, 150);
        window.PB_PreLoad = AddBar(root, "PB_PreLoad", 0, -400, 620);
    }

    private static void BuildLoading(SceneObject root)
    {
        root.AddComponent<Canvas>();
        root.AddImage("IMG_Bg", AssetStore.Current.Sprite("scenes/garden"));
        root.AddComponent<Window_Loading>().PB_LoadingProgress = AddBar(root, "PB_LoadingProgress", 0, -300, 760);
    }

    private static void BuildCurtain(SceneObject root)
    {
        root.AddComponent(new Canvas { IsOverScreen = true, SortingLayer = "UILoading" });
        var blocker = root.AddImage("Blocker", null);
        blocker.Tint = Color.White.WithAlpha(0);
        blocker.Rect.Stretch();
        var holder = root.AddBox("Holder");
        var bar = AddBar(root, "ProgressBar", 0, -340, 760);
        root.AddComponent(new LoadingTips { Holder = holder, ProgressBar = bar });
    }

    private static ProgressBar AddBar(SceneObject parent, string name, float x, float y, float width)
    {
        var fill = parent.AddProgressBar(name, x, y, width);
        return (ProgressBar)parent.Children[^1].AddComponent(new ProgressBar { fill = fill, progressSpeed = 2 });
    }
}
