namespace orvel.game;

/// <summary>Lets its actor appear out of thin air.</summary>
public sealed class FadeFromTransparent() : FadeItem(true);
