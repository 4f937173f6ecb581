namespace orvel.game;

/// <summary>Gives a thing one of its looks, or a person an outfit.</summary>
public sealed class MapEnvironmentObjectSetSkin : LastingItem
{
    public int index { get; set; }

    /// <summary>True makes it the player's choice as well.</summary>
    public bool changeUserModel { get; set; }

    private MapObject? Thing => Actor.OrNull()?.GetComponent<MapObject>();

    protected override void Give(UserModel user)
    {
        if (changeUserModel && Thing?.MapObjectItem is { skinId.Length: > 0 } item)
        {
            user.GetSkinStatus(item.skinId).CurrSkin = index;
        }
    }

    protected override void Show() => Thing?.SetSkin(index);
}
