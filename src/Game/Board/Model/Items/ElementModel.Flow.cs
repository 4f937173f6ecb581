namespace orvel.game;

public sealed partial class ElementModel
{
    /// <summary>How far the piece has come in each fall stream it was in; none before it was in one.</summary>
    public PosWeights? MinPosWeight { get; set; }

    public void InitMinPosWeights(CellModel? owner)
    {
        if (!Has(ItemTraits.Movable)) return;
        (MinPosWeight ??= new()).Clear();
        if (owner?.root != null) MinPosWeight.Set(owner.root, owner.posWeight);
    }

    public void UpdateMinPosWeight(CellModel owner)
    {
        if (MinPosWeight == null) InitMinPosWeights(owner);
        else if (owner.root != null) MinPosWeight.Set(owner.root, owner.posWeight);
    }

    /// <summary>The weight that the piece reached in the cell's stream, or -1 where it has none.</summary>
    public int GetMinPosWeight(CellModel cell)
    {
        if (cell.root != null) return MinPosWeight?.Get(cell.root) ?? -1;
        Log.Error($"[ElementModel] Cell {cell.pos} belongs to no fall stream.");
        return -1;
    }

    /// <summary>After a swap each piece goes on from where the other one was.</summary>
    public void SwapMinPosWeights(ElementModel other) => (MinPosWeight, other.MinPosWeight) = (other.MinPosWeight, MinPosWeight);
}
