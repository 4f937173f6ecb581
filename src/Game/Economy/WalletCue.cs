namespace orvel.game;

/// <summary>Moments of the wallet that are heard.</summary>
public enum WalletCue
{
    GainLife,
    SpendCoins,
    SpendStars,
}
