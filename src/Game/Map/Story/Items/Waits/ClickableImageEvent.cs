namespace orvel.game;

/// <summary>Shows a moving picture until it is clicked.</summary>
public sealed class ClickableImageEvent : UIEvent<Casino>;
