/*
 * Points at what a step speaks of: it lights cells, moves the hand, cuts ovals into the dark and
 * lifts objects above it. IAddTutoObject does this in order, with pauses between. Lift notes in
 * _origins where each object came from, and PutBack uses that to return it. After a change of
 * size, OnResized puts everything back, stops the routines and has PointAnew start IAddTutoObject
 * again once some frames have passed.
 */
namespace orvel.game;

/// <content>Bright cells, the hand, and what is lifted out of the dark.</content>
public sealed partial class TutorLayer
{
    /// <summary>
    /// Filled by Lift and emptied by PutBack; an object is in here for as long as it is away from
    /// home.
    /// </summary>
    private readonly Dictionary<SceneObject, (SceneObject Parent, int Place, Vector3 Position, Vector3 Scale)> _origins = [];

    /// <summary>The cells that stay bright.</summary>
    public HashSet<GridPosition> highlightPoses { get; } = [];

    /// <summary>The highest of the bright cells and lifted objects, in the world; the lowest float without any.</summary>
    public float MaxY { get; private set; } = float.MinValue;

    public float MinY { get; private set; } = float.MaxValue;

    private bool Lifts => step.tutoType is SHOW_TYPE or CLICKBOARD_TYPE or DISPLAY_TYPE;

    /// <summary>
    /// Zero or less gives null, which waits for the next frame only; a touchDelay of -1 therefore
    /// causes no long pause.
    /// </summary>
    private static Wait? Pause(float seconds) => seconds > 0 ? Wait.Seconds(seconds) : null;

    private IEnumerator<Wait?> IAddTutoObject(float delay)
    {
        yield return Pause(delay);
        if (step.tutoType == SWAP_TYPE && Play is { level.currentGrid: { } grid } play)
        {
            Manager.CtrlList.Clear();
            // Cells that the grid doesn't have come back as null and are dropped by OfType.
            Manager.CtrlList.AddRange(step.ctrlCells.Select(cell => grid.GetCellAt(cell.row, cell.col)).OfType<CellModel>());
            ShowHandMove(play);
            if (play.IsShowTutor)
            {
                play.IsShowTutor = false;
                play.CanUsePropWhenShowTutor = true;
            }
        }

        // DISPLAY_TYPE is the one type that both lights cells and lifts objects.
        if (step.tutoType is not (SHOW_TYPE or CLICKBOARD_TYPE)) HighLightCells();
        var names = Lifts ? step.gameObjNames : [];
        foreach (var name in names)
        {
            if (name is "target" or "moves")
                _curTutoBtn.Mask.CreateMaskEllipseHole(
                    _tutoObj.Find(name), name == "moves" ? TOTUR_UNMASKED_OBJECT.Moves : TOTUR_UNMASKED_OBJECT.Targets);
        }

        yield return Pause(_showDelay);
        for (var i = 0; i < names.Count; i++)
        {
            // A name that the screen doesn't know is passed over. The arrow goes to the first name
            // only, so it is not placed where that one is missing.
            if (_tutoObj.Find(names[i]) is { } thing) Lift(thing, i == 0);
        }

        _curTutoBtn.SetBottomPanelPos(step.introPos, step.introOffest);
        yield return Pause(step.touchDelay);
        _curTutoBtn.SetContinueVis(step.touchDelay > 0);
    }

    private void HighLightCells()
    {
        if (step.hightCells.Count == 0 || Play?.currGridView is not { } board) return;
        highlightPoses.UnionWith(step.hightCells);
        // The board's local units are cells, with the column as x: row 2, column 5 is the point
        // (5, 2).
        foreach (var cell in highlightPoses) UpdateMaxMinY(board.Object.LocalToWorld(new(cell.col, cell.row, 0)).Y);
        TutorMaskHelper.CreateMaskHoles(highlightPoses);
    }

    private void ShowHandMove(LevelController play)
    {
        _curTutoBtn.SetHandVis(step.ctrlCells.Count > 0);
        if (step.ctrlCells is not [var first, ..] || play.GetElementView(first.row, first.col) is not { } from) return;
        var to = step.ctrlCells is [_, var second] ? play.GetElementView(second.row, second.col) : null;
        // With a single cell, or no element at the second, the hand starts and ends on the same
        // spot.
        _curTutoBtn.StartHandMove(from.Object.Position, (to ?? from).Object.Position);
    }

    private void Lift(SceneObject thing, bool setArr)
    {
        // Settles before position and scale are noted, so that PutBack restores those of rest.
        thing.GetComponent<Control>()?.Settle();
        // An object already lifted is left alone; otherwise its place in ActiveLayer would be
        // taken for its home.
        if (thing.Parent is not { } parent
            || !_origins.TryAdd(thing, (parent, thing.SiblingIndex, thing.LocalPosition, thing.LocalScale)))
        {
            return;
        }

        UpdateMaxMinY(thing.Position.Y);
        thing.SetParent(_curTutoBtn.ActiveLayer);
        if (thing.Name == "daojupao1") thing.Find("Image")?.SetParent(parent);
        if (thing.Name == "bushucao") thing.SetActive(true);
        thing.LocalPosition = thing.LocalPosition with { Z = -1 };
        if (setArr)
        {
            // Uses the middle of the rectangle, as the object's origin may lie elsewhere; without
            // a rectangle it is the origin itself.
            var middle = thing.LocalToWorld(new(thing.UiRect?.Rect.Center ?? default, 0));
            _curTutoBtn.Arrow.Position = middle with { Z = _curTutoBtn.Arrow.Position.Z };
        }

        _curTutoBtn.SetArrowDir(step.arrowDir);
    }

    private void PutBack()
    {
        // Last lifted goes back first, because each index was noted with the earlier ones already
        // gone. Of A, B, C, lifting A and then B notes 0 for both; returning B and then A gives A,
        // B, C, the other way round B, A, C.
        foreach (var (thing, origin) in _origins.Reverse())
        {
            if (!thing.Exists()) continue;
            if (!origin.Parent.Exists())
            {
                // With its home gone it would otherwise stay behind in ActiveLayer.
                thing.Destroy();
                continue;
            }

            thing.GetComponent<Control>()?.Settle();
            thing.SetParent(origin.Parent);
            // Index, position and scale count within the parent, so they are set after SetParent.
            thing.SiblingIndex = origin.Place;
            thing.LocalPosition = origin.Position;
            thing.LocalScale = origin.Scale;
        }

        _origins.Clear();
    }

    private void UpdateMaxMinY(float y)
    {
        MaxY = Math.Max(MaxY, y);
        MinY = Math.Min(MinY, y);
    }

    /// <summary>The screen arranges itself anew with all its parts at home; then everything is pointed at again.</summary>
    private void OnResized()
    {
        PutBack();
        // Stops a pointing still under way, which could lift objects again while the screen
        // arranges itself.
        StopRoutines();
        MaxY = float.MinValue;
        MinY = float.MaxValue;
        StartRoutine(PointAnew());
    }

    /// <summary>Counts frames, for the first one in a new size may take longer than any pause.</summary>
    private IEnumerator<Wait?> PointAnew()
    {
        const int UntilArranged = 6;
        for (var frame = 0; frame < UntilArranged; frame++) yield return null;
        // highlightPoses is a set, so adding the same cells again changes nothing there, while
        // their heights are measured anew.
        StartRoutine(IAddTutoObject(0));
    }
}
