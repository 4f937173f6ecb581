/*
 * Plays a seeded random game on a TextBoard and throws at the first broken rule, so that a failure
 * can be replayed from its seed. Play is the way in: the constructor draws the board, the opening
 * settles, Move runs in a loop and Win plays the bonus phase, with Check after each stage. A move
 * is a booster, a tap on a bomb, a swap or a shuffle, and its description goes into the fault
 * text. Layout, walls and moves draw from one Chance, so the order of the draws is part of what a
 * seed means.
 */
namespace Game.Tests.Board;

/// <summary>Makes a random board of plain and special pieces from a seed and plays it by random legal moves.</summary>
internal sealed class RandomPlay : ILevelPlay, IDisposable
{
    private const string AllColors = "r b g y p n";

    private readonly ulong _seed;
    private readonly Chance _chance;
    private readonly TextBoard _board;
    private readonly int _colors;
    private readonly bool _hasGaps;
    private readonly bool _hasOthers;

    private RandomPlay(ulong seed)
    {
        _seed = seed;
        _chance = new Chance(seed);
        _hasOthers = _chance.Value < 0.5f;
        // Other things bring gaps with them. In that case the right side is skipped and takes no
        // draw, which shifts all later draws of the seed.
        _hasGaps = _hasOthers || _chance.Value < 0.5f;
        // The upper bound is excluded, so there are four to six colours. Four give the first 2 * 4
        // - 1 = 7 characters of AllColors, "r b g y".
        _colors = _chance.Int(4, 7);
        var rows = _chance.Int(5, 10);
        var drawing = new RandomDrawing(_chance, rows, _chance.Int(5, 10), _hasGaps, _hasOthers);
        // Arguments are evaluated from left to right, so the drawing takes its draws before the
        // shown rows do. A low window shows one to four rows less than the board but at least
        // four: of nine rows five to eight, of five rows four.
        _board = new TextBoard(
            drawing.Draw(), AllColors[..((2 * _colors) - 1)], seed, """{ "r": 999 }""", 5,
            shownRows: _chance.Value < 0.3f ? Math.Max(4, rows - _chance.Int(1, 5)) : rows, marks: RandomDrawing.Marks);
        _board.Engine.levelPlay = this;

        // A window has the frame rate of its screen, or a worse one.
        _board.FrameRate = (seed % 10) switch { 7 => 144, 8 => 30, 9 => 12, _ => 60 };
        for (var walls = _hasOthers ? _chance.Int(0, 8) : 0; walls > 0; walls--) AddWall(_board.Grid);
    }

    public LevelPlayStep PlayStep { get; private set; } = LevelPlayStep.Playing;

    /// <summary>
    /// Plays so many moves and the bonus phase, checks the board after each and gives what it looks like in the end. The board
    /// may be shown before.
    /// </summary>
    public static string Play(ulong seed, int moves, Action<TextBoard>? show = null)
    {
        using var play = new RandomPlay(seed);
        show?.Invoke(play._board);
        play._board.Play();
        play.Check("the opening");
        // A null from Move ends the loop early, and the bonus phase still follows.
        for (var i = 0; i < moves && play.Move() is { } what; i++) play.Check($"move {i + 1}, {what}");
        play.Win();
        play.Check("the bonus phase");
        if (show != null) play.CheckLeftovers();
        return play._board.ToString();
    }

    public void Dispose() => _board.Dispose();

    /// <summary>Between two cells, one above the other or side by side. Some break.</summary>
    private void AddWall(GridModel grid)
    {
        // Doubled keys stand for cells, and the one made odd says which way the wall lies: 3 and 4
        // mean between rows 1 and 2 of column 2.
        var key1 = 2 * _chance.Int(0, grid.rowSpan);
        var key2 = 2 * _chance.Int(0, grid.colSpan);
        if (_chance.Value < 0.5f) key1++;
        else key2++;
        grid.SetBorder(key1, key2, new(key1, key2, new() { isSteady = _chance.Value < 0.3f, hp = _chance.Int(1, 3) }));
    }

