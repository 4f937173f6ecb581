namespace orvel.game;

/// <summary>
/// Limits for the older generators of one level: how many pieces of a type there may be, and no more music notes than the
/// targets need.
/// </summary>
public sealed partial class AI(LevelModel level)
{
    private const int MusicKinds = 3;
    private const int NoteWeight = 1000;

    /// <summary>Pieces of limited types: those on the board when the move started and those made since.</summary>
    private readonly List<ElementModel> _watched = [];

    private LevelGenerateWeightModel? _levelGeneratorModels;

    /// <summary>The move in which the last music note was made.</summary>
    private int _lastCreateRound = -1;

    /// <summary>The number of the present move; 0 before the first.</summary>
    public int Move { get; private set; }

    public void SetLevelGenerate(LevelGenerateWeightModel model) => _levelGeneratorModels = model;

    /// <summary>The level's weights by the number of the colour.</summary>
    public int[] GetDefaultColorWeights() => [0, .. _levelGeneratorModels?.levelColorWeight ?? []];

    public void StartMove()
    {
        Move++;
        _watched.Clear();
        if (_levelGeneratorModels == null || level.currentGrid == null) return;
        foreach (var cell in level.currentGrid.AllCells())
        {
            if (cell.element is { } piece && IsWatched(piece.type)) _watched.Add(piece);
        }
    }

    public bool CanGenerateType(ElementType type)
    {
        if (!HasWeights()) return true;
        var limit = LimitOf(type);
        if (type == ElementType.MusicNote)
        {
            var needed = NoteTargets().Sum(target => target.numReq - target.numElim);
            if (needed < 1 || _lastCreateRound == Move) return false;
            limit = Math.Min(needed, limit);
        }

        return limit <= 0 || OnBoard(type).Count() < limit;
    }

    /// <summary>Leaves a weight only to the kinds of music notes that are still needed. False where none is.</summary>
    public bool CanGenerateMusic(int[] colorWeights)
    {
        colorWeights.AsSpan(MusicKinds).Clear();
        if (!HasWeights()) return false;
        for (var kind = 1; kind <= MusicKinds; kind++)
        {
            var target = NoteTargets().LastOrDefault(target => (int)target.color == kind);
            var missing = target?.GetRemainNum() - OnBoard(ElementType.MusicNote).Count(note => KindOf(note) == kind);
            colorWeights[kind - 1] = missing >= 1 ? NoteWeight : 0;
        }

        if (colorWeights.Contains(NoteWeight)) return true;
        GameDebug.Log("music color is null.");
        return false;
    }

    public void RecodeCreate(ElementModel piece)
    {
        if (IsWatched(piece.type)) _watched.Add(piece);
        if (piece.isMusicNote) _lastCreateRound = Move;
    }

    /// <summary>The newer generators give the kind of a note as its sub type, the older ones as its colour.</summary>
    private static int KindOf(ElementModel note) => note.subType > 0 ? note.subType : (int)note.color;

    private bool HasWeights()
    {
        if (_levelGeneratorModels == null) GameDebug.Log("AI:: _levelGeneratorModels is null");
        return _levelGeneratorModels != null;
    }

    private List<TargetModel> NoteTargets() =>
        level.targets.FindAll(target => target is { type: ItemType.Element, subType: (int)ElementType.MusicNote });

    private bool IsWatched(ElementType type) => type == ElementType.MusicNote || LimitOf(type) > 0;

    private int LimitOf(ElementType type) => _levelGeneratorModels?.genTypeConfs.Find(limit => limit.type == type)?.maxIn ?? 0;

    /// <summary>With those that are falling, which are in no cell.</summary>
    private IEnumerable<ElementModel> OnBoard(ElementType type) => _watched.Where(piece =>
        piece.type == type && !piece.isDead
            && (piece.isMoving || level.currentGrid?.GetCellAt(piece.position)?.element == piece));
}
