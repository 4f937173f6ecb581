namespace orvel.game;

/// <summary>How far the player is with the bonus levels.</summary>
public sealed class BonusLevelState : KeptRecord;
