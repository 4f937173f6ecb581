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

    private bool WaitsForTap => step.tutoType is not (TutorStep.SWAP_TYPE or TutorStep.USE_PROP);

    public void Init(TutorObj screen, TutorStep shown, float delay)
    {
        step = shown;
        Panel.OverBox.SetActive(WaitsForTap);
        EventTriggerListener.Get(Panel.OverBox).onClick = _ => OnOverBoxClick();
        if (Play is { } play)
        {
            play.IsShowTutor = step.tutoType != TutorStep.USE_PROP;
            play.MustUsePropWhenShowTutor = step.tutoType == TutorStep.USE_PROP;
            play.CanUsePropWhenShowTutor = step.tutoType == TutorStep.USE_PROP;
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
        Panel.Say(step.desc, step.introPos, Focus());
        _readyTime = World.Clock.Now + Unreadable;
    }

    /// <summary>The swap that a step is about; none where the board has no such swap now.</summary>
    public static (CellModel From, CellModel To, IEnumerable<CellModel> Matched)? FindSwap(TutorStep step)
    {
        if (Play is not { level.currentGrid: { } grid }) return null;
        if (step.ctrlCells is [var first, var second])
            return (grid.GetActiveCellAt(first.row, first.col)!, grid.GetActiveCellAt(second.row, second.col)!, []);
        var swap = Engine.Instance.GetAllSwapablePairs(grid.activeRange)?.Find(pair => IsOfKind(pair, step.SwapKind));
        return swap == null ? null : (swap.activeCell, swap.passiveCell, CellsOf(swap));
    }

    private static bool IsOfKind(SwapablePair pair, string kind) => kind switch
    {
        "combine" => pair.type > SwapType.Normal,
        "fire" => pair.type is SwapType.Striped_Normal or SwapType.Square_Normal or SwapType.Cross_Normal,
        _ => pair.type == SwapType.Normal && pair.matches.TrueForAll(match => (kind, KindOf(match.complex)) is
            ("plain", BombType.None) or ("line", BombType.Horizontal or BombType.Vertical) or ("square", BombType.Square)),
    };

    private static BombType KindOf(ElementModel? made) => made is { isBomb: true } ? (BombType)made.subType : BombType.None;

    private static IEnumerable<CellModel> CellsOf(SwapablePair pair) =>
        pair.matches.SelectMany(match => match.matchCells).Append(pair.activeCell).Append(pair.passiveCell);

    private void ShowSwap()
    {
        if (Play is not { } play || FindSwap(step) is not { } swap) return;
        TutorManager.Instance.CtrlList.AddRange([swap.From, swap.To]);
        HighLightCells(swap.Matched.Append(swap.From).Append(swap.To).Select(cell => cell.pos));
        play.IsShowTutor = false;
        play.CanUsePropWhenShowTutor = true;
        Panel.StartHandMove(PlaceOf(swap.From.pos), PlaceOf(swap.To.pos));
    }

    private void HighLightCells(IEnumerable<GridPosition> cells)
    {
        highlightPoses.UnionWith(cells);
        if (highlightPoses.Count > 0) Play?.board?.gridMaskForUseProp.Show(highlightPoses);
    }

    private void Lift(SceneObject thing)
    {
        _lifted[thing] = (thing.Parent!, thing.SiblingIndex, thing.LocalPosition);
        thing.SetParent(Panel.ActiveLayer);
        Panel.PointAt(thing);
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
        if (World.Clock.Now >= _readyTime) TutorManager.Instance.TutoDone();
    }
}
