namespace orvel.game;

/// <summary>What a step's "gameObjNames" can lift out of the dark: parts of the level, and of the box before it.</summary>
public enum TutorPart
{
    moves,
    target,
    propSpoon,
    start,
    startStrip,
    startSquare,
    startColor,
}
