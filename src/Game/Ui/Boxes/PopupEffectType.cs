namespace orvel.game;

/// <summary>How a box comes and goes.</summary>
public enum PopupEffectType
{
    /// <summary>At once.</summary>
    NONE,
    SLIDE_UP,
    SLIDE_DOWN,
    SLIDE_LEFT,
    SLIDE_RIGHT,
    FADE,
    JELLY,

    /// <summary>The box moves itself, and says itself when it is done.</summary>
    DIY,
}
