namespace orvel.game;

/// <summary>What the saving pot saves.</summary>
public sealed class SaveMoneyActivityUserModel : ActivityUserModel
{
    /// <summary>It may be more than the pot holds: whoever reads it clamps it.</summary>
    public int money { get; set; }

    /// <summary>What was in it before the last won level.</summary>
    public int lastMoney { get; set; }

    public bool hasAutoPopup { get; set; }

    public void AddMoney(int coins, bool updateLastMoney)
    {
        if (updateLastMoney) lastMoney = money;
        money += coins;
    }

    public override void Reset()
    {
        base.Reset();
        (money, lastMoney, hasAutoPopup) = (0, 0, false);
    }

    public override CustomJSONObject SerializeToJson()
    {
        base.SerializeToJson();
        data.Set(nameof(money), money);
        data.Set(nameof(lastMoney), lastMoney);
        data.Set(nameof(hasAutoPopup), hasAutoPopup);
        return data;
    }

    public override void DeserializeFromJson(CustomJSONObject? json)
    {
        base.DeserializeFromJson(json);
        (money, lastMoney) = (data.GetInt(nameof(money), 0), data.GetInt(nameof(lastMoney), 0));
        hasAutoPopup = data.GetBool(nameof(hasAutoPopup), false);
    }
}
