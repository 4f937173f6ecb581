namespace orvel.game;

/// <content>Everything on a board, built from its model.</content>
public static partial class AssetUtility
{
    internal const float ArtScale = 0.61f;
    private const float ConveyorScale = 1.57f;

    /// <summary>The view of a piece. Masked, it is clipped wherever not all of its cells are to be seen.</summary>
    public static Element? CreateElement(ElementModel model, bool mask, Grid? grid = null)
    {
        var scale = model.type switch
        {
            ElementType.WaterPot => 0.4f,
            ElementType.Treasure => ArtScale * 3,
            _ => ArtScale,
        };
        if (CreateArt(ElementPath(model), model, scale) is not { } art) return null;
        if (model.isRanged || model.type == ElementType.Treasure)
            art.LocalPosition = new(Math.Max(model.colSpan - 1, model.type == ElementType.Treasure ? 2 : 0) / 2f, Math.Max(model.rowSpan - 1, model.type == ElementType.Treasure ? 2 : 0) / 2f, 0);
        return Wrap(art, model, mask, grid, view => Element.Add(view, model.type));
    }

    public static Obstacle? CreateObstacle(ObstacleModel model, bool mask, Grid? grid = null) =>
        CreateArt(model.type == ObstacleType.Bubble ? "Level/Obstacles/Bubble" : "Level/Obstacles/" + model.type, model, ArtScale) is { } art
            ? Wrap(art, model, mask, grid, static view => view.AddComponent<Obstacle>())
            : null;

    public static Addition? CreateAddition(AdditionModel model, bool mask, Grid? grid = null) =>
        CreateArt(model.ResPath, model, ArtScale) is { } art ? Wrap(art, model, mask, grid, view => Addition.Create(view, model.type)) : null;

    public static SceneObject? CreateJamView(CellModel cell)
    {
        var art = CreateAt("Level/Additions/SpineAddition", cell.row, cell.col, ArtScale);
        art?.InitSpineAnim("Jam_1", "", false);
        return art;
    }

    public static SceneObject? CreateDyeRug(DyeRug rug)
    {
        var art = CreateAt("Level/Additions/SpineAddition", rug.pos.row, rug.pos.col, ArtScale);
        art?.InitSpineAnim("DyeRug_" + (int)rug.color, "", false);
        return art;
    }

    /// <summary>A piece of the toy train's track.</summary>
    public static SceneObject? CreateRoadNodeView(RoadNodeModel model)
    {
        var (name, angle) = ((int)model.entrySide + (int)model.exitSide) switch
        {
            2 or 4 or 6 => ("RoadNodeNormal", 90),
            8 or 16 or 24 => ("RoadNodeNormal", 0),
            10 => ("RoadNodeTurn", 0),
            12 => ("RoadNodeTurn", 90),
            18 => ("RoadNodeTurn", 270),
            _ => ("RoadNodeTurn", 180),
        };
        return CreateAt("Level/TrainTracks/" + name, model.row, model.col, 1, angle);
    }

    public static SceneObject? CreateConveyor(Conveyor conveyor)
    {
        var turnsBack = conveyor.isTurn && !conveyor.isClockWise;
        var angle = DirectionUtil.v2ToDir(conveyor.outDirection) switch
        {
            Direction.Up => turnsBack ? 90 : -90,
            Direction.Left => turnsBack ? 180 : 0,
            Direction.Right => turnsBack ? 0 : -180,
            Direction.Down => turnsBack ? -90 : 90,
            _ => 0,
        };
        var art = CreateAt("Level/Conveyor/" + Conveyor.GetConveyorViewResource(conveyor.isTurn), conveyor.pos.row, conveyor.pos.col, ConveyorScale, angle);
        if (art == null) return null;
        if (turnsBack) art.LocalScale = art.LocalScale with { X = -ConveyorScale };
        if (conveyor.isLowered) art.LocalPosition += new Vector3(0, 0, 0.1f);
        return art;
    }

    public static SceneObject? CreateCurtain(CurtainModel model)
    {
        var art = CreateAt("Level/Elements/SpineCurtain", model.row + 1, model.col + 1, 1);
        art?.AddComponent(new CurtainView { Model = model });
        return art;
    }

    /// <summary>Something hidden in the board, as large as the cells it lies under.</summary>
    public static SceneObject? CreateCollection(CollectionModel model)
    {
        // Its art is one cell wide, whatever its shape.
        var (shorter, longer) = (Math.Min(model.colSpan, model.rowSpan), Math.Max(model.colSpan, model.rowSpan));
        var art = CreateAt("Level/Collections/" + model.type, model.row, model.col, shorter, DirectionUtil.v2ToDir(model.dir) switch
        {
            Direction.Left => 90,
            Direction.Right => 270,
            Direction.Down => 180,
            _ => 0,
        });
        if (art == null) return null;
        art.LocalPosition = new(model.col + ((model.colSpan - 1) * 0.5f), model.row + ((model.rowSpan - 1) * 0.5f), 0);
        if (model.type == CollectionType.ToyUnicorn && art.GetComponentInChildren<SkeletonRenderer>(true) is { } unicorn)
            unicorn.Skin = longer == shorter ? "1x1" : longer == 2 * shorter ? "1x2" : "2x3";
        return art;
    }

