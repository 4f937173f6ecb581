using System.Globalization;

namespace orvel.game;

/// <summary>One style of one piece of furniture.</summary>
public sealed class SkinItem(CustomJSONObject row)
{
    /// <summary>The piece of furniture.</summary>
    public string id { get; } = row.GetString("id", "");

    /// <summary>The number of the style.</summary>
    public int index { get; } = row.GetInt("index", 0);

    /// <summary>Free as the first choice for this piece.</summary>
    public bool initFree { get; } = row.GetBool("initFree", false);

    /// <summary>Coins.</summary>
    public int coinCost { get; } = row.GetInt("coin", 0);

    /// <summary>The area whose name is shown with it.</summary>
    public string location { get; } = row.GetString("location", "");

    public string editorIcon { get; } = row.GetString("editorIcon", "");

    public string icon { get; } = $"{row.GetString("areaId", "")}/{row.GetString("icon", "")}";

    public IReadOnlyList<string> cutsceneIds { get; } = [.. JsonSets.Texts(row.Get("cutscene"))];

    /// <summary>The objects of the map that show it.</summary>
    public IReadOnlyList<string> objs { get; } = [.. JsonSets.Texts(row.Get("objs"))];

    public string furnitureType { get; } = row.GetString("furnitureType", "");

    public string Name => LangConfig.Current.GetLangByKey("skin.name." + GetKey());

    public string FurnitureTypeName => LangConfig.Current.GetLangByKey("furnitureType.name." + furnitureType);

    /// <summary>One of its cutscenes by chance; empty without any.</summary>
    public string CutsceneId => StringUtil.GetRandomValue(cutsceneIds) ?? "";

    /// <summary>1 where it can be found in a neighbour's home; any other number picks the text that says why not.</summary>
    public int unlockByVisit { get; } = row.GetInt("unlockByVisit", 0);

    /// <summary>Splits "couch_2" into the piece and the style; an empty id where the key has another form.</summary>
    public static bool GetIdAndIndex(string key, out string id, out int index)
    {
        var parts = key.Split('_');
        index = 0;
        var isKey = parts.Length == 2
            && int.TryParse(parts[1], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out index);
        id = isKey ? parts[0] : "";
        return isKey;
    }

    public static bool IsLacking(string key, UserModel user) =>
        GetIdAndIndex(key, out var id, out var index) && !user.GetSkinStatus(id).IsOwnSkin(index);

    /// <summary>The first style among rewards that the player lacks, such as "BedroomBed_4".</summary>
    public static string? FindNew(IEnumerable<SystemAwardItem> rewards, UserModel user) =>
        rewards.Where(reward => reward.type == SysteItemType.Skin).Select(reward => $"{reward.subType}")
            .FirstOrDefault(key => IsLacking(key, user));

    public string GetKey() => $"{id}_{index}";

    public bool CanUnlockByVisit() => unlockByVisit == 1;
}
