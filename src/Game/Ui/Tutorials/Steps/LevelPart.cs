namespace orvel.game;

/// <summary>What a lesson's "gameObjNames" can lift out of the dark in a level.</summary>
public enum LevelPart
{
    moves,
    target,
    propSpoon,
}
