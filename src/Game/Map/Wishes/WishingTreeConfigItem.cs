namespace orvel.game;

/// <summary>A stretch of visits in which a wishing tree has one look and gets a ribbon for every so many.</summary>
public sealed class WishingTreeConfigItem
{
    public WishingTreeConfigItem(CustomJSONObject row, WishingTreeConfigItem? before)
    {
        treeVersion = row.GetInt("TreeVersion", 0);
        tapsPerRibbon = row.GetInt("TapsPerRibbon", 0);
        maxTaps = StringUtil.TryParseString(row.GetString("MaxTaps", ""), int.MaxValue);
        minTaps = int.CreateSaturating((before?.maxTaps ?? 0) + 1L);
        realRibbonCountMin = before?.treeVersion == treeVersion ? before.realRibbonCountMax + 1 : 0;
        realRibbonCountMax = realRibbonCountMin + (tapsPerRibbon == 0 ? 0 : (int)((maxTaps + 1L - minTaps) / tapsPerRibbon)) - 1;
    }

    public int treeVersion { get; }

    public int tapsPerRibbon { get; }

    public int minTaps { get; }

    /// <summary>The row holds for fewer visits than this.</summary>
    public int maxTaps { get; }

    public int realRibbonCountMin { get; }

    public int realRibbonCountMax { get; }
}
