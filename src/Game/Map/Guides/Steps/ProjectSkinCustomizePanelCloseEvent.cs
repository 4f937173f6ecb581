namespace orvel.game;

/// <summary>Closes the choice of styles.</summary>
public sealed class ProjectSkinCustomizePanelCloseEvent : ProjectBaseEvent
{
    public override void Execute() => SkinCustomizePanel.Current?.Hide();
}
