namespace orvel.game;

/// <summary>What the lucky streak saves.</summary>
public sealed class LuckyStreakActivityUserModel : ActivityUserModel
{
    /// <summary>Wins in a row. It is 0 while a level is played, so that any way out but a win loses it.</summary>
    public int streakCount { get; set; }

    /// <summary>The count before the last level.</summary>
    public int lastStreakCount { get; set; }

    public override void Reset()
    {
        base.Reset();
        streakCount = lastStreakCount = 0;
    }

    public override CustomJSONObject SerializeToJson()
    {
        base.SerializeToJson();
        data.Set(nameof(streakCount), streakCount);
        data.Set(nameof(lastStreakCount), lastStreakCount);
        return data;
    }

    public override void DeserializeFromJson(CustomJSONObject? json)
    {
        base.DeserializeFromJson(json);
        (streakCount, lastStreakCount) = (data.GetInt(nameof(streakCount), 0), data.GetInt(nameof(lastStreakCount), 0));
    }
}
