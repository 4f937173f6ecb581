namespace orvel.game;

/// <summary>The player's mail box.</summary>
public sealed class MailModel() : KeptRecord(
    """{"mailList":[],"mailGameUpdate":null,"lastOpenMailBoxTime":0,"hasReadMailIds":[]}""");
