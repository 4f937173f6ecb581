namespace orvel.game;

/// <summary>A gift that opens when so many stars have been spent.</summary>
public sealed record GiftListItem(int index, int star, IReadOnlyList<SystemAwardItem> awardItems);
