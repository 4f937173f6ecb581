using System.Globalization;

namespace orvel.game;

// Item ids such as "Prop-Spoon", and rewards.
public sealed partial class UserModel
{
    /// <summary>The id under which an item is counted and named.</summary>
    public static string GetSystemId(SysteItemType type, object? subType) => type switch
    {
        SysteItemType.StartProp => $"{type}-{NameOf<StartPropType>(subType)}",
        SysteItemType.Prop => $"{type}-{NameOf<PropsType>(subType)}",
        SysteItemType.AutoStartProp => $"{type}-{NameOf<AutoStartPropType>(subType)}",
        SysteItemType.Skin => $"{type}-{subType}",
        _ => $"{type}-None",
    };

    /// <summary>Takes an item id apart. Throws a <see cref="FormatException"/> where it is none.</summary>
    public static void GetTypeBySystemId(string id, out SysteItemType type, out object subType) => (type, subType) =
        id.Split('-') is [var kind, var sort, ..] && Enum.TryParse<SysteItemType>(kind, out var read)
        && GetSystemItemSubtype(read, sort) is { } value
            ? (read, value)
            : throw new FormatException($"\"{id}\" is no item id such as Prop-Spoon.");

    /// <summary>What the second part of an id stands for; none where it names no booster of that kind.</summary>
    public static object? GetSystemItemSubtype(SysteItemType type, string text) => type switch
    {
        SysteItemType.Prop => Enum.TryParse<PropsType>(text, out var prop) ? prop : null,
        SysteItemType.StartProp => Enum.TryParse<StartPropType>(text, out var start) ? start : null,
        SysteItemType.Skin => text,
        _ => 0,
    };

    /// <summary>Gives a reward to the player.</summary>
    public void GetAward(SystemAwardItem? item, TrackGotSource trackSource)
    {
        if (item == null) return;
        var num = item.num;
        switch (item.type)
        {
            case SysteItemType.StartProp:
                AddStartProp((StartPropType)Number(item.subType), num, trackSource);
                break;
            case SysteItemType.Prop:
                AddProp((PropsType)Number(item.subType), num, trackSource);
                break;
            case SysteItemType.Energy:
                EnergyStatus.AddEnergy(num, trackSource, true);
                break;
            case SysteItemType.UnlimitEnergy:
                GetUnlimitedEnergy(item);
                if (CurrUser) Tracker.Instance?.TrackGotUnlimitedEnergy(num, trackSource);
                break;
            case SysteItemType.Diamond:
                AddCash(num, trackSource);
                break;
            case SysteItemType.Star:
                StarInfo.AddStar(num, trackSource);
                break;
            case SysteItemType.Skin:
                GetSkin(item.subType.ToString()!, trackSource, true);
                break;
        }
    }

    /// <summary>Gives all of them, each for its own reason.</summary>
    public void GetAward(IEnumerable<SystemAwardItem> items)
    {
        foreach (var item in items) GetAward(item, item.trackSource);
    }

    /// <summary>Gives one of each booster that is taken into a level.</summary>
    public void GetAwardPreLevelGroup(TrackGotSource trackSource)
    {
        AddStartProp(StartPropType.ColorBomb, 1, trackSource);
        AddStartProp(StartPropType.Square, 1, trackSource);
        AddStartProp(StartPropType.Stripe, 1, trackSource);
    }

    public void GetUnlimitedEnergy(SystemAwardItem item)
    {
        EnergyStatus.AddUnLimitTime(item.num);
        EnergyStatus.UpdateUnlimitedEnergyTime();
    }

    private static string NameOf<T>(object? subType) where T : struct, Enum =>
        subType is int number
            ? Enum.GetName((T)Enum.ToObject(typeof(T), number)) ?? number.ToString(CultureInfo.InvariantCulture)
            : $"{subType}";

    private static int Number(object subType) => Convert.ToInt32(subType, CultureInfo.InvariantCulture);
}
