/*
 * Shows one entry for each id in PlatformSocial, copied from a pattern item and filled from
 * LocalAchievements. The entries are built anew at every opening, so they show what is earned at
 * that moment.
 */
namespace orvel.game;

/// <summary>All achievements, each with its medal.</summary>
[Box("Popup/AchievementBox", Art = ["tasks"])]
public sealed class AchievementBox : PopupPanel
{
    /// <summary>The gold on which an earned one stands.</summary>
    private static readonly Color Earned = Color.Hex("#ffd873");

    public required Label title { get; init; }

    /// <summary>The pattern of all: a "Medal" with its "Picture" and a "Tick", and a "Text" below.</summary>
    public required SceneObject item { get; init; }

    public void OnClose() => PopupPanelManager.Current?.HideAchievementBox(this);

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        title.Text = LocalAchievements.Progress;
        // The pattern is spared, as the new entries are copied from it. ToList fixes the list
        // first, because destroying a child changes the children being walked through.
        foreach (var old in item.Parent!.Children.Where(child => child != item).ToList()) old.DestroyNow();
        foreach (var id in PlatformSocial.Ids) Show(item.Copy(item.Parent), id);
        item.SetActive(false);
    }

    private static void Show(SceneObject shown, string id)
    {
        shown.Name = id;
        // From the second opening on the pattern is already inactive, so each copy has to be
        // switched on.
        shown.SetActive(true);
        shown.Find("Text")!.GetComponent<Label>()!.Text = LocalAchievements.NameOf(id);
        // One not yet earned keeps the pattern's tint.
        if (LocalAchievements.IsCompleted(id)) shown.Find("Field")!.GetComponent<Image>()!.Tint = Earned;
        shown.Find("Medal/Tick")!.SetActive(LocalAchievements.IsCompleted(id));
        var picture = shown.Find("Medal/Picture")!.GetComponent<Image>()!;
        LocalAchievements.MedalOf(id).ShowIn(picture);
        picture.Grey = shown.Find("Medal")!.GetComponent<Image>()!.Grey = LocalAchievements.IsCompleted(id) ? 0 : 1;
    }
}
