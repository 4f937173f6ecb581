namespace orvel.game;

/// <summary>Lets its actor fade away.</summary>
public sealed class FadeToTransparent() : FadeItem(false);
