namespace orvel.game;

/// <summary>What a live event shows on the reward panel of a level. There is room for one.</summary>
public interface ILevelRewardGuest
{
    /// <summary>It is still coming in: the player can't go on yet.</summary>
    bool IsBusy => false;

    /// <summary>It writes where the coins stood, as soon as they have arrived.</summary>
    bool TakesPlaceOfCoins => true;

    /// <summary>Other events tell their gains at the right end of the coins.</summary>
    void MakeRoomForGains()
    {
    }

    /// <summary>The player has collected, and the coins set out.</summary>
    void OnCollected()
    {
    }

    /// <summary>So many coins set out for their counter, and so many are still to follow.</summary>
    void OnCoinFlight(int coins, int left)
    {
    }

    /// <summary>Coins and star have arrived. From here on the guest decides when the panel hides.</summary>
    void Complete();

    /// <summary>The player has pressed on after that.</summary>
    void OnContinue()
    {
    }
}
