namespace orvel.game;

/// <summary>How far the player is with one row of levels.</summary>
public sealed class LevelStatus(UserModel user, int level, LevelGroupType type) : SavedSection
{
    private bool _isPass;

    public LevelGroupType type { get; } = type;

    /// <summary>The level that is next, or that was just passed.</summary>
    public int Level { get; private set; } = level;

    /// <summary>The level was just passed.</summary>
    public bool IsPass
    {
        get => _isPass;
        set
        {
            _isPass = value;
            if (!user.CurrUser) return;
            user.MarkSync();
            ModelBinder.OnPropChanged(nameof(ModelPropKey.UserLevel));
        }
    }

    /// <summary>Attempts at this level.</summary>
    public int PlayCount { get; set; }

    /// <summary>Seconds played at this level.</summary>
    public long PlayTime { get; set; }

    /// <summary>Videos that bought moves in this level.</summary>
    public int FreeVideoCount { get; set; }

    /// <summary>The player began this one as practice.</summary>
    public bool IsPractice { get; init; }

    /// <summary>Whether the level scene that was left last had been won.</summary>
    public bool IsLastPass { get; set; }

    public bool IsMainLevel() => type == LevelGroupType.Main;

    public bool IsBonusLevel() => type == LevelGroupType.Bonus;

    public bool IsBeachActivityLevel() => type == LevelGroupType.BeachActivity;

    public bool IsMainOrBonusLevel() => IsMainLevel() || IsBonusLevel();

    public override void Reset() => Reset(1);

    /// <summary>Goes to a level, with all counts at 0.</summary>
    public void Reset(int level)
    {
        Level = level;
        PlayCount = 0;
        PlayTime = 0;
        _isPass = false;
        FreeVideoCount = 0;
        if (user.CurrUser) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserLevel));
    }

    protected override void ReadNothing() => Reset();

    protected override void KeepFields(SavedFields saved)
    {
        // A passed level is written as the next one.
        var level = saved.Keep("level", IsPass ? Level + 1 : Level, missing: 1);
        if (!saved.IsWriting && level != Level) Reset(level);
        PlayCount = saved.KeepOrLeave("playCount", PlayCount);
        FreeVideoCount = saved.KeepOrLeave("freeVideoCount", FreeVideoCount);
        if (saved.IsLocal || !saved.IsWriting) PlayTime = saved.KeepOrLeave("playTime", PlayTime);
    }
}
