namespace orvel.game;

/// <summary>One of the bonuses that a day may bring.</summary>
public sealed class BrumeDailyBonusConfigItem(CustomJSONObject row)
{
    private readonly int _weight = row.GetInt("Weight", 1);
    private readonly string[] _cutsceneIds = [.. JsonSets.Texts(row.Get("Cutscene"))];

    /// <summary>From 1 on.</summary>
    public int dayIndex { get; } = row.GetInt("DayIndex", -1);

    public IReadOnlyList<SystemAwardItem> items { get; } = SystemAwardItem.ReadList(row.Get("Reward"));

    /// <summary>What the player could still be given at the last draw.</summary>
    public IReadOnlyList<SystemAwardItem> awailableItems { get; private set; } = [];

    public bool available => awailableItems.Count > 0;

    public string? AvailableStyle => awailableItems.FirstOrDefault(item => item.type == SysteItemType.Skin)?.subType.ToString();

    public int weight => available ? Math.Max(0, _weight) : 0;

    /// <summary>One of the scenes that may follow it, by chance; empty for none.</summary>
    public string CutsceneId => _cutsceneIds.Length == 0 ? "" : _cutsceneIds[World.Current.Chance.Int(0, _cutsceneIds.Length)];

    /// <summary>Leaves out furniture that the player owns, or has no place for yet.</summary>
    public void RefreshAwailable(UserModel user) => awailableItems =
    [
        .. items.Where(item => item.type != SysteItemType.Skin
            || (SkinItem.GetIdAndIndex($"{item.subType}", out var id, out _)
                && SkinConfig.Current.IsActive(id, user) && SkinItem.IsLacking($"{item.subType}", user))),
    ];

    public string GetRewardString() =>
        string.Join(',', awailableItems.Select(item => $"{UserModel.GetSystemId(item.type, item.subType)}.{item.num}"));
}
