namespace orvel.game;

/// <summary>
/// A won level whose coins are still to be paid, because its bonus goes on. It is saved with the win. Should the program end
/// before the bonus does, the next start pays.
/// </summary>
public sealed record OpenWin(int Coins, int Level, LevelGroupType Group)
{
    public static OpenWin? Read(CustomJSONObject? json) => json is { isDict: true }
        ? new(json.GetInt("coins", 0), json.GetInt("level", 0), (LevelGroupType)json.GetInt("group", 0))
        : null;

    /// <summary>Once the events are there: some of them take their share of the coins.</summary>
    public static void PayIfOwed()
    {
        if (GameManager.Instance is not { User: { OpenWin: { } win } user } game) return;
        user.OpenWin = null;

        // The events ask which level it was.
        game.CurrLevelStatus = new(user, win.Level, win.Group);
        user.AddCash(win.Coins, TrackGotSource.LevelReward);
        EventManager.ExecuteEvent(LevelController.LEVEL_WIN_GOT_COIN, win.Coins);
        game.CurrLevelStatus = null;
    }

    public CustomJSONObject SerializeToJson()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("coins", Coins);
        json.Add("level", Level);
        json.Add("group", (int)Group);
        return json;
    }
}
