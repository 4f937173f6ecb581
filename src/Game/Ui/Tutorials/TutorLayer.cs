namespace orvel.game;

/// <summary>
/// An open step: it darkens what does not matter, lifts out what does, says why, and waits for the player. While it shows a
/// swap, only that swap can be made.
/// </summary>
public sealed class TutorLayer : Component
{
    private const float Unreadable = 0.5f;

    private readonly Dictionary<SceneObject, (SceneObject Parent, int Place, Vector3 Position)> _lifted = [];
    private double _readyTime = double.PositiveInfinity;

    public required TutorPanel Panel { get; init; }

    public TutorStep step { get; private set; } = null!;

    /// <summary>The cells that stay bright.</summary>
    public HashSet<GridPosition> highlightPoses { get; } = [];

    private static LevelController? Play => LevelController.Current;

    private bool WaitsForTap => step.tutoType is not (TutorStep.SWAP_TYPE or TutorStep.USE_PROP or TutorStep.PRESS_TYPE);

    public void Init(TutorObj screen, TutorStep shown, float delay)
    {
        step = shown;
        Panel.OverBox.SetActive(step.tutoType is not (TutorStep.SWAP_TYPE or TutorStep.USE_PROP));
        EventTriggerListener.Get(Panel.OverBox).onClick = _ => OnOverBoxClick();
        if (Play is { } play)
        {
            play.IsShowTutor = step.tutoType != TutorStep.USE_PROP;
            play.MustUsePropWhenShowTutor = step.tutoType == TutorStep.USE_PROP;
            play.CanUsePropWhenShowTutor = step.tutoType is TutorStep.USE_PROP or TutorStep.PRESS_TYPE;
            play.TutorReferenceCount++;
        }

        StartRoutine(Show(screen, delay));
    }

    /// <summary>Leaves everything as it was.</summary>
    public void Close()
    {
        foreach (var (thing, home) in _lifted)
        {
            if (!thing.Exists()) continue;
            thing.SetParent(home.Parent);
            thing.SiblingIndex = home.Place;
            thing.LocalPosition = home.Position;
        }

        if (Play is { } play)
        {
            play.IsShowTutor = play.MustUsePropWhenShowTutor = false;
            play.CanUsePropWhenShowTutor = true;
            play.TutorReferenceCount--;
            play.board?.gridMaskForUseProp.Hide();
        }

        Object.Destroy();
    }

    private IEnumerator<Wait?> Show(TutorObj screen, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        if (step.tutoType == TutorStep.SWAP_TYPE) ShowSwap();
        foreach (var name in step.gameObjNames)
        {
            if (screen.tutorDict.GetValueOrDefault(name) is { } thing && thing.Exists()) Lift(thing);
        }

        HighLightCells(step.hightCells);
        if (step is { tutoType: TutorStep.USE_PROP, hightCells: [var aim, ..] }) Panel.StartHandTap(PlaceOf(aim));
        Panel.Say(step.desc, step.introPos, Focus(), WaitsForTap);
        _readyTime = World.Clock.Now + Unreadable;
    }

    /// <summary>The swap that a step is about; none where the board does not allow it now, so that no step asks for the impossible.</summary>
    public static SwapablePair? FindSwap(TutorStep step)
    {
        if (Play is not { level.currentGrid: { } grid }) return null;
        if (step.ctrlCells is [var first, var second])
        {
            return (grid.GetActiveCellAt(first.row, first.col), grid.GetActiveCellAt(second.row, second.col)) is ({ } from, { } to)
                ? Engine.Instance.TrySwapping(from, to)
                : null;
        }

        // A piece that was just made may have fallen since. Lessons are held in the middle of the board, so it is the nearest.
        var middle = new Vector2(grid.colSpan - 1, grid.rowSpan - 1) / 2;
        var special = grid.GetSortedBombs().MinBy(cell => Vector2.Distance(new(cell.col, cell.row), middle));
        return special == null ? null : ((Vector2[])[-Vector2.UnitY, Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY])
            .Select(side => grid.GetActiveCellByDirection(special.row, special.col, side))
            .Select(beside => beside is { element.isJelly: true } ? Engine.Instance.TrySwapping(special, beside) : null)
            .FirstOrDefault(swap => swap != null);
    }

    private void ShowSwap()
    {
        if (Play is not { } play || FindSwap(step) is not { } swap) return;
        TutorManager.Instance.CtrlList.AddRange([swap.activeCell, swap.passiveCell]);
        HighLightCells(swap.matches.SelectMany(match => match.matchCells).Concat(TutorManager.Instance.CtrlList).Select(cell => cell.pos));
        play.IsShowTutor = false;
        Panel.StartHandMove(PlaceOf(swap.activeCell.pos), PlaceOf(swap.passiveCell.pos));
    }

    private void HighLightCells(IEnumerable<GridPosition> cells)
    {
        highlightPoses.UnionWith(cells);
        if (highlightPoses.Count > 0) Play?.board?.gridMaskForUseProp.Show(highlightPoses);
    }

    private void Lift(SceneObject thing)
    {
        _lifted[thing] = (thing.Parent!, thing.SiblingIndex, thing.LocalPosition);

        // Pointed at while it still has the size that its own parent gives it.
        if (WaitsForTap) Panel.PointAt(thing);
        else Panel.StartHandTap(thing.LocalToWorld(new(thing.GetUiRect().Rect.Center, 0)));
        thing.SetParent(Panel.ActiveLayer);
    }

    /// <summary>The middle of what the step is about, in the world.</summary>
    private Vector3? Focus()
    {
        Vector3[] places = [.. _lifted.Keys.Select(thing => thing.Position), .. highlightPoses.Select(PlaceOf)];
        return places.Length == 0 ? null : places.Aggregate(Vector3.Zero, (sum, place) => sum + place) / places.Length;
    }

    private static Vector3 PlaceOf(GridPosition cell) => Play!.currGridView!.Object.LocalToWorld(new(cell.col, cell.row, 0));

    /// <summary>A tap counts when there was time to see what is said.</summary>
    private void OnOverBoxClick()
    {
        if (WaitsForTap && World.Clock.Now >= _readyTime) TutorManager.Instance.TutoDone();
    }
}