    /// <summary>Makes a move and says which, or null when the board allows none any more.</summary>
    private string? Move()
    {
        var engine = _board.Engine;
        // A booster without a target gives null, and another kind of move is made instead. Its
        // draws are used up all the same.
        if (_chance.Value < 0.1f && UseBooster() is { } booster) return booster;
        var bombs = _board.Grid.AllCells().Where(cell => cell.HasTriggerableBomb && _board.Grid.IsActiveCell(cell)).ToList();
        var pairs = engine.GetAllSwapablePairs(_board.Grid.activeRange);
        // Without a swap a bomb is tapped for certain, and no draw is made. With both at hand, one
        // move in ten is a tap.
        if (bombs.Count > 0 && (pairs == null || _chance.Value < 0.1f))
        {
            var cell = bombs[_chance.Int(0, bombs.Count)];
            // Put into words before the tap, because the cell may hold something else once the
            // board has settled.
            var what = $"tapped {cell}";
            engine.TriggerBombByClick(cell);
            _board.Settle();
            return what;
        }

        if (pairs == null) return Shuffle();
        var pair = pairs[_chance.Int(0, pairs.Count)];
        var swap = $"{pair.type} {pair.activeCell} with {pair.passiveCell}";
        // Called directly and not through StartSwap, so this does not lower Level.moves.
        engine.DoSwapping(pair);
        engine.currGridView.GetElement(pair.activeCell.element)?.ResetPosition();
        engine.currGridView.GetElement(pair.passiveCell.element)?.ResetPosition();
        _board.Settle();
        return swap;
    }

    private string? UseBooster()
    {
        var kind = (PropsType)_chance.Int((int)PropsType.Spoon, (int)PropsType.Add5Moves);
        // The pattern takes a list of exactly one cell; anything else counts as no target.
        if (_board.Engine.GetActiveCells(_board.Grid, cell => cell.CanUseProp(kind), true, 1) is not [var target]) return null;
        var what = $"{kind} on {target}";
        _board.Engine.UseProps(kind, target);
        _board.Settle();
        return what;
    }

    private void Win()
    {
        PlayStep = LevelPlayStep.JammingTime;
        _board.Level.CheatWin();
        _board.Engine.StartRoutine(_board.Engine.ShowGrandFinalBoom());
        // Settle returns at once while no round is running, so the routine gets a frame to begin
        // in.
        _board.World.Step(1 / 60.0);

        // With four colours on a large board, one wave of special pieces makes the next for minutes.
        _board.Settle(300);
        // A bomb in sight with no obstacle over it must have gone off by now. Covered ones and
        // those outside the active range may stay.
        var left = _board.Grid.AllCells()
            .FirstOrDefault(cell => cell is { obstacle: null, element.isBomb: true } && _board.Grid.IsActiveCell(cell));
        if (left != null) throw Fault($"{left} never went off", "the bonus phase");
    }

    /// <summary>When the last flights are over, only what is on the board may still be seen.</summary>
    private void CheckLeftovers()
    {
        _board.World.Run(5);
        // Empty places add null to the set, which does no harm, as no key of the items is null.
        var there = _board.Grid.AllCells().SelectMany(cell => new ItemModel?[] { cell.element, cell.obstacle, cell.addition })
            .ToHashSet();
        if (((Grid)_board.Engine.currGridView).items.Keys.FirstOrDefault(item => !there.Contains(item)) is { } gone)
            throw Fault($"{gone} has gone but is still seen", "the end");
        if (_board.Engine.effects.gridEffectsHolder!.Children is [var effect, ..])
            throw Fault($"{effect.Name} never ends", "the end");
    }

