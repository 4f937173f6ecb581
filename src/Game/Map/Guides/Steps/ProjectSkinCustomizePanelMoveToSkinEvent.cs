namespace orvel.game;

/// <summary>Scrolls the choice of styles to one of them.</summary>
public sealed class ProjectSkinCustomizePanelMoveToSkinEvent : ProjectBaseEvent
{
    public int skinIndex { get; init; }

    public override void Execute() => SkinCustomizePanel.Current?.MoveToSkin(skinIndex);
}
