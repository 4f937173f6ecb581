namespace orvel.game;

/// <summary>The special pieces that boosters put on the board.</summary>
internal static class StartPieces
{
    public static ElementModel[] Of(StartPropType booster) => booster switch
    {
        StartPropType.Stripe => [Make(BombType.Horizontal), Make(BombType.Vertical)],
        StartPropType.Square => [Make(BombType.Cross)],
        StartPropType.ColorBomb => [Make(BombType.Color)],
        _ => [],
    };

    /// <summary>A piece that a live event gives; none for other kinds.</summary>
    public static ElementModel? Of(AutoStartPropType gift, Chance chance) => gift switch
    {
        AutoStartPropType.Line => Make(chance.Int(0, 2) == 0 ? BombType.Horizontal : BombType.Vertical),
        AutoStartPropType.Square => Make(BombType.Cross),
        AutoStartPropType.ColorBomb => Make(BombType.Color),
        _ => null,
    };

    private static ElementModel Make(BombType kind) => ElementModel.CreateBomb(kind, ElementColor.None);
}
