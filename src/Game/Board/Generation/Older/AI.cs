namespace orvel.game;

/// <summary>
/// Limits for the older generators of one level: how many pieces of a type there may be, and no more music notes than the
/// targets need.
/// </summary>
public sealed partial class AI(LevelModel level)
{
    private const int MusicKinds = 3;
    private const int NoteWeight = 1000;

    /// <summary>Made in this move. Some may still be on their way into the board, and so in no cell.</summary>
    private readonly List<ElementModel> _made = [];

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
        _made.Clear();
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
        _made.Add(piece);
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

    private int LimitOf(ElementType type) => _levelGeneratorModels?.genTypeConfs.Find(limit => limit.type == type)?.maxIn ?? 0;

    private IEnumerable<ElementModel> OnBoard(ElementType type) =>
        (level.currentGrid?.AllCells().Select(cell => cell.element).OfType<ElementModel>() ?? [])
            .Union(_made.Where(piece => piece is { isMoving: true, alternateElement: null }))
            .Where(piece => piece.type == type && !piece.isDead);
}
