/*
 * Resolves one match over time. Start picks one of three ways: a plain hit, gathering the pieces
 * into a special one, or turning magic-mirror pieces into special ones and hitting them at once.
 * Update counts _timeLeft down and ends the command through Done, while the magic-mirror way calls
 * Done within Start. In the gathering way the special piece's view appears part way through, but
 * the piece enters its cell only in Done, after the gathered views are destroyed.
 */
namespace orvel.game;

/// <summary>
/// Carries out one match: hits its cells, or gathers its pieces into the special piece that they form. Magic-mirror pieces
/// that would form one go off instead, all of them.
/// </summary>
public sealed class MatchCmd(MatchInfo match) : BaseCommand
{
    private const float SpecialTime = 0.4f;
    private const float GatherScale = 0.7f;

    private readonly List<IElementView> _complexParts = [];
    /// <summary>
    /// Found at construction, before a cell is hit, and handed to each EliminateCell call so that
    /// the whole match shares one jam source. The span reads the list's own storage, so the list
    /// must not change size during the call.
    /// </summary>
    private readonly CellModel? _jamSourceCell =
        Engine.hasJamInCellArrays(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(match.matchCells));

    /// <summary>
    /// Set only by ComplexMatch. Update and Done rely on it before they use match.complex and
    /// match.complexFixedCell, which may be null in a plain match.
    /// </summary>
    private bool _isSpecial;
    private bool _isBornFromGift;
    private bool _hasShownBirth;
    private float _timeLeft;

    public override string ToString() => $"MatchCmd {match.color} {match.matchCells.Count}";

    public override void Start()
    {
        // Three cells make a plain match even if a special piece is given, and so does a missing
        // piece or birth cell.
        if (match.matchCells.Count == 3 || match.complex == null || match.complexFixedCell == null)
            NormalMatch(GameConfig.ELIMINATE_TIME);
        else if (match.color == ElementColor.MagicMirror) MagicMirrorBomb(match.complex, match.complexFixedCell);
        else ComplexMatch(match.complexFixedCell);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        // True once COMPLEX_GATHER_TIME has passed since Start. It is checked before the end, so
        // one long frame that uses up the whole time still shows the birth before Done places the
        // piece.
        if (_isSpecial && !_hasShownBirth && _timeLeft <= SpecialTime - GameConfig.COMPLEX_GATHER_TIME)
            ComplexBorn(match.complex!);
        if (_timeLeft <= 0) Done();
    }

    public override void Done()
    {
        // Without this a second call would destroy the views and add the special piece again.
        if (isDone) return;
        foreach (var view in _complexParts) engine.currGridView.DestroyItem(view);
        if (_isSpecial) match.complexFixedCell!.AddElement(match.complex!);
        base.Done();
    }

    private void NormalMatch(float time)
    {
        HitBorders();
        _timeLeft = time;
        foreach (var cell in match.matchCells)
        {
            engine.EliminateCell(cell, ElimSource.Match, jamSourceCell: _jamSourceCell);
            // The cell takes nothing new in for as long as the command itself runs.
            engine.SetCellRecvDelayTime(cell, time);
        }
    }

    private void HitBorders()
    {
        foreach (var border in engine.grid.GetRectBorders(match.matchCells, false)) engine.EliminateBorder(border);
    }

    private void ComplexMatch(CellModel birthCell)
    {
        _isSpecial = true;
        // Read before the loop below, because hitting the birth cell can remove the gift from it.
        _isBornFromGift = birthCell.element is { isGift: true };
        _timeLeft = SpecialTime;
        HitBorders();
        foreach (var cell in match.matchCells)
        {
            // Only jellies that are free, or under an obstacle that lets the hit pass, move to the
            // birth cell. Their views are fetched before EliminateCell; other cells are hit
            // without joining in.
            var merges = cell is { obstacle: null or { isPassElim: true }, element.IsJellyOrMarkedJelly: true };
            if (merges && engine.currGridView.GetElement(cell.element) is { } view) _complexParts.Add(view);
            engine.EliminateCell(cell, ElimSource.Match, merges, _jamSourceCell);
            if (cell != birthCell) engine.SetCellRecvDelayTime(cell, SpecialTime);
        }

        foreach (var view in _complexParts) FormComplex(view, birthCell);
        // The birth cell got no timed delay above; it waits instead for the special piece that
        // Done adds.
        birthCell.WaitToReceive();
        match.complex!.SetPosition(birthCell.row, birthCell.col);
    }

