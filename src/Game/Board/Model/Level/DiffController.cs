namespace orvel.game;

/// <summary>Chooses which seed of a level is played: easier ones the more often the player has tried.</summary>
public sealed class DiffController
{
    private readonly Dictionary<int, LevelDiffInfo> _lvDiffInfos = [];

    /// <summary>When it is 0 or more, every level plays this seed.</summary>
    public int debugSeed { get; set; } = -1;

    /// <param name="diffFactor">The number of the attempt, from 1.</param>
    /// <param name="diffConf">The level's text of segments; it is read once.</param>
    public int GetLevelSeed(int level, int diffFactor, string diffConf)
    {
        if (debugSeed >= 0) return debugSeed;
        if (!_lvDiffInfos.TryGetValue(level, out var info)) _lvDiffInfos[level] = info = new(diffConf, World.Current.Chance);
        info.UpdateCurrSegment(diffFactor);
        return info.currSeed;
    }
}
