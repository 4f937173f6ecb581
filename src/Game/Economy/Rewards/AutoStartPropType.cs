namespace orvel.game;

/// <summary>Special pieces that a level starts with by itself.</summary>
public enum AutoStartPropType
{
    None,
    Line,
    Square,
    ColorBomb,
    Count,
}
