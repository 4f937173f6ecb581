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

    protected override void KeepFields(SavedFields saved)
    {
        base.KeepFields(saved);
        money = saved.Keep("money", money);
        lastMoney = saved.Keep("lastMoney", lastMoney);
        hasAutoPopup = saved.Keep("hasAutoPopup", hasAutoPopup);
    }
}
