/*
 * Looks up the style that the visited home shows for a piece, fills the card with it, unlocks it
 * for the running player and saves, then plays the sound and the card's animation.
 */
namespace orvel.game;

/// <summary>The card that tells of a style found in a neighbour's home. Showing it is what unlocks the style.</summary>
public sealed class MapVisitUnlockSkinItem : Component
{
    public required UIElementEffect showAnimator { get; init; }

    public required Image unlockIcon { get; init; }

    public required UITextLanguage unlockDes { get; init; }

    public required UITextLanguage unlockFurnitureType { get; init; }

    public void Show(string id)
    {
        // An id without a configured style ends the call here, before anything is unlocked, saved
        // or shown.
        if (SkinConfig.Current.GetItem(id, MapManager.Current!.User.GetSkinStatus(id).CurrSkin) is not { } style) return;
        unlockDes.arg = style.Name;
        unlockDes.Refresh(false);
        unlockFurnitureType.langKeyTail = style.furnitureType;
        unlockIcon.Sprite = AssetUtility.CreateSkinImage(style.icon)?.Painted;
        GameManager.Instance.User!.GetSkinStatus(id).UnlockSkin(style.index, TrackGotSource.Visit, true);
        GameManager.Instance.SaveData();
        PlatformSocial.Instance.TryGotVisitUnlockSkinAchievement(id);
        SoundManager.Instance?.GainStar();
        showAnimator.ShowAnim();
    }
}
