/*
 * Copies the reward template under a parent, fills in picture and amount, and sets up its flight
 * by the kind of reward.
 */
namespace orvel.game;

/// <content>Rewards that can be taken.</content>
public static partial class AssetUtility
{
    /// <summary>A reward with its picture and amount, which knows how it flies to its counter.</summary>
    public static SceneObject? CreateRewardItem(SystemAwardItem item, SceneObject? parent = null)
    {
        // Null here means that the template is missing or no copy was made; callers then get null.
        if (LoadAsset("UIRewardAnimation/RewardItem", false)?.Copy(parent) is not { } made)
        {
            GameDebug.LogError("[AssetUtility] RewardItem is null.");
            return null;
        }

        // A reward type without a picture sets the sprite to null.
        if (made.GetComponentInChildren<Image>() is { } image) image.Sprite = CreateSystemItem(item.type, item.subType);
        if (made.GetComponentInChildren<Label>() is { } amount) amount.Text = item.numToString();
        // Without a FlyProp the item is still returned, with picture and amount but no flight
        // settings.
        if (made.GetComponentInChildren<FlyProp>() is not { } fly) return made;

        var isLife = item.type is SysteItemType.Energy or SysteItemType.UnlimitEnergy;
        fly.item = item;
        // Both energy types are caught by the first arm; diamonds get an empty curve name, and
        // everything else shares one curve.
        fly.customCurve = item.type switch
        {
            _ when isLife => "Heart_flying",
            SysteItemType.Diamond => "",
            _ => "IceCreamProp_Fly",
        };
        fly.customParticle = isLife ? "Effects/Particle/Gold/Heart_flying_Particle" : "Effects/Particle/Gold/Gold_flying_y";
        return made;
    }
}