    /// <summary>
    /// Shrinks a view to 0.7 of its present scale while it moves to the birth cell, column as x and
    /// row as y, with its depth kept. The view itself stays until Done destroys it.
    /// </summary>
    private static void FormComplex(IElementView view, CellModel birthCell)
    {
        view.ShowGroup();
        if (view.Object is not { } piece) return;
        piece.RunActions(
            new KKSpawn(
                new KKScaleTo(GameConfig.COMPLEX_GATHER_TIME, piece.LocalScale * GatherScale),
                new KKMoveTo(GameConfig.COMPLEX_GATHER_TIME, new(birthCell.col, birthCell.row, piece.LocalPosition.Z))),
            new KKSpineFadeOut(GameConfig.COMPLEX_GATHER_TIME));
    }

    private void ComplexBorn(ElementModel special)
    {
        _hasShownBirth = true;
        var view = engine.currGridView.CreateElement(special, true);
        engine.currGridView.AddItem(view);
        engine.effects.PlayComplexBornEffect(view);
        if (_isBornFromGift) engine.GiftComplex();
        // Pieces born from a gift and those that are no bombs end here uncounted. For the rest,
        // bombCreated grows only in the Playing step, while the event's count is told in every
        // step.
        if (_isBornFromGift || !special.isBomb) return;
        if (engine.levelPlay.PlayStep == LevelPlayStep.Playing) engine.levelLog.bombCreated++;
        engine.effects.ShowCollectBombEffetForActivity(view);
        engine.levelLog.AddOneBombForEventC();
    }

    private void MagicMirrorBomb(ElementModel special, CellModel birthCell)
    {
        if (!special.isComplex)
        {
            GameDebug.LogError($"MatchCmd: a magic-mirror match can't form {special.type}.");
        }
        else if (!special.isDyeBomb)
        {
            // The pieces must change before NormalMatch, so that its hits meet the special pieces
            // and not plain mirrors. _isSpecial stays false, so Done adds no piece to the birth
            // cell.
            foreach (var cell in match.matchCells) cell.element?.TurnInto(special.type, KindInMirror(special, birthCell, cell));
            engine.sounds.PlayFireworkSound(special switch
            {
                { isStripedBomb: true } or { isFish: true } => SoundManager.FireworkSoundType.Explore2,
                { isSquareBomb: true } => SoundManager.FireworkSoundType.Explore1,
                _ => SoundManager.FireworkSoundType.Explore3,
            });
            NormalMatch(ElimStripedCmd.MAGIC_MIRROR_DELAY + GameConfig.COMPLEX_GATHER_TIME);
        }

        Done();
    }

    /// <summary>The sub type that one piece of a magic-mirror match takes on.</summary>
    private int KindInMirror(ElementModel special, CellModel birthCell, CellModel cell)
    {
        // A square gives Horizontal to cells at distance 1 from the first cell and Vertical to the
        // rest, the first included. A colour match lying in a row becomes all Vertical, so its
        // blasts run across the line. For a cross born at row 4, column 2, that cell stays Cross,
        // row 4, column 3 turns Vertical and row 5, column 2 turns Horizontal.
        if (special.isFish) return 0;
        var first = match.matchCells[0];
        var kind = (BombType)special.subType;
        return (int)(kind switch
        {
            BombType.Square => first.pos.DistanceTo(cell.row, cell.col) == 1 ? BombType.Horizontal : BombType.Vertical,
            BombType.Color => first.row == match.matchCells[1].row ? BombType.Vertical : BombType.Horizontal,
            BombType.Cross when cell == birthCell => BombType.Cross,
            BombType.Cross => cell.row == birthCell.row ? BombType.Vertical : BombType.Horizontal,
            _ => kind,
        });
    }
}
