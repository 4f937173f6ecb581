/*
 * Ties one entry of the style panel to a style and its status; UpdateItem must run first, since
 * UpdateSelected and OnClick read the fields it sets.
 */
namespace orvel.game;

/// <summary>One style to choose.</summary>
public sealed class SkinChoiceItem : Component
{
    private SkinItem _skinItem = null!;
    private SkinStatus _skinStatus = null!;

    public required Image icon { get; init; }

    public required SceneObject _new { get; init; }

    public required SceneObject _selected { get; init; }

    public void UpdateItem(SkinStatus status, SkinItem skinItem)
    {
        _skinStatus = status;
        _skinItem = skinItem;
        Object.Name = $"{skinItem.index}";
        MapArt.ShowSoon(this, icon, AssetUtility.CreateSkinImage(skinItem.icon)?.Painted);
    }

    public void UpdateSelected(bool isSelected)
    {
        _selected.SetActive(isSelected);
        _new.SetActive(!isSelected && _skinStatus.IsNewUnlockSkin(_skinItem.index));
    }

    public void OnClick()
    {
        if (_selected.ActiveSelf) return;
        // Must come before SelectItem, which refreshes the entries: once another is selected, this
        // one no longer counts as new.
        _skinStatus.RemoveNewUnlockSkin(_skinItem.index);
        SkinCustomizePanel.Current?.SelectItem(this);
    }
}
