namespace orvel.game;

/// <summary>Lets each item be hit only once in a wave of eliminations, or once a cell where it covers several.</summary>
public sealed class ElimChecker
{
    private const ElimSource Tracked = ElimSource.Match | ElimSource.Side | ElimSource.Bomb | ElimSource.ColorBomb;

    private readonly HashSet<ItemModel> _hit = [];
    private readonly HashSet<(ItemModel, GridPosition)> _hitAt = [];

    /// <summary>Whether a hit may go through; if so it is remembered.</summary>
    public bool PassMultipleHit(ElimSource source, ItemModel item, GridPosition hitPos)
    {
        if (source.Has(ElimSource.Side) && item is ElementModel { isDead: false, allowMultiSideElim: true }) return true;
        if (!source.Has(Tracked)) return true;
        var isFirst = _hit.Add(item);
        return item.isRanged ? _hitAt.Add((item, hitPos)) : isFirst;
    }

    /// <summary>Starts a new wave.</summary>
    public void Refresh()
    {
        _hit.Clear();
        _hitAt.Clear();
    }
}
