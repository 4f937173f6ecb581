namespace orvel.game;

/// <summary>The level select's shop, its awards and the last level of each chapter.</summary>
public sealed record OrvelCnfData(
    IReadOnlyList<ShopCnf> cnfShop, IReadOnlyList<LevelAward> cnfLevelAwards, IReadOnlyList<int> cnfLevelChapter);
