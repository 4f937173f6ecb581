namespace orvel.game;

/// <summary>An offer for money that is open for a time, with a side button and a box.</summary>
public interface IPromotion
{
    Type? MapButtonType { get; }

    Type? GiftBoxType { get; }

    bool IsOpen { get; }

    /// <summary>It is open, and all that it needs to be seen is there.</summary>
    bool CanShow { get; }

    DiamondPayItem? CurrentGift { get; }

    /// <summary>Raised with the new value when it opens or closes.</summary>
    string StateChangedEvent { get; }

    /// <summary>Seconds; -1 without an offer.</summary>
    int GetCurrentGiftLeftTime();

    void Init();

    /// <summary>May begin a new offer, and may show its box.</summary>
    PromotionCheckResult CheckToOpen(PromotionCheckPoint checkPoint);

    /// <summary>False where the box does not open.</summary>
    bool ShowGiftBox(string source, bool auto);
}
