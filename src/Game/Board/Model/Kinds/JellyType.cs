namespace orvel.game;

/// <summary>Sub type of a plain piece.</summary>
public enum JellyType
{
    Normal = 0,
    /// <summary>Takes its first colour together with the others of its group.</summary>
    ColorGroup = 1,
}
