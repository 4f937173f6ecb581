/*
 * Puts a number on a swap (Worth) or on setting off a special piece (WorthOfTap), so that moves
 * can be compared. Both first mark cells, those struck in _hits and those touched by a
 * neighbouring match in _beside, and only then add up their worth in WorthOfHits. The value of
 * special pieces made or spent is added or taken off apart from that. The marks are fields shared
 * by all helpers, so each judgement starts with Clear, and one instance can judge only one move at
 * a time.
 */
namespace orvel.game;

/// <summary>
/// Guesses what a move is worth, as somebody does who looks at the targets before touching a piece. It sees what the move
/// itself hits and makes, not what falls afterwards.
/// </summary>
internal sealed class MoveJudge(LevelModel level, GridModel grid)
{
    private const double OnTarget = 1, HardToReach = 1.8, InTheWay = 0.3, Key = 4;

    /// <summary>The share of its value that a special piece has while it only lies there: people don't hoard them.</summary>
    private const double Kept = 0.5;

    /// <summary>
    /// A set, so a cell struck by several matches or blasts counts once.
    /// </summary>
    private readonly HashSet<CellModel> _hits = [];
    private readonly HashSet<CellModel> _beside = [];
    /// <summary>
    /// Set by any matched or swapped cell with jam, and then valid for all hits of the move. That
    /// is why worth is added up only after all marking.
    /// </summary>
    private bool _carriesJam;

    /// <summary>Special pieces are worth keeping while there are moves left for them.</summary>
    private double Patience => Math.Clamp((level.moves - 1) / 6.0, 0, 1);

    public double Worth(SwapablePair pair)
    {
        Clear();
        var worth = 0.0;
        foreach (var match in pair.matches)
        {
            foreach (var cell in match.matchCells) HitByMatch(cell);
            // Patience is 0 with one move left, 0.5 with four and 1 from seven on. A Cross made
            // with four moves left thus adds 4.5 * 0.5 = 2.25, and on the last move nothing.
            if (match.complex is { isBomb: true } made) worth += ValueOf((BombType)made.subType) * Patience;
        }

        if (pair.type != SwapType.Normal) worth += Fire(pair);
        return worth + WorthOfHits(pair.matches.Count > 0 ? pair.matches[0].color : ElementColor.None);
    }

    /// <summary>
    /// The cell must hold a special piece. With seven or more moves left a Square costs 2.5 * 0.5 =
    /// 1.25, so one wanted piece (1) doesn't pay for it but two (2) do.
    /// </summary>
    public double WorthOfTap(CellModel special)
    {
        Clear();
        Blast(special.pos, (BombType)special.element!.subType);
        return WorthOfHits(ElementColor.None) - (ValueOf((BombType)special.element.subType) * Kept * Patience);
    }

    private static double ValueOf(BombType special) => special switch
    {
        BombType.Color => 7,
        BombType.Cross => 4.5,
        BombType.None => 0,
        _ => 2.5,
    };

    private void Clear()
    {
        _hits.Clear();
        _beside.Clear();
        _carriesJam = false;
    }

    /// <summary>Marks what the special pieces of a swap hit. Returns what is lost with them, as a negative number.</summary>
    private double Fire(SwapablePair pair)
    {
        var one = pair.activeCell;
        var other = pair.passiveCell;
        var first = KindOf(one);
        var second = KindOf(other);
        var middle = other.pos;
        _carriesJam |= one.hasJam || other.hasJam;
        Hit(one);
        if (first != BombType.None && second != BombType.None) Hit(other);
        // Color goes first because it overrides the shape of its partner. A lone special goes off
        // in the cell it is swapped into, hence second at one.pos and first at other.pos. Two
        // specials go off together at the passive cell.
        if (first == BombType.Color || second == BombType.Color)
        {
            // Passes on the partner of the Color piece. As one of the two is Color here, equal
            // kinds mean that both are, and the whole board is hit.
            FireColour(first == BombType.Color ? other : one, first == second);
        }
        else if (first == BombType.None) Blast(one.pos, second);
        else if (second == BombType.None) Blast(middle, first);
        else if (IsLine(first) && IsLine(second)) Lines(middle, 0);
        else if (IsLine(first) || IsLine(second)) Lines(middle, 1);
        else Square(middle, 3);
        return -(ValueOf(first) + ValueOf(second)) * Kept * Patience;
    }

    private static BombType KindOf(CellModel cell) =>
        cell.element is { isBomb: true } bomb ? (BombType)bomb.subType : BombType.None;

    private static bool IsLine(BombType kind) => kind is BombType.Horizontal or BombType.Vertical;

    private void FireColour(CellModel with, bool isTwice)
    {
        var kind = KindOf(with);
        var color = with.showedJellyColor;
        // A special partner goes off at each cell of the commonest colour on the board. If no cell
        // shows a colour, the partner's own is kept. A plain partner clears its own colour, and
        // one without colour hits nothing.
        if (kind != BombType.None)
            color =
                grid.AllActiveCells().Where(cell => cell.showedJellyColor != ElementColor.None)
                    .GroupBy(cell => cell.showedJellyColor).MaxBy(group => group.Count())?.Key ?? color;
        foreach (var cell in grid.AllActiveCells())
        {
            if (isTwice) Hit(cell);
            else if (color == ElementColor.None || cell.showedJellyColor != color) continue;
            else if (kind == BombType.None) HitByMatch(cell);
            else Blast(cell.pos, kind);
        }
    }

