namespace orvel.game;

/// <summary>What the lucky streak saves.</summary>
public sealed class LuckyStreakActivityUserModel : ActivityUserModel
{
    /// <summary>Wins in a row. It is 0 while a level is played, so that any way out but a win loses it.</summary>
    public int streakCount { get; set; }

    /// <summary>The count before the last level.</summary>
    public int lastStreakCount { get; set; }

    protected override void KeepFields(SavedFields saved)
    {
        base.KeepFields(saved);
        streakCount = saved.Keep("streakCount", streakCount);
        lastStreakCount = saved.Keep("lastStreakCount", lastStreakCount);
    }
}
