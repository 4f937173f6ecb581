namespace orvel.game;

/// <summary>Lets robots play a level that has just been drawn, to see whether it can be won at all.</summary>
internal static class RobotTrial
{
    /// <summary>Whether one of those wins who try for an hour, as the level's own clock tells it.</summary>
    /// <param name="content">The folder with the game's tables.</param>
    public static bool IsWon(int level, string content)
    {
        using var world = new World();
        world.Folders.Content = content;
        GameConfig.Instance.LoadNow();

        // Levels are drawn before players may get so far.
        if (GameConfig.Instance.GetLevel(level) == null)
        {
            LevelSetConfig.Current.MaxOpenedLevel = level;
            GameConfig.Instance.ParseLevels(GameConfig.Instance.GetConfig("levels"));
        }

        for (var attempt = 1; world.Clock.Now < RobotGame.LongestGame; attempt++)
        {
            if (RobotGame.Play(world, level, (ulong)attempt, attempt: attempt).IsWon) return true;
        }

        return false;
    }
}
