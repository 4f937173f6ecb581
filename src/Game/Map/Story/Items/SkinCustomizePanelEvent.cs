/*
 * Opens the style panel for one skin and ends when the panel reports that it has hidden, which
 * lets the scene go on. The skip bars are away meanwhile.
 */
namespace orvel.game;

/// <summary>Holds the scene until the player has chosen a style.</summary>
public sealed class SkinCustomizePanelEvent : PausingItem, IQuestion
{
    public string skinID { get; set; } = "";

    public bool IsAnswered => MapManager.Current!.User.GetSkinStatus(skinID).HasChosen;

    /// <summary>
    /// A replay does not open the panel, nor does a question that the scene no longer asks.
    /// </summary>
    protected override bool CanTrigger() => SkinCustomizePanel.Current != null && Timeline.State != TimelineState.Replaying
        && ((Cutscene)Timeline).StillAsks(this);

    protected override void StartAction()
    {
        SkinCustomizePanel.Current!.Hided += OnHided;
        SkinCustomizePanel.Current.Show(skinID, false, SkinCustomizePanelEntry.Task);
        EventManager.ExecuteEvent(SkinCustomizePanel.UpdateEditerSkinEvent, skinID, SkinCustomizePanelEntry.Task);
        BlackBar.Current?.Hide();
    }

    protected override void EndAction()
    {
        // Unsubscribed here, so that a later hiding of the panel does not end this item again.
        SkinCustomizePanel.Current?.Hided -= OnHided;
        // An inactive timeline gets no bars back.
        if (Timeline.State != TimelineState.Inactive) BlackBar.Current?.Show();
    }

    private void OnHided(SkinCustomizePanel panel, EventArgs arguments) => End();
}
