/*
 * Creates and keeps the pictures that belong to the board rather than to one piece, and animates
 * hidden things, lit roads and cotton candy. The Init methods run while the board is built and lay
 * their pictures with Put, which sets parent and mask, or register them with AddItem. Cotton candy
 * is redrawn corner by corner: UpdateCornerItemViews refreshes the model, then UpdateFoam compares
 * its codes with those in _foam. Glows and the platform for flying mobs are made on first use.
 */
namespace orvel.game;

/// <content>What belongs to the board as a whole: hidden things, portals, exits, the fairy, and cotton candy.</content>
public sealed partial class Grid
{
    private readonly Dictionary<CollectionModel, SceneObject> _collections = [];
    private readonly Dictionary<GridPosition, (int Code, SceneObject Picture)> _foam = [];
    private readonly Dictionary<GridPosition, SceneObject> _lightRoads = [];

    public AlternateFlyMobPlatform alternateFlyMobPlatform => field ??= CreatePlatform();

    public ElementFairy? GetShip() => GetElement(Board.ship) as ElementFairy;

    /// <summary>The picture of something that hides in the board, or nothing.</summary>
    public SceneObject? GetCollection(CollectionModel collection) => _collections.GetValueOrDefault(collection);

    /// <summary>The cotton candy at the lower left corner of a cell, or nothing.</summary>
    public SceneObject? GetCornerView(GridPosition corner) => _foam.GetValueOrDefault(corner).Picture;

    /// <summary>
    /// The model is refreshed first, since UpdateFoam reads its codes. Cells have corners on their
    /// far sides too, so the loops run one further than the range: rows 2 to 3 touch corners 2 to
    /// 4.
    /// </summary>
    public void UpdateCornerItemViews(GridRange range)
    {
        if (Board.cornerModel is not { } corners) return;
        corners.Refresh(range);
        for (var row = range.minRow; row <= range.maxRow + 1; row++)
        {
            for (var col = range.minCol; col <= range.maxCol + 1; col++) UpdateFoam(corners, new(row, col));
        }
    }

    /// <summary>The board only forgets the view, which is on its way to the top bar.</summary>
    public void RemoveCollection(CollectionModel collection) => _collections.Remove(collection);

    public void HideCollection(CollectionModel collection, CellModel? at)
    {
        if (GetCollection(collection) is not { } view) return;
        // Moved even though it hides, so that whatever shows it again finds it in that cell.
        // Unlike RemoveCollection, this keeps the picture registered.
        if (at != null) view.LocalPosition = new(at.col, at.row, view.LocalPosition.Z);
        view.SetActive(false);
    }

    /// <summary>A mouse runs over the board to the next cell, in a second.</summary>
    public void ShowMouseRun(CollectionModel mouse, CellModel from, CellModel to)
    {
        if (GetCollection(mouse) is not { } view) return;
        // Ends a run still under way, which would pull the mouse towards its old target.
        view.StopAllActions();
        view.SetActive(true);
        view.LocalPosition = new(from.col, from.row, view.LocalPosition.Z);
        SetBetweenItemTopAndEffect(view);
        view.ShowSpineAnim("move" + ItemView.GetDirectionalName(new(to.col - from.col, to.row - from.row), false), true);
        view.RunAction(new KKMoveTo(1, new(to.col, to.row, view.LocalPosition.Z)));
    }

    public OutBubbleNozzle? GetOutBubbleNozzle(OutBubbleNozzleModel nozzle) => Find(nozzle) as OutBubbleNozzle;

    public void ShowNozzlePop(OutBubbleNozzleModel nozzle) => GetOutBubbleNozzle(nozzle)?.ShowPopAnim();

    public void ShowWaitingFlyMob(ElementModel mob) => alternateFlyMobPlatform.AddMob(mob, this);

    public void ShowLightRoad(GridPosition cell, bool isLit)
    {
        if (!_lightRoads.TryGetValue(cell, out var glow))
        {
            // Made at the first call for a cell, even one with isLit false, and from then on only
            // shown or hidden. CreateLightRoad must give a picture, since the next line uses it.
            _lightRoads[cell] = glow = Put(AssetUtility.CreateLightRoad(), GridHolderType.Road)!;
            glow.LocalPosition = new(cell.col, cell.row, 0);
        }

        glow.SetActive(isLit);
    }