    private string? Shuffle()
    {
        // No moved cells means that the board could not be shuffled, and the null ends the game.
        var moved = _board.Engine.Shuffle();
        if (moved.Count == 0) return null;
        foreach (var cell in moved) _board.Engine.currGridView.GetElement(cell.element)?.ResetPosition();
        if (!_board.Engine.CheckSwappable()) throw Fault("reshuffled without a swap", "the shuffle");
        return "shuffle";
    }

    /// <summary>
    /// Expects a settled board: a piece that still moves or a match that is still locked counts as
    /// a fault.
    /// </summary>
    private void Check(string when)
    {
        if (_board.Errors.Count > 0) throw Fault(string.Join('\n', _board.Errors), when);
        if (_board.Grid.AllCells().FirstOrDefault(BeginsMatch) is { } ready) throw Fault($"a ready match at {ready.pos}", when);

        HashSet<ElementModel> seen = [];
        foreach (var cell in _board.Grid.AllCells())
        {
            if (cell.isDropLocked) throw Fault($"nothing may ever fall out of {cell.pos}", when);
            if (cell.obstacle is { } cover && (cover.isDead || cover.position != cell.pos))
                throw Fault($"{cover} is left over in {cell.pos}", when);
            if (cell.element is not { } piece)
            {
                if (!_hasGaps) throw Fault($"no piece in {cell.pos}", when);
                if (cell is { isAllowReceive: false, obstacle: null }) throw Fault($"{cell.pos} is empty but closed", when);
                continue;
            }

            // A large piece fills several cells but is checked in its anchor alone. The others
            // pass if they lie within its range; otherwise the next line reports the piece as
            // lost.
            if (cell.HasBigElementCellAndNotAnchor && piece.range.Contains(cell.pos)) continue;
            // A failed Add means that two cells hold the same piece.
            if (!seen.Add(piece) || piece.position != cell.pos) throw Fault($"{piece} is lost, its cell is {cell.pos}", when);
            if (piece.isDead || piece.isMoving || piece.isElimLocked) throw Fault($"{piece} is stuck half way", when);
            if (!cell.isForbidReceive) throw Fault($"{cell.pos} is open though it holds a piece", when);
            if (_board.Engine.currGridView != NoViews.Instance) CheckView(piece, cell, when);
        }
    }

    /// <summary>
    /// A missing view is a fault for a piece in the active range, cotton candy excepted. Any view
    /// that exists must stand within 0.01 of its cell, with the column as x and the row as y.
    /// </summary>
    private void CheckView(ElementModel piece, CellModel cell, string when)
    {
        // Cotton candy is drawn as one cloud.
        var view = _board.Engine.currGridView.GetElement(piece)?.Object;
        if (!piece.isCottonCandy && _board.Grid.IsActiveCell(cell) && view is not { IsActive: true })
            throw Fault($"{piece} can't be seen", when);
        if (view != null && Vector2.Distance(new(cell.col, cell.row), new(view.LocalPosition.X, view.LocalPosition.Y)) > 0.01f)
            throw Fault($"the view of {piece} stands elsewhere: {view.LocalPosition}", when);
    }

    /// <summary>Found without the matcher, which could be wrong itself.</summary>
    private bool BeginsMatch(CellModel cell)
    {
        // The cell is taken as the lower left one of a row of three, a column of three or a square
        // of two by two. Check asks this of all cells, so looking up and to the right is enough.
        return cell.showedColor != ElementColor.None && Same(0, 0)
            && ((Same(0, 1) && Same(0, 2)) || (Same(1, 0) && (Same(2, 0) || (Same(0, 1) && Same(1, 1)))));

        bool Same(int dRow, int dCol) =>
            _board.Grid.GetActiveCellAt(cell.row + dRow, cell.col + dCol) is { isElimByMatch: true } other
            && other.showedColor == cell.showedColor;
    }

    private InvalidOperationException Fault(string fault, string when) => new($"Seed {_seed}, after {when}: {fault}\n{_board}");
}
