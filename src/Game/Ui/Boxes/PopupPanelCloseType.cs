namespace orvel.game;

/// <summary>How the player left a box.</summary>
public enum PopupPanelCloseType
{
    Close,
    OK,

    /// <summary>On to another box.</summary>
    Goto,
}
