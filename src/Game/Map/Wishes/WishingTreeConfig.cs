namespace orvel.game;

/// <summary>How a wishing tree grows with the visits that its home gets.</summary>
public abstract class WishingTreeConfig(string confFileName)
{
    public List<WishingTreeConfigItem> items { get; } = [];

    public void Init()
    {
        items.Clear();
        foreach (var (_, row) in ConfigSheet.Rows(confFileName, "WishingTreeConfig::Init: Config"))
        {
            items.Add(new(row, items.LastOrDefault()));
        }
    }

    public WishingTreeConfigItem? GetCurTreeConfigItem(int taps) => items.Find(item => item.maxTaps > taps);
}
