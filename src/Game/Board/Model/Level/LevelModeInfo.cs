/*
 * Turns the targets of a level into a list of distinct modes, kept in the order they were first
 * added. The constructor maps each target by its item type and sub type, and AddType can append
 * more later. Order matters, because GetLevelModeType answers with the head of the list.
 */
namespace orvel.game;

/// <summary>What a level is about: one thing or several, the first one first.</summary>
public sealed class LevelModeInfo
{
    private readonly List<LevelModeType> _modeTypes = [];

    public LevelModeInfo()
    {
    }

    public LevelModeInfo(IEnumerable<TargetModel> targets)
    {
        foreach (var target in targets) AddTypesOf(target);
    }

    public void AddType(LevelModeType type)
    {
        // A repeated mode keeps its first place: targets Door, Jelly, Door give DoorAndKey,
        // CollectItems.
        if (!_modeTypes.Contains(type)) _modeTypes.Add(type);
    }

    public bool HasType(LevelModeType type) => _modeTypes.Contains(type);

    /// <summary>All of them.</summary>
    public bool HasTypes(params IEnumerable<LevelModeType> types) => types.All(HasType);

    /// <summary>The first one.</summary>
    public LevelModeType GetLevelModeType() => _modeTypes.FirstOrDefault();

    public override string ToString() => "LevelMode: " + string.Concat(_modeTypes.Select(type => $"{type} ; "));

    private void AddTypesOf(TargetModel target)
    {
        // Obstacle, OutElement and Jam targets add no mode; with only these, GetLevelModeType
        // gives CollectItems while HasType denies it.
        switch (target.type)
        {
            case ItemType.Collection:
                if (ModeOf((CollectionType)target.subType) is { } hidden) AddType(hidden);
                break;
            case ItemType.Element:
                AddType(ModeOf((ElementType)target.subType));
                break;
            case ItemType.Addition:
                AddType(LevelModeType.CollectItems);
                // CollectItems is already in, so a level whose only target is a red carpet has
                // CollectItems as its first mode.
                if (target.subType == (int)AdditionType.RedCarpet) AddType(LevelModeType.RedCarpet);
                break;
        }
    }

    private static LevelModeType? ModeOf(CollectionType hidden) => hidden switch
    {
        CollectionType.Mice => LevelModeType.FindMice,
        CollectionType.Antique => LevelModeType.FindAntique,
        CollectionType.ToyUnicorn => LevelModeType.FindEnvelope,
        _ => null,
    };

    private static LevelModeType ModeOf(ElementType piece) => piece switch
    {
        ElementType.MusicNote => LevelModeType.ExitMusicNote,
        ElementType.Door => LevelModeType.DoorAndKey,
        ElementType.CuckooClock => LevelModeType.CollectCuckooClock,
        ElementType.TrainCarriage => LevelModeType.ToyTrain,
        _ => LevelModeType.CollectItems,
    };
}
