namespace orvel.game;

/// <summary>All achievements, with a tick for each that the player has earned.</summary>
[Box("Popup/AchievementBox")]
public sealed class AchievementBox : PopupPanel
{
    public required Label title { get; init; }

    /// <summary>The pattern of all rows: its children are "Text" and "Tick".</summary>
    public required SceneObject row { get; init; }

    public void OnClose() => PopupPanelManager.Current?.HideAchievementBox(this);

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        title.Text = LocalAchievements.Progress;
        foreach (var old in row.Parent!.Children.Where(child => child != row).ToList()) old.DestroyNow();
        foreach (var id in PlatformSocial.Ids)
        {
            var shown = row.Copy(row.Parent);
            shown.Name = id;
            shown.SetActive(true);
            shown.Find("Text")!.GetComponent<Label>()!.Text = LocalAchievements.NameOf(id);
            shown.Find("Tick")!.SetActive(LocalAchievements.IsCompleted(id));
        }

        row.SetActive(false);
    }
}
