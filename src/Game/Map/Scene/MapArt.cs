namespace orvel.game;

/// <summary>Brings a map's pictures to the graphics device behind the curtain, and takes them away when the player leaves it.</summary>
internal static class MapArt
{
    private static DrawList Drawing => World.Current.Drawing;

    /// <summary>Begins to read the open areas and the next one. While the map loads they also go to the device, with all else that it shows.</summary>
    public static void Want(MapManager map, bool isLoading)
    {
        var areas = map.mapArea.Values.Where(area => area.IsUnlock).Concat(map.mapArea.Values.Where(area => !area.IsUnlock).Take(1));

        // Floors and walls have a texture for each look, and most of those are never shown.
        var sprites = areas.SelectMany(area => AssetStore.Current.SpritesBelow($"{HomePlan.Folder}/{area.Item.id}"))
            .GroupBy(sprite => sprite.Texture).Where(page => page.Count() > 1).Select(page => page.First());
        if (isLoading) sprites = sprites.Concat(map.Object.GetComponentsInChildren<SpriteRenderer>().Select(drawn => drawn.Sprite).OfType<Sprite>());
        foreach (var texture in sprites.Select(sprite => sprite.Texture).Distinct())
        {
            Drawing.Unwanted.Remove(texture);
            if (isLoading) Drawing.Expected.Add(texture);
            else texture.Prepare();
        }
    }

    public static void Drop()
    {
        Drawing.Unwanted.UnionWith(AssetStore.Current.SpritesBelow(HomePlan.Folder).Select(sprite => sprite.Texture));
        Drawing.Expected.ExceptWith(Drawing.Unwanted);
    }
}
