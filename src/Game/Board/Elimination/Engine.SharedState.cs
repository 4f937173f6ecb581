namespace orvel.game;

/// <summary>What commands of the same kind know of each other.</summary>
public sealed partial class Engine
{
    internal ColorBombs colorBombs { get; } = new();

    /// <summary>The keys on their way to each door.</summary>
    internal Dictionary<ElementModel, Arrivals> flyingKeys { get; } = [];

    internal LockChains lockChains { get; } = new();

    /// <summary>Forgets what holds for one move.</summary>
    private void ClearRoundBasedData()
    {
        _replaceList.Clear();
        miceHelper.ClearWildMouse();
        colorBombs.Reset();
        flyingKeys.Clear();
        fishTargets.Clear();
        fireWorkTargets.Clear();
        delayBornElems.Clear();
    }

    /// <summary>A marked jelly counts as a plain one of its colour too.</summary>
    internal void TryCollectOriginal(ElementModel marked)
    {
        var targetIndex = CountForTarget(ItemType.Element, (int)ElementType.Jelly, marked.color);
        if (targetIndex >= 0) (currGridView.GetElement(marked) as IMarkedJellyView)?.ShowCollectAnimOriginal(targetIndex);
        if (level.targets.Exists(target => target is { type: ItemType.Element, subType: (int)ElementType.MarkedJelly }
            && target.numElim < target.numReq)) return;
        effects.ShowEffectAndDestroy(
            "Effects/Particle/brick_eliminate/PillowTags_eliminate", new(marked.col, marked.row, 0), duration: 2);
    }
}
