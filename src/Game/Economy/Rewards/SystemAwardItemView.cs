/*
 * Fills the parts of a reward's view from one SystemAwardItem. UpdateView stores the item and runs
 * three independent steps for picture, amount and furniture details, each of which skips parts
 * that are not there. It can be called again with another item, since the furniture block is
 * switched both on and off.
 */
namespace orvel.game;

/// <summary>Shows one reward: its picture, its amount and, for a piece of furniture, its name and place.</summary>
public sealed class SystemAwardItemView : Component
{
    public Label? awardBottomText { get; set; }

    public Image? awardImage { get; set; }

    /// <summary>Holds what only furniture has.</summary>
    public SceneObject? skinInfoRootView { get; set; }

    /// <summary>The sign that marks the furniture while the house is being changed.</summary>
    public Image? skinInfoEditerImage { get; set; }

    public Label? skinInfoNameText { get; set; }

    public Label? skinInfoLocationText { get; set; }

    public SystemAwardItem? awardItem { get; private set; }

    public void UpdateView(SystemAwardItem item)
    {
        awardItem = item;
        UpdateAwardIcon(item);
        UpdateAwardText(item);
        UpdateSkinInfo(item);
    }

    private void UpdateAwardIcon(SystemAwardItem item)
    {
        if (!awardImage.Exists()) return;
        awardImage.Sprite = AssetUtility.CreateSystemItem(item.type, item.subType);
        // Without a picture for the item the image is turned off, so that no empty or earlier one
        // shows.
        awardImage.Enabled = awardImage.Sprite != null;
        // Sized after the sprite is set, as the native size comes from it; furniture is then shown
        // at double scale.
        awardImage.SetNativeSize().Object.LocalScale = new(item.type == SysteItemType.Skin ? 2 : 1);
    }

    private void UpdateAwardText(SystemAwardItem item)
    {
        // Furniture gives an empty text here, and 5400 seconds of unlimited lives read as 2 hours,
        // because numToString rounds up.
        if (awardBottomText.Exists()) awardBottomText.Text = item.numToString();
    }

    private void UpdateSkinInfo(SystemAwardItem item)
    {
        if (!skinInfoRootView.Exists()) return;
        // Looked up for every kind of reward; whatever is no known skin finds nothing, and the
        // block is hidden.
        var skin = SkinConfig.Current.GetItem(item.subType.ToString()!);
        skinInfoRootView.SetActive(skin != null);
        if (skin == null) return;
        if (skinInfoEditerImage.Exists()) skinInfoEditerImage.Sprite = AssetUtility.CreateEditorViewIcon(skin.editorIcon);
        if (skinInfoNameText.Exists()) skinInfoNameText.Text = skin.Name;
        if (skinInfoLocationText.Exists()) skinInfoLocationText.Text = AreaItem.GetAreaName(skin.location);
    }
}
