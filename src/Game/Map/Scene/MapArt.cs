namespace orvel.game;

/// <summary>
/// Brings a map's pictures to the graphics device behind the curtain, and takes them away when the player leaves it.
/// </summary>
internal static class MapArt
{
    private const string Props = "props";

    /// <summary>The next story and the next level need them soon.</summary>
    private static readonly string[] Likely = [Props, "obstacles", Closeup.Portraits];

    private static DrawList Drawing => World.Current.Drawing;

    /// <summary>
    /// Sends the open areas and the next one to the device, with all else that the home shows. Yields where a frame has enough.
    /// </summary>
    public static IEnumerator<float> Send(MapManager map)
    {
        var all = TexturesNow(map).Concat(ArtDelivery.TexturesIn(AreaScene.Shown));
        for (var art = ArtDelivery.Current.Send(all); art.MoveNext();) yield return art.Current;
        foreach (var folder in Likely)
        {
            for (var art = ArtDelivery.Current.LendWhereRoomIs(ArtDelivery.TexturesIn(folder)); art.MoveNext();) yield return 1;
        }
    }

    public static IEnumerator<float> SendEvents(MapManager map) => ArtDelivery.Current.Lend(TexturesOfEvents(map));

    /// <summary>For what may come before its picture does: a thing of another map, or one of a story.</summary>
    /// <param name="asker">Gone or switched off, it no longer waits.</param>
    /// <param name="look">What it will show.</param>
    /// <param name="show">Shows it, as soon as no frame has to wait for that.</param>
    public static void BringSoon(Component asker, Sprite look, Action? show = null) =>
        BringSoon(asker, [look.Texture], show);

    /// <summary>Leaves a picture's place free until no frame has to wait for it.</summary>
    public static void ShowSoon(Component asker, Image picture, Sprite? look)
    {
        picture.Sprite = look;
        picture.Enabled = false;
        if (look != null) BringSoon(asker, look, () => picture.Enabled |= picture.Sprite == look);
    }

    /// <summary>Where the whole house is open, there is only room for the things and portraits of stories on offer.</summary>
    /// <param name="list">Offers them.</param>
    /// <param name="scenes">Their paths.</param>
    public static void BringStories(Component list, IEnumerable<string> scenes)
    {
        list.StartRoutine(Bring());

        IEnumerator<Wait?> Bring()
        {
            foreach (var scene in scenes.ToList())
            {
                yield return null;
                if (AssetUtility.LoadAsset(scene, false)?.GetComponent<Cutscene>() is not { } story) continue;
                for (var art = ArtDelivery.Current.Lend(story.Art); art.MoveNext();) yield return null;
            }
        }
    }

    public static void BringSoon(Component asker, IEnumerable<Texture> textures, Action? then)
    {
        asker.StartRoutine(Bring());

        IEnumerator<Wait?> Bring()
        {
            var wanted = textures.ToList();
            for (var art = ArtDelivery.Current.Lend(wanted); art.MoveNext();) yield return null;
            while (wanted.Exists(static texture => texture.Device == null && IsOnItsWay(texture))) yield return null;
            then?.Invoke();
        }
    }

    /// <summary>Sends all that the map shows with the next frame, which waits for it.</summary>
    public static void SendAtOnce(MapManager map) => ArtDelivery.Current.SendAtOnce(TexturesNow(map));

    /// <summary>The next map brings what is likely there, where it has room. Until then both maps would be in memory.</summary>
    public static void Drop()
    {
        Drawing.Unwanted.UnionWith(ArtDelivery.TexturesIn([HomePlan.Folder, .. Likely]));
        Drawing.Expected.ExceptWith(Drawing.Unwanted);
    }

    /// <summary>What has been sent away again in the meantime comes when it is drawn, and nobody waits for it.</summary>
    private static bool IsOnItsWay(Texture texture) => Drawing.BringsInTurn && Drawing.Expected.Contains(texture);

    /// <summary>
    /// All styles of some things, for a choice between them, or one. In a finished room, only those are there that it shows.
    /// </summary>
    public static IEnumerable<Texture> TexturesOfLooks(IEnumerable<MapEnviromentObject> things, int? style = null) =>
        things.ToLookup(static thing => thing.MapObjectItem?.areaId, static thing => thing.id)
            .SelectMany(room => AssetStore.Current.SpritesBelow($"{HomePlan.Folder}/{room.Key}")
                .Where(look => HomePlan.OwnerOf(look) is { Index: > 0 } owner
                    && room.Contains(owner.Thing) && (style == null || owner.Index == style)))
            .Select(static look => look.Texture);

