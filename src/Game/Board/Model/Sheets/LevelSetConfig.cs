namespace orvel.game;

/// <summary>Rules that hold in all levels, from the "LevelSetConf" table.</summary>
public sealed class LevelSetConfig
{
    private const int PaidKinds = 4;

    private readonly List<int> _bombRewardList = [];

    public static LevelSetConfig Current => World.Current.Single<LevelSetConfig>();

    /// <summary>A colour bomb goes off when another explosion hits it. Never without a running game.</summary>
    public static bool ColorBombsAnswerExplosions => World.CurrentOrNull != null && Current.IsColorBombTirggerByBomb;

    /// <summary>Coins for a won level.</summary>
    public int PassLevelReward { get; set; }

    /// <summary>Tutorials run.</summary>
    public bool OpenTutor { get; set; } = true;

    /// <summary>Main levels above this one are not there yet.</summary>
    public int MaxOpenedLevel { get; set; } = 60;

    public bool IsColorBombTirggerByBomb { get; set; }

    public void Init()
    {
        Reset();
        if (ConfigSheet.Read(LevelSetConfEnums.fileNames[0], "LevelSetConfig::Init: Config") is not { } rows) return;
        foreach (var (key, row) in rows) InitValue(key, row!.Need(nameof(KeyLevelSetConfEnum.Value)));
        if (_bombRewardList.Count >= PaidKinds) return;
        GameDebug.LogError($"LevelSetConfig::Init: BombReward has {_bombRewardList.Count} of {PaidKinds} numbers.");
    }

    public void Reset()
    {
        _bombRewardList.Clear();
        MaxOpenedLevel = 60;
        OpenTutor = true;
    }

    public void InitValue(string key, CustomJSONObject value)
    {
        switch (key)
        {
            case nameof(LevelSetConfEnum.PassLevelReward):
                PassLevelReward = value.i;
                break;
            case nameof(LevelSetConfEnum.BombReward):
                _bombRewardList.AddRange(value.list!.Select(reward => reward!.i));
                break;
            case nameof(LevelSetConfEnum.hintInterval):
                GameConfig.HINT_INTERVAL = value.i;
                break;
            case nameof(LevelSetConfEnum.OpenTutor):
                OpenTutor = value.i != 0;
                break;
            case nameof(LevelSetConfEnum.maxOpenedLevel):
                MaxOpenedLevel = value.i;
                break;
            case nameof(LevelSetConfEnum.IsColorBombTirggerByBomb):
                IsColorBombTirggerByBomb = value.i != 0;
                break;
        }
    }

    /// <summary>Coins for a special piece that goes off after the level was won.</summary>
    public int GetBombReward(BombType bombType) => bombType switch
    {
        BombType.Color => _bombRewardList.ElementAtOrDefault(0),
        BombType.Cross => _bombRewardList.ElementAtOrDefault(1),
        BombType.Horizontal or BombType.Vertical => _bombRewardList.ElementAtOrDefault(2),
        BombType.Square => _bombRewardList.ElementAtOrDefault(3),
        _ => 0,
    };
}
