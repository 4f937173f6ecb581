namespace orvel.game;

/// <summary>What a lesson's "gameObjNames" can lift out of the dark in the box before a level.</summary>
public enum StartPart
{
    start,
    startStrip,
    startSquare,
    startColor,
}
