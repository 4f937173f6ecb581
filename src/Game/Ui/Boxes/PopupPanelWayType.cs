namespace orvel.game;

/// <summary>How whoever opens or closes a box wants it to come and go.</summary>
public enum PopupPanelWayType
{
    /// <summary>It pops.</summary>
    Normal,

    /// <summary>It fades, for boxes that come back from another one.</summary>
    Recover,
    SLIDE_UP,
    SLIDE_DOWN,
    SLIDE_LEFT,
    SLIDE_RIGHT,
}
