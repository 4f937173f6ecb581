namespace orvel.game;

/// <summary>
/// What a button is for, seen in its colour: green goes on, gold buys, red gives up, blue does anything else, pale wood keeps in
/// the background.
/// </summary>
public enum ButtonLook
{
    Green,
    Gold,
    Red,
    Blue,
    Pale,
}
