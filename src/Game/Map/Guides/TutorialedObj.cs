namespace orvel.game;

/// <summary>Lets a tutorial draw its object above the shade without taking it out of its place.</summary>
public class TutorialedObj : Component
{
    public const string Layer = "Tutor";

    /// <summary>How far before the camera it is shown.</summary>
    public const float TutorZ = 5;

    private bool _couldChangeSortingLayer;
    private CachedTargetInfo? _cachedTargetInfo;

    public event Action? onBegin;

    public event Action? onEnd;

    /// <summary>An object that is switched off is lifted when it comes.</summary>
    public virtual void Begin()
    {
        if (Object.IsActive) ChangeTargetSortingLayer();
        else _couldChangeSortingLayer = true;
        onBegin?.Invoke();
    }

    public virtual void End()
    {
        BackTargetSortingLayer();
        _couldChangeSortingLayer = false;
        onEnd?.Invoke();
    }

    /// <summary>Lifting it twice would forget where it came from, so the second time does nothing.</summary>
    protected virtual void ChangeTargetSortingLayer()
    {
        if (_cachedTargetInfo != null) return;
        var own = GetComponent<SortingGroup>();
        var group = own
            ?? (Object.GetComponentInParent<Canvas>() != null
                ? Object.AddComponent<Canvas>()
                : Object.AddComponent<SortingGroup>());
        var way = BrumeEnvController.Current?.mapCamera.camera.Object.Position.Z + TutorZ - Object.Position.Z ?? 0;
        _cachedTargetInfo =
            new(group, own == null, group.Enabled, group.StandsAlone, group.SortingLayer, group.Order, new(0, 0, way));
        group.Enabled = true;
        group.StandsAlone = true;
        group.SortingLayer = Layer;
        group.Order = 0;
        Object.Position += _cachedTargetInfo.posChanged;
    }

    protected virtual void BackTargetSortingLayer()
    {
        if (_cachedTargetInfo is not var (group, isAdded, wasEnabled, stoodAlone, layer, order, posChanged)) return;
        _cachedTargetInfo = null;
        if (isAdded) group.Remove();
        else
        {
            group.Enabled = wasEnabled;
            group.StandsAlone = stoodAlone;
            group.SortingLayer = layer;
            group.Order = order;
        }

        Object.Position -= posChanged;
    }

    protected override void OnEnabled()
    {
        if (_couldChangeSortingLayer) ChangeTargetSortingLayer();
    }

    private sealed record CachedTargetInfo(
        SortingGroup group, bool canvasOrGroupIsAdded, bool canvasIOrGroupsActive,
        bool overrideSorting, string sortingLayerName, int sortingOrder, Vector3 posChanged);
}
