/*
 * Names views of the level editor, each by a level and the controls to press. Create wraps a name
 * in a Way, which hands both to EditorDemo; that opens the level and presses the controls in turn,
 * with 0.3 seconds before each.
 */
namespace orvel.game;

/// <summary>The menus and windows of the level editor.</summary>
public sealed class EditorShelf : DemoShelf
{
    /// <summary>
    /// Presses are parted by single spaces and their order counts; a name written twice, as in
    /// "editor/toys", is pressed twice.
    /// </summary>
    private static readonly Dictionary<string, (int Level, string Presses)> Ways = new()
    {
        ["editor/toys"] = (16, "CB_EditMode BTN_Preset2 BTN_Preset2"),
        ["editor/belts"] = (19, "CB_EditMode BTN_Preset8"),
        ["editor/train"] = (21, "CB_EditMode BTN_Preset9"),
        ["editor/erasers"] = (28, "CB_EraserMode"),
        ["editor/open"] = (1, "BTN_OpenLevel"),
        ["editor/save"] = (1, "BTN_SaveLevel"),
        ["editor/size"] = (1, "BTN_EditorGrid"),
        ["editor/goals"] = (2, "BTN_LevelTarget"),
        ["editor/goalPicker"] = (2, "BTN_LevelTarget BTN_Icon1"),
        ["editor/weights"] = (2, "BTN_GeneratorRules"),
        ["editor/piecePicker"] = (2, "BTN_GeneratorRules BTN_AddWeight"),
        ["editor/rules"] = (2, "BTN_GeneratorRules CB_ItemGenerators CB_RoundBased"),
        ["editor/tutorial"] = (1, "BTN_EditorTutor"),
        ["editor/tutorialCells"] = (1, "BTN_EditorTutor BTN_CtrlCells"),
    };

    public override IEnumerable<string> Names => Ways.Keys;

    public override Demo Create(string name) => new Way(name);

    private sealed class Way(string name) : EditorDemo
    {
        /// <summary>
        /// Looked up when read, so an unknown name throws here and not in Create.
        /// </summary>
        protected override int Level => Ways[name].Level;

        protected override string[] Presses => Ways[name].Presses.Split(' ');
    }
}
