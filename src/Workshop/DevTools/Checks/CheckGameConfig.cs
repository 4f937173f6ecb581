/*
 * Offers two checks that a cheat command can start. CheckAreaId reads the area, object and skin
 * tables as raw rows through GetDataDic, compares the objects in the scene with them, then the
 * skins, then the icons. MapConfigCheck works on the parsed configs instead and needs no loaded
 * map. Findings of the first go through Report, which fills one of the text constants.
 */
namespace orvel.game;

/// <summary>Holds the tables of the home against each other and against the map that is loaded. It only logs.</summary>
public static class CheckGameConfig
{
    internal const string UnknownObject = "Object表中 Object(\"{0}\") 在 Brumeenv 对应的路径下找不到";
    internal const string WrongArea = "Object表中 Object(\"{0}\") 在 areaId 与BRUMEENV 下的 路径不相符 ";
    internal const string NoObjects = "皮肤\"{0}\"的 物品 为空";
    internal const string MissingObject = "皮肤的Obj(\"{0}\") , 的obj(\"{1}\")没有在 Object表中找到";
    internal const string TooEarly = "皮肤\"{0}\"的area({1}) 在物品所在area({2})之前";
    internal const string NoIcon = "此皮肤找不到icon           {0}";

    /// <summary>
    /// Gives an empty dictionary, not null, when the table is missing or has no rows, so callers
    /// can go on. A document with more or fewer than one top object is logged, but its first object
    /// is still used. Rows without a value are left out.
    /// </summary>
    public static Dictionary<string, CustomJSONObject> GetDataDic(string name)
    {
        if (GameConfig.GetConfigCompeleteScene(name) is not { } document)
        {
            GameDebug.LogError($"[{name}] Init ObjectConfig is null");
            return [];
        }

        if (document.Count != 1) GameDebug.LogError($"[{name}] Init ObjectConfig should has only one object.");
        if (document.Values.FirstOrDefault()?.dict is { Count: > 0 } rows)
        {
            return rows.Where(row => row.Value != null).ToDictionary(row => row.Key, row => row.Value!);
        }

        GameDebug.LogError($"[{name}] Init ObjectConfig has no items.");
        return [];
    }

    public static void CheckAreaId()
    {
        var orders = GetDataDic("AreaConfig").ToDictionary(row => row.Key, row => row.Value.GetInt("order", 0));
        var areas = GetDataDic("ObjectConfig").ToDictionary(row => row.Key, row => row.Value.GetString("areaId", ""));
        var skins = GetDataDic("SkinConfig");
        // The place check needs the scene, so without the home the whole check ends here, skins
        // and icons included.
        if (World.Current.Scenes.Find("BrumeEnv") is not { } root)
        {
            GameDebug.LogError("[CheckGameConfig] The home is not loaded.");
            return;
        }

        foreach (var thing in root.GetComponentsInChildren<MapEnviromentObject>()) CheckPlace(thing.Object, root, areas);
        // CheckObjects reads the orders by index, so an area that has no row throws. That ends the
        // check before the icons, as the remaining comparisons would rest on an incomplete table.
        try
        {
            foreach (var (id, skin) in skins) CheckObjects(id, skin, areas, orders);
        }
        catch (KeyNotFoundException error)
        {
            GameDebug.LogError("[CheckGameConfig] The area table lacks a row. " + error.Message);
            return;
        }

        foreach (var icon in skins.Values.Select(skin => $"{skin.GetString("areaId", "")}/{skin.GetString("icon", "")}"))
        {
            if (AssetUtility.CreateSkinImage(icon) == null) Report(NoIcon, icon);
        }
    }

    /// <summary>Objects wait only for tasks that exist, and every close-up has somebody in it.</summary>
    public static void MapConfigCheck()
    {
        foreach (var item in MapObjectConfig.Current.GetItemKeys().Select(MapObjectConfig.Current.GetItem))
        {
            foreach (var task in item!.activeTasks.SelectMany(group => group))
            {
                // An empty task id stands for no condition and is passed over.
                if (task.Length > 0 && !TaskConfig.Current.items.ContainsKey(task))
                    GameDebug.LogError("[Cheat]MapConfigCheck: MapObjectItem activeTask = null! MapObjectItem = " + item);
            }
        }

        // All is true for an empty list as well, so a close-up without any object ids is reported
        // like one whose ids are all blank.
        foreach (var item in CloseupConfig.Current.items.Values.Where(item => item.objectId.All(string.IsNullOrEmpty)))
            GameDebug.LogError("[Cheat]MapConfigCheck: CloseupItem count == 0, item = " + item);
    }

    internal static void CheckObjects(
        string id, CustomJSONObject skin, Dictionary<string, string> areas, Dictionary<string, int> orders)
    {
        var objects = JsonSets.Texts(skin.Get("objs")).ToArray();
        if (objects.Length == 0) Report(NoObjects, id);
        foreach (var missing in objects.Where(name => !areas.ContainsKey(name))) Report(MissingObject, id, missing);
        // Objects missing from the table have been reported above and drop out here. If none is
        // left there is no latest area, and nothing to compare.
        if (objects.Select(areas.GetValueOrDefault).OfType<string>().MaxBy(area => orders[area]) is not { } latest) return;
        var own = skin.GetString("areaId", "");
        // With the orders Entrance 1, Hall 2 and Garden 3, a skin of Hall with an object in Garden
        // is reported, since 2 is below 3 and above 1. A skin of Entrance, or of an area ordered
        // before it, is exempt.
        if (orders[own] < orders[latest] && orders[own] > orders["Entrance"]) Report(TooEarly, id, own, latest);
    }

    /// <summary>
    /// Climbs from the object to the ancestor directly under the root, whose name must be the
    /// area's with "Prefab" behind it: area "Hall" expects "HallPrefab". The object must be the
    /// root or lie below it, or the climb would run out of parents.
    /// </summary>
    private static void CheckPlace(SceneObject thing, SceneObject root, Dictionary<string, string> areas)
    {
        var top = thing;
        while (top != root && top.Parent != root) top = top.Parent!;
        if (!areas.TryGetValue(thing.Name, out var area)) Report(UnknownObject, thing.Name);
        else if (top.Name != area + "Prefab") Report(WrongArea, thing.Name);
    }

    private static void Report(string text, params object[] values) => GameDebug.LogError(ToolTexts.Say(text, values));
}
