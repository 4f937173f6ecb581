/*
 * Builds a camera, a canvas, a start button and a hidden panel with two level lists and a menu.
 * The button launches the game; once that is done, the panel appears and the upper list is filled
 * from the configuration. The lower list is set up on its component's first frame.
 */
namespace orvel.game;

/// <summary>The developers' way into any level: the configured ones above, bare numbers below.</summary>
public sealed class LevelListScene : GameScene
{
    private const int Columns = 8;

    public override SceneType Type => SceneType.QX_LevelSelect;

    public override void Build()
    {
        new SceneObject("Main Camera").AddComponent(new Camera { IsMain = true, ClearColor = ToolParts.Night });
        var canvas = new SceneObject("UI").AddComponent<Canvas>().Object;
        var panel = canvas.AddPanel("Lists", 1420, 1020).Object;
        panel.AddText("WithBox", "With the start box", 0, 440, 800, 50, 36);
        panel.AddText("Direct", "Straight in", 0, -150, 800, 50, 36);
        var levels = panel.AddComponent(new LevelSelectControl { ListView_ = AddList(panel, "Levels", 150, 510) });
        panel.AddComponent(new LevelSelect { list = AddList(panel, "Numbers", -315, 254), MainCanvas_ = panel });
        var menu = new MenuDropDown { options = ["Go to", "Home", "Editor"] };
        menu.Chosen += static choice =>
        {
            // The menu does not raise its caption, place 0, so what is not Home here is Editor,
            // place 2.
            if (choice == 1) GameManager.Instance.GotoMapScene();
            else GameManager.Instance.GotoLevelEditorScene();
        };
        panel.AddBox("Menu", -567, 445, 154, 56).AddComponent(menu);
        // The launch routine shows the panel again through levels.Object, so LevelSelectControl
        // has to sit on this very object.
        panel.SetActive(false);
        var play = canvas.AddTextButton("buttonStart", ButtonLook.Green, "Start", 0, 0);
        play.Clicked +=
            canvas.AddComponent(new QX_ScriptObject { PlayButton_ = play.Object, levels = levels }).GoToSceneLevelSelect;
    }

    private static RecycledList AddList(SceneObject panel, string name, float y, float height)
    {
        // Eight entries of 154 with seven gaps of 8 make a width of 1288.
        var view = panel.AddToolScroll(name, 0, y, (Columns * 162) - 8, height);
        var entry = panel.AddToolButton(name + "Entry", "", 0, 0, 154).Object;
        entry.SetActive(false);
        return view.Content!.Object.AddComponent(
            new RecycledList { Entry = entry, EntrySize = new(154, 56), Spacing = new(8), Lanes = Columns });
    }
}
