/*
 * Drives a board without a player's hand. On the first frame Begin is called, which opens a board
 * and starts either PlayOn, the endless loop, or a single Swap. Swap lets the engine judge the
 * move, shows it on the views, and only then has the engine carry it out. The views are moved here
 * by hand, so each animation is followed by a wait of SWAP_TIME and an exchange of places.
 */
namespace orvel.game;

/// <summary>Swaps pieces as a finger does, with all that is to be seen of it.</summary>
internal sealed class DemoPlayer : Component
{
    private const string Trail = "Effects/Particle/brick_change/brick_move";

    private SceneObject? _mark;

    /// <summary>Begins once the scene lives: boards can't be opened while it is put together.</summary>
    public required Action<DemoPlayer> Begin { get; init; }

    private static Engine engine => Engine.Instance;

    private static LevelBoard Board => LevelBoard.Current!;

    /// <summary>Makes one move after another for ever, each time the best, or the humblest.</summary>
    public IEnumerator<Wait?> PlayOn(float pause, bool humbly = false)
    {
        while (true)
        {
            yield return Wait.Seconds(pause);
            // Swap ends as soon as the move is handed to the engine, so the round that follows has
            // to be waited for here.
            yield return Wait.Until(() => !engine.isRoundRunning);
            if (engine.GetAllSwapablePairs(engine.grid.activeRange) is { } pairs)
            {
                var pair = pairs[humbly ? ^1 : 0];
                yield return StartRoutine(Swap(pair.activeCell, pair.passiveCell));
                continue;
            }

            var cells = engine.Shuffle();
            // With no pair to swap and no cells shuffled, there is nothing left to play, and the
            // loop ends.
            if (cells.Count == 0) yield break;
            new ShuffleCmd(cells).Start();
            yield return Wait.Seconds(3.5);
        }
    }

    /// <summary>Swaps two neighbours; one that is not allowed comes back.</summary>
    public IEnumerator<Wait?> Swap(CellModel active, CellModel passive)
    {
        ShowMark(active);
        yield return Wait.Seconds(0.25);
        _mark!.SetActive(false);

        // Null means that the swap is refused. The answer is kept until the pieces have visibly
        // changed places, and DoSwapping follows after that.
        var pair = engine.TrySwapping(active, passive);
        var way = new Vector2(passive.col - active.col, passive.row - active.row);
        var one = Board.currGridView.GetElement(active.element);
        var other = Board.currGridView.GetElement(passive.element);
        ShowSwap(one, other, way, Trail);
        yield return Wait.Seconds(GameConfig.SWAP_TIME);
        ExchangePlaces(one, other);
        if (pair != null)
        {
            engine.DoSwapping(pair);
            yield break;
        }

        // The other piece now lies in the active cell, so it goes in front and moves by the same
        // way. For a swap from column 4 to 5 that is (1, 0) both times.
        ShowSwap(other, one, way, Trail + "_0");
        yield return Wait.Seconds(GameConfig.SWAP_TIME);
        ExchangePlaces(one, other);
    }

    protected override void OnFirstFrame() => Begin(this);

    private static void ShowSwap(Element? front, Element? back, Vector2 way, string trail)
    {
        if (front == null || back == null) return;
        front.ShowMoveAnim(true, way);
        back.ShowMoveAnim(false, -way);
        front.Object.LocalPosition += new Vector3(0, 0, GridDisplayData.MOUSE_MOVE_Z_OFFSET);
        var middle = (front.Object.LocalPosition + back.Object.LocalPosition) / 2;
        // Z is cleared because the front piece has just been shifted in depth, which would carry
        // over into the middle. A vertical swap turns the trail by 90 degrees.
        Board.effects.ShowEffectAndDestroy(trail, middle with { Z = 0 }, duration: 0.5f, rotation: way.X == 0 ? 90 : 0);
    }

    private static void ExchangePlaces(Element? one, Element? other)
    {
        if (one == null || other == null) return;
        var a = one.Object.LocalPosition;
        var b = other.Object.LocalPosition;
        // Each piece takes the other's x and y but keeps its own depth.
        one.Object.LocalPosition = b with { Z = a.Z };
        other.Object.LocalPosition = a with { Z = b.Z };
        Board.currGridView.ResetItemZOrder(one);
        one.ShowStillAnim();
        other.ShowStillAnim();
    }

    internal void ShowMark(CellModel cell)
    {
        // One mark is made at first use and then moved from cell to cell. Swap relies on this call
        // before it hides the mark.
        _mark ??= AssetUtility.CreateSelectAnim();
        _mark.SetParent(Board.currGridView.GetHolder(GridHolderType.Guides), false);
        _mark.LocalPosition = new(cell.col, cell.row, 0);
        _mark.SetActive(true);
    }
}
