namespace orvel.game;

/// <summary>What can float over somebody's head.</summary>
public enum FloatEmojiType
{
    Happy,
    Angry,
    Sleeping,
    Surprise,
}