    /// <summary>The cloud's corners grow in from each side behind a puff, while the cell's own swells in its middle.</summary>
    public void ShowFoamGrowing(CellModel cell, IReadOnlyList<Vector2> sides, float seconds)
    {
        if (GetElement(cell.element) is not { } cloud) return;
        if (Board.cornerModel is { } corners) FoamCorner.GrowAround(this, corners, cell.pos, sides, seconds);
        var end = cloud.Object.LocalPosition;
        cloud.Object.LocalScale = new(0, 0, 1);
        cloud.Object.RunAction(new KKEaseSineIn(new KKScaleTo(seconds, 1)));
        foreach (var side in sides)
        {
            var art = AssetUtility.CreateElement(ElementModel.CreateCottonCandy(), false)?.Object;
            if (Put(art, GridHolderType.Foams) is not { } puff) continue;
            // With the cloud at X 4 and a side of (1, 0) the puff starts at 4.9 and moves to 4,
            // then destroys itself.
            puff.LocalPosition = new(end.X + (side.X * 0.9f), end.Y + (side.Y * 0.9f), 0.1f);
            puff.RunActions(new KKEaseSineOut(new KKMoveTo(seconds, end with { Z = 0.1f })), new KDestroy());
        }
    }

    public void OnRoadCleaned() => GetShip()?.OnRoadCleaned();

    public void OnRoundEnded() => GetShip()?.OnRoundEnded();

    /// <summary>Lays a picture into a layer. What lies below the pieces is clipped like the cells.</summary>
    internal SceneObject? Put(SceneObject? thing, GridHolderType layer)
    {
        if (thing == null) return null;
        thing.SetParent(GetHolder(layer), false);
        // Depends on the order of GridHolderType: only layers with a lower value than Elements are
        // masked here, so moving a member changes what gets clipped.
        if (layer < GridHolderType.Elements) scene?.gridMask.MaskGameObject(thing);
        return thing;
    }

    private AlternateFlyMobPlatform CreatePlatform()
    {
        var platform = new SceneObject("AlternateFlyMobPlatform", Object).AddComponent<AlternateFlyMobPlatform>();
        // Cell centres lie on whole numbers counted from 0, so the middle of 9 columns is (9 - 1)
        // / 2 = 4, and that of 8 is 3.5.
        platform.Object.LocalPosition = new((Board.colSpan - 1) / 2f, (Board.rowSpan - 1) / 2f, 0);
        platform.Init(true);
        return platform;
    }

    private void InitCollections()
    {
        foreach (var collection in Board.collections)
        {
            if (Put(AssetUtility.CreateCollection(collection), GridHolderType.Collection) is not { } view) continue;
            _collections[collection] = view;
            // Mice and antiques start hidden and get no ribbon. For the others the toy must
            // already be in its layer here, as ToyOutline notes its parent and position at
            // creation and fades out once the parent differs.
            if (collection.type is CollectionType.Mice or CollectionType.Antique) view.SetActive(false);
            else Put(ToyOutline.Create(collection, view), GridHolderType.RedCarpet);
        }
    }

    private void InitOutBubbleNozzles()
    {
        foreach (var nozzle in Board.outBubbleNozzles)
            AddItem(AssetUtility.CreateOutBubbleNozzle(nozzle, false, this));
    }

    private void InitTeleporters()
    {
        foreach (var cell in Board.AllCells())
        {
            if (Board.GetPortalByCell(cell) is not { } portal) continue;
            // A portal needs both ends; with one missing, the cell gets a log entry and no
            // picture. The logged id joins a pair of numbers: 3 and 4 both give 2.
            if (portal is { teleIn: not null, teleOut: not null })
                Put(AssetUtility.CreatePortal(cell), GridHolderType.OutElements);
            else
                GameDebug.LogError(
                    $"Invalid Portal id:{(cell.teleporterId + 1) / 2} in:{Name(portal.teleIn)} out:{Name(portal.teleOut)}");
        }
    }

    private static string Name(CellModel? end) => end?.pos.ToString() ?? "null";

    private void InitExit()
    {
        foreach (var cell in Board.AllCells())
        {
            if (cell.isExit) Put(AssetUtility.CreateExit(cell), GridHolderType.OutElements);
        }
    }

    private void InitCornerItems()
    {
        if (Board.cornerModel is { itemChecker.BundleType: ElementType.CottonCandy }) UpdateCornerItemViews(Board.range);
    }

    private void UpdateFoam(CornerItemGridModel corners, GridPosition corner)
    {
        var code = corners.GetItemID(corner);
        if (_foam.TryGetValue(corner, out var shown))
        {
            if (shown.Code == code) return;
            // The old picture leaves the table before a new one is made, so code 0 or a failed
            // creation leaves no entry, and the next update tries the corner anew.
            AssetUtility.PoolDestroy(shown.Picture);
            _foam.Remove(corner);
        }

        if (code == 0) return;
        if (Put(corners.itemChecker.CreateCornerItem(code), GridHolderType.Foams) is not { } picture) return;
        picture.LocalPosition = new(corner.col - 0.5f, corner.row - 0.5f, 0);
        scene?.gridMask.MaskGameObject(picture);
        _foam[corner] = (code, picture);
    }
}
