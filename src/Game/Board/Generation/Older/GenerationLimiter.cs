namespace orvel.game;

/// <summary>
/// Limits for the older generators: how many pieces of a type there may be, and no more music notes than the targets need.
/// </summary>
public sealed class GenerationLimiter(LevelModel level, LevelGenerateWeightConfig? conf)
{
    private const int MusicKinds = 3;
    private const int NoteWeight = 1000;

    /// <summary>Pieces of limited types: those on the board when the move started and those made since.</summary>
    private readonly List<ElementModel> _watched = [];

    private int _lastNoteMove = -1;

    /// <summary>The number of the present move; 0 before the first.</summary>
    public int Move { get; private set; }

    public void StartMove()
    {
        Move++;
        _watched.Clear();
        if (level.currentGrid == null) return;
        foreach (var cell in level.currentGrid.AllCells())
        {
            if (cell.element is { } piece && IsWatched(piece.type)) _watched.Add(piece);
        }
    }

    public bool CanGenerateType(ElementType type)
    {
        var limit = LimitOf(type);
        if (type == ElementType.MusicNote)
        {
            var needed = 0;
            foreach (var target in level.targets)
            {
                if (IsNoteTarget(target)) needed += target.numReq - target.numElim;
            }

            if (needed < 1 || _lastNoteMove == Move) return false;
            limit = Math.Min(needed, limit);
        }

        return limit <= 0 || Count(type) < limit;
    }

    /// <summary>Weights of the kinds of music notes that are still needed.</summary>
    public int[] GetMusicWeights()
    {
        var remaining = new int[MusicKinds];
        foreach (var target in level.targets)
        {
            var kind = IsNoteTarget(target) ? (int)target.color - 1 : -1;
            if ((uint)kind < MusicKinds) remaining[kind] = target.numReq - target.numElim;
        }

        foreach (var piece in _watched)
        {
            var kind = piece.isMusicNote ? KindOf(piece) - 1 : -1;
            if ((uint)kind < MusicKinds && IsThere(piece)) remaining[kind]--;
        }

        return Array.ConvertAll(remaining, left => left >= 1 ? NoteWeight : 0);
    }

    public void RecodeCreate(ElementModel piece)
    {
        if (IsWatched(piece.type)) _watched.Add(piece);
        if (piece.isMusicNote) _lastNoteMove = Move;
    }

    private static bool IsNoteTarget(TargetModel target) =>
        target is { type: ItemType.Element, subType: (int)ElementType.MusicNote };

    /// <summary>The newer generators give the kind of a note as its sub type, the older ones as its colour.</summary>
    private static int KindOf(ElementModel note) => note.subType > 0 ? note.subType : (int)note.color;

    private bool IsWatched(ElementType type) => type == ElementType.MusicNote || LimitOf(type) > 0;

    private int LimitOf(ElementType type)
    {
        foreach (var limit in conf?.genTypeConfs ?? [])
        {
            if (limit.type == type) return limit.maxIn;
        }

        return 0;
    }

    private int Count(ElementType type)
    {
        var count = 0;
        foreach (var piece in _watched)
        {
            if (piece.type == type && IsThere(piece)) count++;
        }

        return count;
    }

    /// <summary>A falling piece is in no cell.</summary>
    private bool IsThere(ElementModel piece) =>
        !piece.isDead && (piece.isMoving || level.currentGrid?.GetCellAt(piece.position)?.element == piece);
}
