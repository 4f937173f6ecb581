namespace orvel.game;

/// <summary>What a level is about: one thing or several, the first one first.</summary>
public sealed class LevelModeInfo
{
    private readonly List<LevelModeType> _modeTypes = [];

    public void AddType(LevelModeType type)
    {
        if (!_modeTypes.Contains(type)) _modeTypes.Add(type);
    }

    public bool HasType(LevelModeType type) => _modeTypes.Contains(type);

    public bool HasTypes(params LevelModeType[] types) => Array.TrueForAll(types, _modeTypes.Contains);

    /// <summary>The first one.</summary>
    public LevelModeType GetLevelModeType() => _modeTypes.FirstOrDefault();

    public override string ToString() => "LevelMode: " + string.Concat(_modeTypes.Select(type => $"{type} ; "));
}
