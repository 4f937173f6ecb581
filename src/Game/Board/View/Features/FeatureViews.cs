namespace orvel.game;

/// <summary>
/// The pictures of one kind of feature by their models, such as the jam of cells. A new one replaces the old one.
/// </summary>
internal sealed class FeatureViews<TModel>(Grid grid, GridHolderType layer) where TModel : class
{
    private readonly Dictionary<TModel, SceneObject> _views = new(ReferenceEqualityComparer.Instance);

    public IEnumerable<SceneObject> All => _views.Values;

    public SceneObject? Get(TModel? model) => model == null ? null : _views.GetValueOrDefault(model);

    /// <summary>Lays the picture into its layer of the board. False without a model or a picture.</summary>
    public bool Add(TModel? model, SceneObject? view)
    {
        if (model == null || view == null) return false;
        Remove(model, true);
        _views[model] = view;
        grid.Put(view, layer);
        return true;
    }

    /// <summary>False where the model had none.</summary>
    public bool Remove(TModel? model, bool destroy)
    {
        if (model == null || !_views.Remove(model, out var view)) return false;
        if (destroy && view.Exists()) AssetUtility.PoolDestroy(view);
        return true;
    }
}
