namespace orvel.game;

/// <content>The views of pieces, covers and layers, built from their models.</content>
public static partial class AssetUtility
{
    internal const float ArtScale = 0.61f;

    private const string BigBomb = "Level/Elements/BigBomb2x2";

    /// <summary>The view of a piece. Masked, it is clipped wherever not all of its cells are to be seen.</summary>
    public static Element? CreateElement(ElementModel model, bool mask, Grid? grid = null)
    {
        var look = ElementKinds.Of(model.type);
        var path = model is { isBomb: true, subType: (int)BombType.BigBomb2x2 } ? BigBomb : look.Art ?? model.GetResPath();
        if (CreateArt(path, model, look.Scale) is not { } art) return null;

        // Large pieces stand on their lower left cell, and are drawn round their middle.
        if (model.isRanged) art.LocalPosition = new((model.colSpan - 1) / 2f, (model.rowSpan - 1) / 2f, 0);
        return Wrap(art, model, mask, grid, static (wrapper, model) => ElementKinds.AddTo(wrapper, model.type));
    }

    /// <summary>
    /// Lights the fuse of an area piece. The first child of its art holds the sparks of a bomb, the second those of a keg.
    /// </summary>
    public static void InitBombSparkle(Element bombElem)
    {
        var lit = (BombType)bombElem.element!.subType switch { BombType.Square => 0, BombType.Cross => 1, _ => -1 };
        var groups = bombElem.childNode!.Children;
        for (var i = 0; i < groups.Count; i++) groups[i].SetActive(i == lit);
    }

    public static Obstacle? CreateObstacle(ObstacleModel model, bool mask, Grid? grid = null) =>
        CreateArt("Level/Obstacles/" + model.type, model, ArtScale) is { } art
            ? Wrap(art, model, mask, grid, static (wrapper, model) => Obstacle.Create(wrapper, model.type))
            : null;

    public static Addition? CreateAddition(AdditionModel model, bool mask, Grid? grid = null) =>
        CreateArt(model.ResPath, model, LayerScale(model.cellModel)) is { } art
            ? Wrap(art, model, mask, grid, static (wrapper, model) => Addition.Create(wrapper, model.type))
            : null;

    /// <summary>A plain object that holds the art.</summary>
    private static SceneObject Holding(string name, SceneObject? art)
    {
        var holder = new SceneObject(name);
        art?.SetParent(holder, false);
        return holder;
    }

    private static SceneObject? CreateArt(string path, ItemModel model, float scale)
    {
        if (InstantiatePrefab(path) is not { } art) return null;
        art.Name = "Spine" + model.name;
        art.LocalPosition = Vector3.Zero;
        art.LocalRotation = Quaternion.Identity;
        art.LocalScale = new(scale, scale, 1);
        return art;
    }

    private static SceneObject? CreateAt(string path, int row, int col, float scale, float angle = 0)
    {
        if (InstantiatePrefab(path) is not { } art) return null;
        art.LocalPosition = new(col, row, 0);
        art.LocalScale = new(scale, scale, 1);
        art.LocalAngle = angle;
        return art;
    }

    /// <summary>Puts art on a plain object at its cell, which carries the view.</summary>
    private static TView? Wrap<TModel, TView>(
        SceneObject art, TModel model, bool mask, Grid? grid, Func<SceneObject, TModel, TView?> addView)
        where TModel : ItemModel
        where TView : ItemView
    {
        var wrapper = new SceneObject(model.name, grid?.Object) { LocalPosition = new(model.col, model.row, 0) };
        art.SetParent(wrapper, false);
        if (addView(wrapper, model) is not { } view)
        {
            wrapper.Destroy();
            return null;
        }

        view.grid = grid;
        view.pooledObj = art;
        view.model = model;
        if (mask) view.MaskWhereNeeded();
        return view;
    }
}