    private void Blast(GridPosition at, BombType kind)
    {
        // Color and None mark nothing here; a swapped Color piece goes through FireColour instead.
        switch (kind)
        {
            case BombType.Horizontal or BombType.Vertical:
                foreach (var cell in grid.AllActiveCells()
                    .Where(cell => kind == BombType.Horizontal ? cell.row == at.row : cell.col == at.col))
                {
                    Hit(cell);
                }

                break;
            case BombType.Square: Square(at, 1); break;
            case BombType.Cross: Square(at, 2); break;
        }
    }

    private void Lines(GridPosition at, int breadth)
    {
        foreach (var cell in grid.AllActiveCells())
        {
            // Breadth 0 is one row and one column, 17 cells on a full 9 by 9 board. Breadth 1 is
            // three of each, 45 cells from its centre.
            if (Math.Abs(cell.row - at.row) <= breadth || Math.Abs(cell.col - at.col) <= breadth) Hit(cell);
        }
    }

    private void Square(GridPosition at, int reach)
    {
        foreach (var cell in grid.AllActiveCells())
        {
            var rows = Math.Abs(cell.row - at.row);
            var cols = Math.Abs(cell.col - at.col);
            // The sum cuts off the four corners: reach 1 gives a plus of 5 cells, reach 2 gives 25
            // - 4 = 21, reach 3 gives 49 - 4 = 45, fewer at the edge.
            if (rows <= reach && cols <= reach && rows + cols < 2 * reach) Hit(cell);
        }
    }

    private void Hit(CellModel cell) => _hits.Add(cell);

    private void HitByMatch(CellModel cell)
    {
        Hit(cell);
        _carriesJam |= cell.hasJam;
        foreach (var side in Engine.SIDE_DIRECTIONS)
        {
            // X counts columns and Y rows. Where there is no active cell the pattern fails on
            // null, so edges need no check of their own.
            if (grid.GetActiveCellAt(cell.row + (int)side.Y, cell.col + (int)side.X) is { isSideElimByMatch: true } next)
            {
                _beside.Add(next);
            }
        }
    }

    private double WorthOfHits(ElementColor color)
    {
        // A cell that is both struck and beside a match counts only as struck.
        _beside.ExceptWith(_hits);
        return _hits.Sum(WorthOfHit) + _beside.Sum(cell => WorthBeside(cell, color));
    }

    private double WorthOfHit(CellModel cell)
    {
        var worth = _carriesJam && cell.CanJam && IsWanted(ItemType.Jam, 0, ElementColor.None) ? HardToReach : 0;
        if (cell.obstacle is { isInvincible: false } obstacle)
        {
            worth += IsWanted(ItemType.Obstacle, (int)obstacle.type, ElementColor.None) ? HardToReach : InTheWay;
            // An obstacle that lets nothing through shields piece, layer and note below it, so
            // only its own worth and that of the jam count.
            if (!obstacle.isPassElim) return worth;
        }

        if (cell.element is { } piece) worth += WorthOfPiece(piece, cell);
        // A blocker with more than one hp survives this hit, so the layer under it isn't reached
        // yet.
        if (cell.addition is { } layer && cell.element is not { isMatchElement: false, hp: > 1 })
            worth += cell.HasCollection || IsWanted(ItemType.Addition, (int)layer.type, ElementColor.None) ? HardToReach : 0;
        return HasNoteAbove(cell) ? worth + HardToReach : worth;
    }

    /// <summary>Each piece that goes below a note brings it a step nearer to its exit.</summary>
    private bool HasNoteAbove(CellModel cell)
    {
        if (grid.exits.Count == 0) return false;
        var above = cell.prev;
        // The bound, 81 steps on a 9 by 9 grid, ends the walk even if the prev links form a ring.
        for (var steps = 0; above != null && steps < grid.rowSpan * grid.colSpan; steps++, above = above.prev)
        {
            if (above.element is { isMusicNote: true }) return true;
        }

        return false;
    }

    private double WorthOfPiece(ElementModel piece, CellModel cell)
    {
        if (piece.type is ElementType.Key or ElementType.TrainTicket or ElementType.Climber) return Key;
        if (piece.isMatchElement)
            return IsWanted(ItemType.Element, (int)piece.type, piece.color) || grid.HasSpecifiedLawnmower(piece.color)
                ? OnTarget
                : 0;
        // Specials caught in a blast add nothing: what they would hit in turn isn't followed.
        if (piece.isBomb || !cell.isElimByBomb) return 0;
        if (!IsWanted(ItemType.Element, (int)piece.type, piece.color)) return InTheWay;
        // A wanted piece that a match beside it can't remove counts 4 instead of 1.8, as chances
        // to hit it are rarer.
        return piece.isSideElimByMatch ? HardToReach : Key;
    }

    private double WorthBeside(CellModel cell, ElementColor color)
    {
        if (cell.obstacle is { isInvincible: false } obstacle)
            return IsWanted(ItemType.Obstacle, (int)obstacle.type, ElementColor.None) ? HardToReach : InTheWay;
        if (cell.element is not { } piece || piece is { type: ElementType.Lamp, isInvincible: true }) return 0;
        // Asks the engine with the colour of the first match, or None without one, since that
        // colour is part of what decides whether the piece gives way.
        if (!Engine.CanEliminateElement(ElimSource.Side, piece, new SideElimData(color, cell.pos))) return 0;
        if (piece.type is ElementType.Lock or ElementType.TrainTicket) return Key;
        if (cell.HasMice || piece.type == ElementType.FireWork) return HardToReach;
        return IsWanted(ItemType.Element, (int)piece.type, piece.color) ? HardToReach : InTheWay;
    }

    /// <summary>
    /// A target already met has nothing remaining, so its pieces fall back to the worth of unwanted
    /// ones.
    /// </summary>
    private bool IsWanted(ItemType type, int subType, ElementColor color) =>
        level.CheckThenGetRemainNumOfTarget(type, subType, color) > 0;
}
