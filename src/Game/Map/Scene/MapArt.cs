namespace orvel.game;

/// <summary>
/// Brings a map's pictures to the graphics device behind the curtain, and takes them away when the player leaves it.
/// </summary>
internal static class MapArt
{
    private static DrawList Drawing => World.Current.Drawing;

    /// <summary>Begins to read the open areas and the next one.</summary>
    public static void Want(MapManager map)
    {
        foreach (var texture in TexturesOf(map)) Want(texture);
    }

    /// <summary>For a box that may show a thing of another map: reads its picture, and sends it when that has had time.</summary>
    public static void BringSoon(Component box, Sprite look)
    {
        const float ToRead = 0.4f;
        Want(look.Texture);
        box.After(ToRead, () => Drawing.Expected.Add(look.Texture));
    }

    /// <summary>Sends the same to the device, with all else that the home shows. Yields where a frame has enough.</summary>
    public static IEnumerator<float> Send(MapManager map) =>
        ArtDelivery.Send(TexturesNow(map).Concat(new AreaScene().Textures()));

    /// <summary>Sends all that the map shows with the next frame, which waits for it.</summary>
    public static void SendAtOnce(MapManager map)
    {
        Drawing.Expected.UnionWith(TexturesNow(map));
        Drawing.Unwanted.ExceptWith(Drawing.Expected);
    }

    public static void Drop()
    {
        Drawing.Unwanted.UnionWith(AssetStore.Current.SpritesBelow(HomePlan.Folder).Select(sprite => sprite.Texture));
        Drawing.Expected.ExceptWith(Drawing.Unwanted);
    }

    private static void Want(Texture texture)
    {
        Drawing.Unwanted.Remove(texture);
        texture.Prepare();
    }

    private static IEnumerable<Texture> TexturesNow(MapManager map) =>
        TexturesOf(map).Concat(
            map.Object.GetComponentsInChildren<SpriteRenderer>().Select(drawn => drawn.Sprite?.Texture).OfType<Texture>());

    private static IEnumerable<Texture> TexturesOf(MapManager map)
    {
        var areas = map.mapArea.Values.Where(area => area.IsUnlock)
            .Concat(map.mapArea.Values.Where(area => !area.IsUnlock).Take(1));

        // A room's last scene plays when its last task is already done.
        var tasks = TaskConfig.Current.items;
        var inWork = tasks.Values.Where(task => !map.User.IsActive(task.id))
            .SelectMany(task => task.activeTaskArr.Append(task.id))
            .Select(id => tasks.GetValueOrDefault(id)?.areaId).ToHashSet();

        // Floors and walls have a texture for each look, and most of those are never shown once a room is done.
        var rooms = areas.SelectMany(area => AssetStore.Current.SpritesBelow($"{HomePlan.Folder}/{area.Item.id}")
            .GroupBy(sprite => sprite.Texture)
            .Where(page => page.Count() > 1 || inWork.Contains(area.Item.id)).Select(page => page.Key));
        return TexturesOfEvents().Concat(rooms);
    }

    /// <summary>Those that run, and those that begin as soon as the player is here.</summary>
    private static IEnumerable<Texture> TexturesOfEvents()
    {
        var beginning =
            EventCalendar.Current.RunningFor(GameManager.Instance.User?.CurrMaxLevel ?? 0)
                .Select(ActivityConfig.TypeOf).ToHashSet();
        return LiveEvent.All.Where(each => beginning.Contains(each.Type) || ActivityManager.Instance.GetIsResReady(each.Type))
            .SelectMany(each => each.Art).Append("events/stopwatch").SelectMany(SpritesOf).Select(sprite => sprite.Texture);
    }

    private static IReadOnlyList<Sprite> SpritesOf(string art) =>
        AssetStore.Current.HasSprite(art) ? [AssetStore.Current.Sprite(art)] : AssetStore.Current.SpritesBelow(art);
}
