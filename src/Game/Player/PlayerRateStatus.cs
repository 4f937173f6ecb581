namespace orvel.game;

/// <summary>When the player was asked for a rating.</summary>
public sealed class PlayerRateStatus() : KeptRecord("""{"playerRateTimes":0,"triggerOnTask":false,"needPopUpBox":false}""");
