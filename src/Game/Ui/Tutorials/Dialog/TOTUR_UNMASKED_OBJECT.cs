namespace orvel.game;

/// <summary>Over which part of the level's sign a tutorial has cut a hole.</summary>
public enum TOTUR_UNMASKED_OBJECT
{
    Targets,
    Moves,
    Other,
}
