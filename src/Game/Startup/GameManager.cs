namespace orvel.game;

/// <summary>Starts the game, leads it from scene to scene and holds what outlives them.</summary>
public sealed partial class GameManager : Singleton<GameManager>
{
    private GameResult _gameResult = GameResult.Quit;

    /// <summary>The running player's document.</summary>
    public UserModel? User { get; set; }

    /// <summary>For developers: views of furniture show every style.</summary>
    public bool viewAllSkins { get; set; }

    /// <summary>The level being played; none outside one.</summary>
    public LevelStatus? CurrLevelStatus { get; set; }

    /// <summary>Its number, or -1.</summary>
    public int currLevel => CurrLevelStatus?.Level ?? -1;

    /// <summary>How the last attempt at a level ended.</summary>
    public GameResult GameResult
    {
        get => _gameResult;
        set
        {
            GameResultCount = value == _gameResult ? GameResultCount + 1 : 0;
            _gameResult = value;
        }
    }

    /// <summary>How often the same result came again since.</summary>
    public ulong GameResultCount { get; private set; }

    /// <summary>The level select still has to show the stars that a won level brought.</summary>
    public bool IsReadyShowStarAct { get; set; }

    /// <summary>Boosters chosen for the next level.</summary>
    public Dictionary<StartPropType, int> SelectedStartPropDict { get; } = [];

    public void AddSelectedStatrProp(StartPropType type, int num) =>
        SelectedStartPropDict[type] = SelectedStartPropDict.GetValueOrDefault(type) + num;

    public void ReduceSelectedStartProp(StartPropType type, int num)
    {
        if (SelectedStartPropDict.ContainsKey(type)) SelectedStartPropDict[type] -= num;
    }

    public void ClearSelectedStartProp() => SelectedStartPropDict.Clear();

    /// <summary>
    /// A level that the player chose to play once more or before its turn: it costs nothing and brings nothing. A designer's
    /// trial isn't one: it shows all that a level can cost, and gives it back at its end.
    /// </summary>
    public bool IsPractice => CurrLevelStatus is { IsPractice: true };

    /// <summary>Takes what was chosen of a booster from the player's stock, where that is used up.</summary>
    public void UseSelectedStartProp(StartPropType type)
    {
        if (SelectedStartPropDict.Remove(type, out var count) && !IsPractice)
            User?.ReduceStartProp(type, count, TrackGotSource.none);
    }

    /// <summary>The same for a booster that was used on the board.</summary>
    public void UseProp(PropsType type)
    {
        if (!IsPractice) User?.ReduceProp(type, 1, TrackGotSource.none);
    }

    public bool IsCheat() => DevTools.Current.IsDeveloper;
}
