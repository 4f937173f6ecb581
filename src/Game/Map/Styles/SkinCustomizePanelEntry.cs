namespace orvel.game;

/// <summary>Why the choice of styles was opened.</summary>
public enum SkinCustomizePanelEntry
{
    None = -1,
    Task,
    Edit,
    LongPress,
}
