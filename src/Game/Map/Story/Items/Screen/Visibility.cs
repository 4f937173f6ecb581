namespace orvel.game;

/// <summary>What an item does with a part of the screen.</summary>
public enum Visibility
{
    Show,
    Hide,
}
