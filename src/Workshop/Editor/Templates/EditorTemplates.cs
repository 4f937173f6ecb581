/*
 * Registers the templates from which the editor's windows and two smaller views are created.
 * Window ties a type's name to a frame and enters that name in the window register; PopUp does the
 * same with a shaded, titled panel of a given size. The level editor's window is also entered as
 * the scene layer of its own scene. Register just hands over functions, which build on the root
 * they are given.
 */
namespace orvel.game;

/// <summary>
/// The frames of the editor's windows. Each fills its own when it opens, as what it shows depends on level and language.
/// </summary>
public sealed class EditorTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        Window<Editor_Window_LevelEditor>(templates, static root => root.AddComponent<Canvas>());
        Window<Editor_PopUp_TutorEditor>(templates, static root => root.AddComponent<Canvas>());
        PopUp<Editor_PopUp_MessageBox>(templates, 860, 420);
        PopUp<Editor_PopUp_InputString>(templates, 860, 360);
        PopUp<Editor_PopUp_EditorGrid>(templates, 760, 470);
        PopUp<Editor_PopUp_SelectSpineGraphicItem>(templates, 1160, 820);
        PopUp<Editor_PopUp_LevelTarget>(templates, 960, 640);
        // Leaves 30 on either side of the weight list, which is 1660 wide.
        PopUp<Editor_ItemGeneratorManagerConfig>(templates, 1720, 960);
        // Where no entry comes back for the scene, the window is not added to a layer.
        templates.Extend(UI_SceneRegisterData.TemplatePath, static root => root.GetComponent<UI_SceneRegisterData>()!
            .AddNewSceneRegisterAtomData(nameof(SceneType.LevelEditorScene))?.sceneLayerDic_
            .Add(WindowLayer.Scene, [nameof(Editor_Window_LevelEditor)]));

        templates.Register(RuleNumber.TemplatePath, static root =>
        {
            var badge = root.AddBox("Badge");
            // Brings interface units down to the size of the board: the ground of 36 by 34 covers
            // 0.36 by 0.34.
            badge.LocalScale = new(0.01f, 0.01f, 1);
            badge.AddComponent(new Canvas { IsInWorld = true, SortingLayer = "Default" });
            var ground = badge.AddImage("Ground", EditorParts.Art("plate"), 0, 0, 36, 34);
            ground.CatchesPointer = false;
            root.AddComponent(new RuleNumber { ground = ground, text = badge.AddWords("Text", "", 0, 1, 33, 25) });
        });
        templates.Register(PropertyLayersView.TemplatePath, static root =>
        {
            root.GetUiRect().Place(0, 0, 420, 80);
            root.AddPlate("Ground", 0, 0, 1, 1, EditorParts.Slate).GetUiRect().Stretch();
            var items = root.AddBox("items", 0, 0, 380, 40);
            items.AddComponent(new GridLayout { Columns = 1, CellSize = new(380, 40) });
            var row = items.AddBox("ALL");
            row.AddWords("TextName", "", -90, 0, 200, 22, Alignment.MiddleLeft);
            // Choices are 56 high by default, too much for a row of 40, so both are cut to 36. No
            // handler is given here.
            row.AddChoice("ToggleEye", "Show", 60, 0, 80, true, null).Object.GetUiRect().Height = 36;
            row.AddChoice("ToggleLock", "Lock", 148, 0, 80, false, null).Object.GetUiRect().Height = 36;
            root.AddComponent(new PropertyLayersView { items = items });
        });
    }

    /// <summary>
    /// The names Panel_Main and TB_Title are the same for every pop-up, and the title stays empty
    /// until the window sets it.
    /// </summary>
    private static void PopUp<T>(TemplateSet templates, float width, float height) where T : EditorPopUp, new() =>
        Window<T>(templates, root =>
    {
        root.AddShade();
        var panel = root.AddFit(width + 60).AddPlate("Panel_Main", 0, 0, width, height, EditorParts.Slate);
        panel.Moves("Fade in", "Fade out and close");
        var rim = panel.AddImage("Rim", EditorParts.Art("ring"), 0, 0, width, height);
        rim.Tint = EditorParts.Raised;
        rim.CatchesPointer = false;
        panel.AddWords("TB_Title", "", 0, (height / 2) - 48, width - 80, 36).Color = EditorParts.Gold;
    });

    private static void Window<T>(TemplateSet templates, Action<SceneObject> frame) where T : UI_WindowBase, new()
    {
        // The type's name serves as template name and register entry, so renaming a window class
        // changes both.
        var name = typeof(T).Name;
        templates.Register(name, root =>
        {
            frame(root);
            // Added last, so that the window finds its frame complete.
            root.AddComponent<T>();
        });
        templates.Extend(
            UI_WindowRegisterData.TemplatePath, root =>
                root.GetComponent<UI_WindowRegisterData>()!.AddNewAtomData(name, name, name));
    }
}
