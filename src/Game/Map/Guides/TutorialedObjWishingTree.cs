namespace orvel.game;

/// <summary>Lifts a wishing tree together with its ribbons, which are sorted by themselves.</summary>
public sealed class TutorialedObjWishingTree : TutorialedObj
{
    private SortingGroup[] _groups = [];

    protected override void ChangeTargetSortingLayer()
    {
        base.ChangeTargetSortingLayer();
        _groups = [.. GetComponent<MapWishingTree>()?.CurTree?.Object.GetComponentsInChildren<SortingGroup>(true) ?? []];
        foreach (var group in _groups) group.SortingLayer = Layer;
    }

    protected override void BackTargetSortingLayer()
    {
        base.BackTargetSortingLayer();
        foreach (var group in _groups) group.SortingLayer = "Default";
    }
}
