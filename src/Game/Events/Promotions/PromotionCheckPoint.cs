namespace orvel.game;

/// <summary>When the promotions are asked.</summary>
public enum PromotionCheckPoint
{
    MapScene,
    DiamondShop,
}
