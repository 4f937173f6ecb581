namespace orvel.game;

public sealed partial class GridModel
{
    /// <summary>
    /// Keeps so many of the possible collections as the record wants. Those that must be there stay in any case.
    /// </summary>
    public void SetRandomCollection(CollectRandomConfig? conf)
    {
        if (conf == null || conf.confList.Count == 0) return;
        var possible = collections.FindAll(collection => collection.occurrence == OccurrenceType.Possible);
        possible.Reverse();
        collections.RemoveAll(possible.Contains);

        var random = new RandomCollections(conf, possible, context.Chance);
        var keepsChoice = random.ShuffleCollection(out var chosen) || conf.presetCollR is not { Count: > 0 };
        collections.AddRange(keepsChoice
            ? chosen
            : random.Candidates.Where(candidate => conf.presetCollR!.Contains(candidate.pos)));
    }

    /// <summary>Keeps one collection for every camera point, where each of them shows any.</summary>
    public void SetRandomCollectionByViewport()
    {
        if (collections.Count == 0) return;
        var groups = collections.GroupBy(FirstPointShowing).Where(group => group.Key != null).Select(group => group.ToList())
            .ToList();
        if (groups.Count != cameraTargets.Count)
        {
            GameDebug.LogError($"[GridModel] SetRandomCollectionByViewport, posDict.Count = {groups.Count}"
                + $", cameraTargets.Count = {cameraTargets.Count}");
            return;
        }

        collections.Clear();
        foreach (var group in groups) collections.Add(group[context.Chance.Int(0, group.Count)]);

        int? FirstPointShowing(CollectionModel hidden) =>
            cameraTargets.Values.FirstOrDefault(point => point.cellRangeBelongToThisPoint.Contains(hidden.pos))?.predefinedId;
    }

    /// <summary>Tells every cell what hides in it.</summary>
    public void ResetCellCollections()
    {
        foreach (var collection in collections)
        {
            foreach (var cell in CellsIn(collection.range)) cell.collectionModel = collection;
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
