namespace orvel.game;

/// <summary>Rules that hold in all levels, from the "LevelSetConf" table.</summary>
public sealed class LevelSetConfig
{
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
        if (ConfigSheet.Read("LevelSetConf", "LevelSetConfig::Init: Config") is not { } rows) return;
        foreach (var (key, row) in rows) InitValue(key, row!.Need("Value"));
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
            case "PassLevelReward":
                PassLevelReward = value.i;
                break;
            case "BombReward":
                _bombRewardList.AddRange(value.list!.Select(reward => reward!.i));
                break;
            case "hintInterval":
                GameConfig.HINT_INTERVAL = value.i;
                break;
            case "OpenTutor":
                OpenTutor = value.i != 0;
                break;
            case "maxOpenedLevel":
                MaxOpenedLevel = value.i;
                break;
            case "IsColorBombTirggerByBomb":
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
