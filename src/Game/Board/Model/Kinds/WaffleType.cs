namespace orvel.game;

/// <summary>Sub type of a waffle.</summary>
public enum WaffleType
{
    Normal = 0,
    Target = 1,
}
