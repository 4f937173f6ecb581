namespace orvel.game;

/// <summary>Which pictures and tips the loading screen has shown.</summary>
public sealed class LoadingTipsSkinStatus : KeptRecord;