    public static SceneObject? CreateOutBubbleNozzle(OutBubbleNozzleModel model) => CreateAt(
        "Level/OutElements/SpineOutBubbleNozzle", model.row, model.col, ArtScale, DirectionUtil.v2ToDir(model.direction) switch
        {
            Direction.Down => 180,
            Direction.Left => 90,
            Direction.Right => 270,
            _ => 0,
        });

    public static SceneObject? CreatePortal(CellModel model)
    {
        var art = CreateAt("Level/OutElements/Teleporters", model.row, model.col, ArtScale);
        art?.InitSpineAnim("", model.isInTeleporter ? "still_bth" : "still_top", true);
        return art;
    }

    /// <summary>The arrow at the edge through which pieces leave.</summary>
    public static SceneObject? CreateExit(CellModel model)
    {
        var way = model.rawDirection;
        var angle = DirectionUtil.v2ToDir(way) switch
        {
            Direction.Up => 180,
            Direction.Left => 270,
            Direction.Right => 90,
            _ => 0,
        };
        var art = CreateAt("Level/OutElements/ArrowDown", model.row, model.col, 1, angle);
        if (art != null) art.LocalPosition += new Vector3(way * 0.5f, 0);
        return art;
    }

    /// <summary>The mark of the chosen cell.</summary>
    public static SceneObject? CreateSelectAnim()
    {
        var mark = new SceneObject("SelectAnim");
        if (InstantiatePrefab("Level/Grid/SpineSelect") is not { } art) return mark;
        art.SetParent(mark, false);
        art.LocalScale = new(ArtScale);
        return mark;
    }

    public static SceneObject? CreateBubble()
    {
        if (InstantiatePrefab("Level/Obstacles/Bubble") is not { } bubble) return null;
        bubble.LocalScale = new(ArtScale, ArtScale, 1);
        return bubble;
    }

    /// <summary>A booster's picture, its animation running.</summary>
    public static SceneObject? CreateUsePropAnim(string name)
    {
        var picture = InstantiatePrefab("Effects/Spine/" + name);
        picture?.ShowSpineAnim(name);
        return picture;
    }

    /// <summary>What flies to the counter of a target; none for targets without a picture of their own.</summary>
    public static SceneObject? CreateFlyingTargetByTargetModel(TargetModel target, ElementModel? collected)
    {
        switch (target.type)
        {
            case ItemType.Element when target.subType == (int)ElementType.EndlessWell:
                return InstantiatePrefab("Level/Elements/MusicNote");
            case ItemType.Element:
                return CreateElement(FlyingElement(target, collected), false)?.Object;
            case ItemType.Obstacle:
                return CreateObstacle(new((ObstacleType)target.subType, 1, 1, 1, target.color), false)?.Object;
            case ItemType.Addition:
                if (AdditionModel.Factory.Create((AdditionType)target.subType, 1, 1, 1) is not { } layer || CreateAddition(layer, false) is not { } view) return null;
                InstantiatePrefab("Effects/Particle/target/target_flying2")?.SetParent(view.Object, false);
                return view.Object;
            default:
                return null;
        }
    }

    private static ElementModel FlyingElement(TargetModel target, ElementModel? collected)
    {
        var type = (ElementType)target.subType;
        return type switch
        {
            ElementType.Jelly => ElementModel.CreateJelly(target.color),
            ElementType.MarkedJelly => ElementModel.CreateMarkedJelly(target.color),
            ElementType.FlyMob => ElementModel.CreateFlyMob(target.color),
            ElementType.Alternater => ElementModel.CreateAlternater(1),
            ElementType.Climber => new ElementModel(type, color: collected?.color ?? ElementColor.None),
            ElementType.Umbrella or ElementType.Button => new ElementModel(type, collected?.subType ?? 0),
            ElementType.Lawnmower => new ElementModel(type, color: collected?.color ?? ElementColor.None, direction: collected?.direction ?? Direction.None),
            ElementType.Table or ElementType.Lamp or ElementType.FireWork => new ElementModel(type, hp: 0),
            ElementType.CupCake or ElementType.Waffle or ElementType.MusicNote or ElementType.CuckooClock or ElementType.Door
                or ElementType.Statue or ElementType.Telephone or ElementType.TrainCarriage => new ElementModel(type),
            ElementType.Lampe => new ElementModel(type, subType: 1),
            _ => new ElementModel(type, collected?.subType ?? 0, collected?.color ?? target.color),
        };
    }

    /// <summary>The template of a piece's art.</summary>
    private static string ElementPath(ElementModel model) => model.type switch
    {
        ElementType.Jelly => "Level/Elements/SpineBrick",
        ElementType.Bomb => model.subType == (int)BombType.BigBomb2x2 ? "Level/Elements/BigBomb2x2" : "Level/Elements/SpineNewBomb",
        _ => model.GetResPath(),
    };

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
    private static T? Wrap<T>(SceneObject art, ItemModel model, bool mask, Grid? grid, Func<SceneObject, T?> addView) where T : ItemView
    {
        var wrapper = new SceneObject(model.name, grid?.Object) { LocalPosition = new(model.col, model.row, 0) };
        art.SetParent(wrapper, false);
        if (addView(wrapper) is not { } view)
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
