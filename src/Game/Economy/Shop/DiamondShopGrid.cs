namespace orvel.game;

/// <summary>
/// Where the packs of the shop stand: in two rows after the gift and the pot. In a tall window those hold only so much, and the
/// rest stands below.
/// </summary>
internal sealed record DiamondShopGrid(int Packs, bool HasPot, bool HasGift, bool IsTall)
{
    private const int TallColumns = 2;

    /// <summary>Some packs are left out, and a button in the next place shows them.</summary>
    public bool HasMore => Packs < DiamondShopBox.MostPacks;

    public float GiftWidth => HasGift ? DiamondShopBox.GiftWidth : 0;

    /// <summary>Of the pot and the packs beside it.</summary>
    public float Width => ((PotColumns + PackColumns) * DiamondShopBox.ColumnWidth) - DiamondShopBox.Gap;

    public int RowsBelow
    {
        get
        {
            if (!IsTall) return 0;
            var cells = HasMore ? Packs + 1 : Packs;
            return Math.Max(0, cells - (2 * PackColumns) + 1) / 2;
        }
    }

    /// <summary>How far the upper rows give way to those below.</summary>
    public float Lift => RowsBelow * DiamondShopBox.RowHeight / 2;

    private int PotColumns => HasPot ? 1 : 0;

    private int PackColumns
    {
        get
        {
            if (!IsTall) return (Packs + 1) / 2;
            return TallColumns - PotColumns - (HasGift ? 1 : 0);
        }
    }

    public Vector2 PlaceOf(int index)
    {
        var below = index - (2 * PackColumns);
        if (!IsTall || below < 0)
            return PlaceAt(PotColumns * DiamondShopBox.ColumnWidth, index / PackColumns, index % PackColumns);

        // The rows below lie in the middle of all that stands above them.
        var free = Width + GiftWidth - (TallColumns * DiamondShopBox.ColumnWidth) + DiamondShopBox.Gap;
        return PlaceAt((free / 2) - GiftWidth, 2 + (below / TallColumns), below % TallColumns);
    }

    private Vector2 PlaceAt(float left, int row, int column) => new(
        left + (column * DiamondShopBox.ColumnWidth) + ((DiamondShopBox.ColumnWidth - DiamondShopBox.Gap) / 2),
        ((0.5f - row) * DiamondShopBox.RowHeight) + Lift);
}
