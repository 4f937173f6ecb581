namespace orvel.game;

/// <summary>Where the fairy goes.</summary>
public sealed class ElementFairyDestination : ElementLollipop;