    /// <summary>What it shows, and what its next tasks will change.</summary>
    internal static IEnumerable<Texture> TexturesNow(MapManager map)
    {
        // Scenes of everyday life go on after a visit, and have things standing about.
        SceneObject?[] shown = [map.Object, CutsceneManager.Current?.Object];

        // Scenes hide for a while what stands here, such as a boat that has yet to land.
        var hidden = map.MapObjects.Values.OfType<MapEnviromentObject>()
            .Where(thing => thing.MapObjectItem?.IsShow(map.User) == true).Select(thing => thing.CurrSkin).OfType<SceneObject>()
            .SelectMany(look => look.GetComponentsInChildren<SpriteRenderer>(true));
        var drawn = shown.OfType<SceneObject>().SelectMany(thing => thing.GetComponentsInChildren<SpriteRenderer>())
            .Concat(hidden).Select(drawn => drawn.Sprite).OfType<Sprite>();
        var moved = map.Object.GetComponentsInChildren<SkeletonRenderer>().Select(drawn => drawn.Data).Distinct()
            .SelectMany(skeleton => skeleton.Skins).SelectMany(skin => skin.Sprites);
        return TexturesOf(map).Concat(drawn.Concat(moved).Select(sprite => sprite.Texture));
    }

    private static IEnumerable<Texture> TexturesOf(MapManager map)
    {
        var areas = map.mapArea.Values.Where(area => area.IsUnlock)
            .Concat(map.mapArea.Values.Where(area => !area.IsUnlock).Take(1));

        // Large things have a texture for each look, and most of those are never shown.
        var next = TasksOnOffer(map.User);
        var rooms = areas.SelectMany(area => AssetStore.Current.SpritesBelow($"{HomePlan.Folder}/{area.Item.id}")
            .GroupBy(sprite => sprite.Texture)
            .Where(page => page.Count() > 1 || ComesSoon(page.First(), map.User, area.IsUnlock ? next : null))
            .Select(page => page.Key));

        // The list also offers the tasks of other maps, and what a task opens slides in behind it.
        var cards = TaskConfig.Current.items.Values.Where(task => task.activeTaskArr.Append(task.id).Any(next.Contains))
            .Select(task => $"tasks/{task.areaId}");
        return TexturesOfEvents(map).Concat(rooms).Concat(ArtDelivery.TexturesIn(cards.Distinct()));
    }

    /// <summary>
    /// With the last ones that are done: their scenes may still be playing, and their cards have yet to be ticked off.
    /// </summary>
    private static HashSet<string> TasksOnOffer(UserModel user) =>
        [.. TaskConfig.Current.items.Values.Where(task => user.IsActive(task.id)
            ? TaskConfig.Current.GetEffectItems(task.id)?.Any(user.IsActive) != true
            : task.activeTaskArr.All(user.IsActive)).Select(task => task.id)];

    /// <summary>
    /// Whether one of the tasks builds, shows or hides the thing of which this is a look. The choice of styles brings all but the
    /// first and the chosen one.
    /// </summary>
    /// <param name="look">Of a large thing.</param>
    /// <param name="user">Whose home it stands in.</param>
    /// <param name="tasks">None for a room that opens next, and with all that is in it.</param>
    private static bool ComesSoon(Sprite look, UserModel user, HashSet<string>? tasks)
    {
        if (HomePlan.OwnerOf(look) is not { } owner) return true;
        var thing = MapObjectConfig.Current.GetItem(owner.Thing);
        if (owner.Index > 1 && thing?.Skin(user) != owner.Index) return false;
        return tasks == null
            || thing?.activeTasks.SelectMany(static group => group).Concat(thing.showTasks).Concat(thing.hideTasks)
                .Any(tasks.Contains) == true;
    }

    /// <summary>
    /// Of those that run, and those that begin as soon as the player is here. An event's own map is only needed there.
    /// </summary>
    private static IEnumerable<Texture> TexturesOfEvents(MapManager map)
    {
        var beginning =
            EventCalendar.Current.RunningFor(GameManager.Instance.User?.CurrMaxLevel ?? 0)
                .Select(ActivityConfig.TypeOf).ToHashSet();
        return LiveEvent.All.Where(each => beginning.Contains(each.Type)
                || ActivityManager.Instance.GetUserModel(each.Type)?.HasMoreToShow == true)
            .SelectMany(each => each.Art).Append("events/stopwatch").SelectMany(ArtDelivery.SpritesOf)
            .Where(
                sprite => map.MapKey == nameof(MapType.BeachParty)
                    || !sprite.Name.StartsWith(HomePlan.Folder + "/", StringComparison.Ordinal)).Select(sprite => sprite.Texture);
    }
}
