namespace orvel.game;

/// <summary>The player's mail box.</summary>
public sealed class MailModel : KeptRecord;
