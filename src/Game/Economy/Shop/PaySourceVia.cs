namespace orvel.game;

/// <summary>What led the player to the shop.</summary>
public enum PaySourceVia
{
    None,
    AddFiveStep,
    BuyPropItem,
    EnergyBox,
    UserBar,
    SpeedUp,
    BuySkin,
    GiftBox,
    SaveMoneyActivityBox,
    BeachActivityBuyEnergyBox,
}
