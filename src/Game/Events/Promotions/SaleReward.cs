namespace orvel.game;

/// <summary>A place in an offer's box for one thing that it holds. It is not there until it has one.</summary>
public sealed class SaleReward : Component
{
    public required Image PropIcon { get; init; }

    public required Label Text { get; init; }

    public void Show(SystemAwardItem award)
    {
        Object.SetActive(true);
        PropIcon.Sprite = AssetUtility.CreateSystemItem(award.type, award.subType);
        Text.Text = award.numToString();
    }
}
