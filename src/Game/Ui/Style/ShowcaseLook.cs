namespace orvel.game;

/// <summary>The colour behind what is on show: blue for things, rose for lives, violet for what is special.</summary>
public enum ShowcaseLook
{
    Blue,
    Rose,
    Violet,
}
