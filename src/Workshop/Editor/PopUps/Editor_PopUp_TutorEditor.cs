/*
 * Edits the engine's list of tutorial steps directly: adding, deleting, moving and filling the
 * form change it at once. InitTutorData must run first, as it builds both side panels and sets the
 * fields that the rest uses. Changes of order go through Reordered, which chains the steps and
 * then rebuilds the list and the form. PickCells hides the panels while cells are chosen on the
 * board, and the back button stores them and returns to the form.
 */
using static orvel.game.LevelEditorEngine;

namespace OrvelCore;

/// <summary>
/// The tutorial steps of the level: their list on the left, the shown step on the right, the board between them.
/// </summary>
public sealed partial class Editor_PopUp_TutorEditor : UI_WindowBase
{
    private LevelEditorEngine _engine = null!;
    private SceneObject _cover = null!, _list = null!, _form = null!;
    private SidePanel _left = null!, _right = null!;
    private Button _back = null!, _close = null!;
    private int _shown;

    private List<TutorConfig> Steps => _engine.GetCurrentTutorConfigList();

    public void InitTutorData(LevelEditorEngine engine)
    {
        _engine = engine;
        // Clear but stretched over the window, it keeps the pointer from the board; SetPicking
        // takes it away while cells are picked.
        _cover = Object.AddPlate("Cover", 0, 0, 1, 1, Color.Clear);
        _cover.GetUiRect().Stretch();
        _left = SidePanel.Add(Object, "SV_Tutor", isLeft: true);
        _left.IsShown = true;
        var listPanel = _left.Object;
        listPanel.AddWords("TB_Title", "新手引导", 0, 435, 260, 32).Color = EditorParts.Gold;
        _list = listPanel.AddList("RT_AddTutorNode", 0, 125, 268, 540, 1, EditorParts.Line);
        listPanel.AddKey("BTN_AddTutorStep", "添加", -68, -190, 128, () =>
        {
            engine.Steps!.Add();
            Reordered(Steps.Count - 1);
        });
        listPanel.AddKey("BTN_DeleteTutorStep", "删除", 68, -190, 128, () =>
        {
            if (Steps.Count == 0) return;
            Steps.RemoveAt(_shown);
            Reordered(0);
        }, EditorParts.Red);
        listPanel.AddKey("BTN_MoveUpTutorStep", "上移", -68, -256, 128, () => Move(-1));
        listPanel.AddKey("BTN_MoveDownTutorStep", "下移", 68, -256, 128, () => Move(1));
        _close = listPanel.AddKey("BTN_Close", "关闭", 0, -432, 264, () =>
        {
            Raise(Editor_Window_LevelEditor.MenuEnter);
            Close(true);
        }, EditorParts.Green);
        _right = SidePanel.Add(Object, "P_Menu", isLeft: false);
        _form = _right.Object;
        _back = Object.AddKey("BTN_Back", "返回", 0, 0, 264, null, EditorParts.Green);
        _back.Object.GetUiRect().AnchorAt(0, 0).Place(162, 62, 264, EditorParts.Line);
        _back.Object.SetActive(false);
        RefreshTutorStepList(0);
    }

    /// <summary>
    /// While cells are picked the back button is the active one, so going back returns to the form
    /// instead of closing the window.
    /// </summary>
    public override bool GoBack() => Press(_back.Object.IsActive ? _back : _close);

    private void Move(int by)
    {
        // The first step can't move up, nor the last down. With no steps, 0 + 1 >= 0 stops it too.
        if (_shown + by < 0 || _shown + by >= Steps.Count) return;
        (Steps[_shown], Steps[_shown + by]) = (Steps[_shown + by], Steps[_shown]);
        Reordered(_shown + by);
    }

    private void Reordered(int show)
    {
        _engine.Steps!.Chain();
        RefreshTutorStepList(show);
    }

    private void RefreshTutorStepList(int show)
    {
        _list.RemoveAllChildren();
        foreach (var i in Enumerable.Range(0, Steps.Count))
            _list.AddOption($"CB_TutorIndex{i + 1}", $"{i + 1}", 0, 0, 250, i == show, () => RefreshTutorDataByIndex(i));
        RefreshTutorDataByIndex(show);
    }

    /// <summary>Gives the board to the mouse until the designer comes back.</summary>
    private void PickCells(List<Vector2>? cells, Action<List<Vector2>> store)
    {
        // Kept so that the back button can restore the engine's modes after the pick.
        var before = (_engine.Control, _engine.Edit);
        SetPicking(true);
        // X holds the row and Y the column, so (3, 5) is row 3, column 5. The cells chosen before
        // are masked first, so that the pick starts from them.
        _engine.AddMasked((cells ?? []).Select(cell => new GridPosition((int)cell.X, (int)cell.Y)));
        _engine.Control = ControlMode.eTutorMode;
        _engine.Edit = EditMode.eTutorMasked;
        Raise(Editor_Window_LevelEditor.UnenableModes);
        // The handler of the last pick would otherwise stay and store these cells in that pick's
        // field as well.
        _back.RemoveListeners();
        _back.Clicked += () =>
        {
            SetPicking(false);
            // The picked cells are read before RemoveMasked clears the mask.
            store(_engine.PickedCells.ConvertAll(cell => new Vector2(cell.row, cell.col)));
            _engine.RemoveMasked();
            (_engine.Control, _engine.Edit) = before;
            Raise(Editor_Window_LevelEditor.EnableModes);
            // Fills the form anew, so that the button shows the new count of cells.
            RefreshTutorDataByIndex(_shown);
        };
    }

    private void SetPicking(bool isPicking)
    {
        _cover.SetActive(!isPicking);
        _left.IsShown = _right.IsShown = !isPicking;
        _back.Object.SetActive(isPicking);
    }
}
