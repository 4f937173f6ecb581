namespace orvel.game;

/// <summary>What every box that sells boosters does when its button is pressed.</summary>
public static class BoosterSale
{
    /// <summary>Trades coins for the pack. Who has too few is sent to a shop, and false is returned.</summary>
    public static bool TryBuy(PropBuyInfo wanted, PropItem pack, Action goToShop)
    {
        var user = GameManager.Instance.User!;
        if (user.Cash < pack.price)
        {
            goToShop();
            return false;
        }

        user.ReduceCash(pack.price, UseCashSourceType.PropBuy);
        if (wanted.type == PropBuyInfo.Start) user.AddStartProp((StartPropType)wanted.id, pack.num, TrackGotSource.PropBuyBox);
        else user.AddProp((PropsType)wanted.id, pack.num, TrackGotSource.PropBuyBox);
        return true;
    }
}
