using System.Globalization;

namespace orvel.game;

/// <summary>An amount of one thing that the player gets or pays.</summary>
public sealed class SystemAwardItem
{
    public SystemAwardItem(SysteItemType type, object? subType, int num)
    {
        this.type = type;
        this.subType = subType ?? 0;
        this.num = num;
    }

    /// <param name="systemId">An item id such as Prop-Spoon.</param>
    public SystemAwardItem(string systemId, int num)
    {
        UserModel.GetTypeBySystemId(systemId, out var kind, out var sort);
        type = kind;
        subType = sort;
        this.num = num;
    }

    public SystemAwardItem(SystemAwardItem item)
        : this(item.type, item.subType, item.num) => trackSource = item.trackSource;

    public TrackGotSource trackSource { get; set; }

    public SysteItemType type { get; }

    /// <summary>Which one: a value of the booster kinds, the key of a skin, else 0.</summary>
    public object subType { get; set; }

    /// <summary>Pieces, coins or, for unlimited lives, seconds.</summary>
    public int num { get; set; }

    /// <summary>
    /// Reads a reward such as "Prop-Spoon-3". What can't be read, or would take something away, is logged and grants nothing.
    /// </summary>
    public static SystemAwardItem? TryRead(string text, TrackGotSource trackSource)
    {
        var parts = text.Split('-');
        if (parts.Length == 3 && !text.Contains(',') && Enum.TryParse<SysteItemType>(parts[0], out var type)
            && Enum.IsDefined(type)
            && int.TryParse(parts[2], NumberStyles.None, CultureInfo.InvariantCulture, out var num)
            && UserModel.GetSystemItemSubtype(type, parts[1]) is { } subType && NamesSomething(subType))
        {
            return new(type, subType, num) { trackSource = trackSource };
        }

        GameDebug.LogError($"\"{text}\" is no reward and gives nothing.");
        return null;
    }

    /// <summary>The same for the form of tables and documents, which may name the reason itself.</summary>
    public static SystemAwardItem? TryRead(CustomJSONObject? json, TrackGotSource? trackSource = null)
    {
        if (json is not { isDict: true }) return TryRead(json?.ToString() ?? "", trackSource ?? TrackGotSource.none);
        var named = int.TryParse(json.GetString("trackSource", ""), out var number)
            ? (TrackGotSource)number
            : TrackGotSource.none;
        return TryRead($"{json.Get("type")}-{json.Get("subType")}-{json.Get("num")}", trackSource ?? named);
    }

    /// <summary>All rewards of a list that can be read.</summary>
    public static SystemAwardItem[] ReadList(CustomJSONObject? json, TrackGotSource? trackSource = null) =>
        [.. (json?.list ?? []).Select(item => TryRead(item, trackSource)).OfType<SystemAwardItem>()];

    /// <summary>The sum of one kind in a list; of every sort of it where none is given.</summary>
    public static int GetAwardNum(IEnumerable<SystemAwardItem> awardItems, SysteItemType type, object? subType = null) =>
        int.CreateSaturating(
            awardItems.Where(item => item.type == type && (subType == null || subType.Equals(item.subType)))
                .Sum(item => (long)item.num));

    public CustomJSONObject SerializeToJson()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("type", (int)type);
        json.Add("subType", subType is int ? subType : subType.ToString());
        json.Add("num", num);
        json.Add("trackSource", (int)trackSource);
        return json;
    }

    /// <summary>The amount as the interface shows it.</summary>
    public string numToString() => type switch
    {
        SysteItemType.UnlimitEnergy when num > 3600 => Text("timeDisplay.hours", (num + 3599) / 3600),
        SysteItemType.UnlimitEnergy when num == 3600 => Text("timeDisplay.hour", 1),
        SysteItemType.UnlimitEnergy => Text("timeDisplay.minutes", (num + 59) / 60),
        SysteItemType.Diamond => StringUtil.FormatNum(num, 6),
        SysteItemType.Skin => "",
        _ => StringUtil.FormatXNum(num),
    };

    public override string ToString() => $"[SystemAwardItem] type = {type}, subType = {subType}, num = {num}";

    private static string Text(string key, int time) => LangConfig.Current.GetLangByKey(key, time);

    private static bool NamesSomething(object subType) =>
        subType is 0 or string { Length: > 0 }
            or (> PropsType.None and < PropsType.Count) or (> StartPropType.None and < StartPropType.Count);
}
