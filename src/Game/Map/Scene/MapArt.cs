namespace orvel.game;

/// <summary>Brings a map's pictures to the graphics device behind the curtain, and takes them away when the player leaves it.</summary>
internal static class MapArt
{
    private static DrawList Drawing => World.Current.Drawing;

    /// <summary>Begins to read the open areas and the next one.</summary>
    public static void Want(MapManager map)
    {
        foreach (var texture in TexturesOf(map))
        {
            Drawing.Unwanted.Remove(texture);
            texture.Prepare();
        }
    }

    /// <summary>Sends the same to the device, with all else that the map shows. Yields where a frame has enough.</summary>
    public static IEnumerator<float> Send(MapManager map) =>
        ArtDelivery.Send(TexturesOf(map).Concat(map.Object.GetComponentsInChildren<SpriteRenderer>().Select(drawn => drawn.Sprite?.Texture).OfType<Texture>()));

    public static void Drop()
    {
        Drawing.Unwanted.UnionWith(AssetStore.Current.SpritesBelow(HomePlan.Folder).Select(sprite => sprite.Texture));
        Drawing.Expected.ExceptWith(Drawing.Unwanted);
    }

    private static IEnumerable<Texture> TexturesOf(MapManager map)
    {
        var areas = map.mapArea.Values.Where(area => area.IsUnlock).Concat(map.mapArea.Values.Where(area => !area.IsUnlock).Take(1));

        // Floors and walls have a texture for each look, and most of those are never shown.
        var rooms = areas.SelectMany(area => AssetStore.Current.SpritesBelow($"{HomePlan.Folder}/{area.Item.id}"))
            .GroupBy(sprite => sprite.Texture).Where(page => page.Count() > 1).Select(page => page.Key);
        return TexturesOfEvents().Concat(rooms);
    }

    private static IEnumerable<Texture> TexturesOfEvents()
    {
        var running = LiveEvent.All.Where(each => ActivityManager.Instance.GetIsResReady(each.Type)).ToList();
        var shared = running.Count > 0 ? [AssetStore.Current.Sprite("events/stopwatch")] : Array.Empty<Sprite>();
        return running.SelectMany(each => each.Art).SelectMany(AssetStore.Current.SpritesBelow).Concat(shared).Select(sprite => sprite.Texture);
    }
}
