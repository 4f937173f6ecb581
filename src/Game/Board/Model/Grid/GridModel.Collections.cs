namespace orvel.game;

public sealed partial class GridModel
{
    /// <summary>Keeps so many of the possible collections as the record wants. Those that must be there stay in any case.</summary>
    public void SetRandomCollection(CollectRandomConfig? conf)
    {
        if (conf == null || conf.confList.Count == 0) return;
        var possible = collections.FindAll(collection => collection.occurrence == OccurrenceType.Possible);
        possible.Reverse();
        collections.RemoveAll(possible.Contains);

        var random = new RandomCollections(conf, possible, context.Chance);
        if (random.Choose(out var chosen) || conf.presetCollR.Count == 0) collections.AddRange(chosen);
        else collections.AddRange(random.Candidates.Where(candidate => conf.presetCollR.Contains(candidate.pos)));
    }

    /// <summary>Tells every cell what hides in it.</summary>
    public void ResetCellCollections()
    {
        foreach (var collection in collections)
        {
            for (var row = collection.row; row < collection.row + collection.rowSpan; row++)
            {
                for (var col = collection.col; col < collection.col + collection.colSpan; col++)
                {
                    if (GetCellAt(row, col) is { } cell) cell.collectionModel = collection;
                }
            }
        }
    }

    /// <summary>What covered this cell is gone: frees, counts and hands over what lies open now.</summary>
    public void CleanAddition(CellModel cell)
    {
        cleanCollections.Clear();
        foreach (var collection in collections)
        {
            if (!collection.CleanAddition(cell)) continue;
            level?.TryAddElimItemToTargets(ItemType.Collection, (int)collection.type, ElementColor.None);
            cleanCollections.Add(collection);
        }

        collections.RemoveAll(cleanCollections.Contains);
    }
}
