/*
 * Builds the scene objects for jam, rugs, track, belts, walls, portals and other board features
 * from their models or cells. CreateAt loads a prefab and places it with the column as x and the
 * row as y, so one cell is one unit. When it yields null, the null-conditional steps that follow
 * do nothing and null is returned, whereas the methods that end in Holding return their holder
 * even without art. Masking asked of LevelBoard.Current is skipped while there is no current
 * board.
 */
namespace orvel.game;

/// <content>The pictures of what a board has besides its items.</content>
public static partial class AssetUtility
{
    private const float ConveyorScale = 1.57f;

    /// <summary>What lies on a belt leaves its rails in sight.</summary>
    private const float OnBelt = 0.8f;

    public static SceneObject? CreateJamView(CellModel cell)
    {
        var art = CreateAt("Level/Additions/SpineAddition", cell.row, cell.col, LayerScale(cell));
        art?.Name = "Jam";
        // Over a dye rug the skin is 2 or 3 at random: Int leaves out its upper bound, as
        // BoardLife relies on when it draws a list index.
        var skin = !cell.HasDyeRug ? 1 : World.Current.Single<ParticleChance>().Numbers.Int(2, 4);
        art?.InitSpineAnim("Jam_" + skin, "", false);
        return art;
    }

    /// <summary>
    /// The place comes from the rug alone; the cell only decides the size. Without a cell the rug
    /// gets the full ArtScale, even if a belt runs there.
    /// </summary>
    public static SceneObject? CreateDyeRug(DyeRug rug, CellModel? cell = null)
    {
        var art = CreateAt("Level/Additions/SpineAddition", rug.pos.row, rug.pos.col, LayerScale(cell));
        art?.Name = "DyeRug" + rug.color;
        art?.InitSpineAnim("DyeRug_" + (int)rug.color, "", false);
        return art;
    }

    /// <summary>A piece of the toy train's track.</summary>
    public static SceneObject? CreateRoadNodeView(RoadNodeModel model)
    {
        // Only the sum of the sides counts, so a track looks the same whichever way it is
        // travelled: 2 and 16 give 18, a turn at 270 degrees, in either order. Every sum not
        // listed, 0 included, ends as the turn at 180.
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

    /// <param name="isUnder">Not its own piece, but a straight one a cell further on.</param>
    public static SceneObject? CreateConveyor(Conveyor conveyor, bool isUnder = false)
    {
        var isTurn = conveyor.isTurn && !isUnder;
        // Such a turn uses the same art as a clockwise one, mirrored below.
        var turnsBack = isTurn && !conveyor.isClockWise;
        // Unmirrored art heads left at angle 0. Mirroring its X makes it head right, so each
        // mirrored angle lies half a turn from the plain one; change the two together.
        var angle = DirectionUtil.v2ToDir(conveyor.outDirection) switch
        {
            Direction.Up => turnsBack ? 90 : -90,
            Direction.Left => turnsBack ? 180 : 0,
            Direction.Right => turnsBack ? 0 : -180,
            Direction.Down => turnsBack ? -90 : 90,
            _ => 0,
        };
        var path = "Level/Conveyor/" + Conveyor.GetConveyorViewResource(isTurn);
        var art = CreateAt(path, conveyor.pos.row, conveyor.pos.col, ConveyorScale, angle);
        if (art == null) return null;
        // This must follow CreateAt, which sets both axes to the positive scale.
        if (turnsBack) art.LocalScale = art.LocalScale with { X = -ConveyorScale };
        if (isUnder) art.LocalPosition += new Vector3(conveyor.outDirection, 0);
        // Only the depth changes, so the belt keeps its row and column, and this adds to the shift
        // of an under piece.
        if (conveyor.isLowered) art.LocalPosition += new Vector3(0, 0, 0.1f);
        return art;
    }

    /// <summary>One wall by itself. The board draws its walls joined, and has no use for it.</summary>
    public static BorderView CreateBorderView(BorderModel model, bool mask)
    {
        // Keys count in half cells. An odd key2 puts the wall between two columns: key1 4 and key2
        // 3 give x 1.5 and y 2, upright between columns 1 and 2 in row 2.
        var isUpright = (model.key2 & 1) == 1;
        var art = CreateAt("Level/Elements/BarrierWall", 0, 0, 1, isUpright ? 0 : -90);
        art?.Name = "SpineBarrierWall";
        if (!isUpright) art?.LocalScale *= new Vector3(1, -1, 1);
        var wall = Holding("Border", art);
        // The holder takes the place, while the turn and the flip stay on the art inside it. The
        // vector is made before halving, so odd keys keep their half.
        wall.LocalPosition = new Vector3(model.key2, model.key1, 0) / 2;
        var view = wall.AddComponent(new BorderView { model = model });
        view.UpdateSkin("BarrierWall");
        if (mask) LevelBoard.Current?.gridMask.MaskGameObject(wall);
        return view;
    }

    public static CurtainView? CreateCurtain(CurtainModel model)
    {
        // The art is set one cell up and to the right of the model's own cell.
        var art = CreateAt("Level/Elements/SpineCurtain", model.row + 1, model.col + 1, 1);
        art?.Name = "Curtain";
        return art?.AddComponent(new CurtainView { Model = model });
    }

    /// <summary>The thread between two buttons.</summary>
    public static SceneObject? CreateButtonLine(bool isUpright) =>
        CreateAt("Level/Elements/SpineButtonLine", 0, 0, ArtScale, isUpright ? 90 : 0);

    /// <summary>The links between two chained cells.</summary>
    public static SceneObject? CreateChainLink(bool isUpright) =>
        CreateAt("Level/Obstacles/ChainLink" + (isUpright ? "Up" : ""), 0, 0, ArtScale);

    /// <summary>A cell of water.</summary>
    public static SceneObject CreateWaterView()
    {
        // It is made at the origin, so the caller has to place it. No cell is known here, hence
        // ArtScale without the belt's reduction.
        var water = Holding("Water", CreateAt("Level/Additions/SpineAddition", 0, 0, ArtScale));
        water.InitSpineAnim("Jam_1", "", false);
        water.GetComponentInChildren<SkeletonRenderer>()?.Tint = Color.White with { A = 0.7f };
        LevelBoard.Current?.gridMask.MaskGameObject(water);
        return water;
    }

    /// <summary>Something hidden in the board, as large as the cells it lies under.</summary>
    public static SceneObject? CreateCollection(CollectionModel model)
    {
        // Its art is one cell wide, whatever its shape.
        var shorter = Math.Min(model.colSpan, model.rowSpan);
        var longer = Math.Max(model.colSpan, model.rowSpan);
        // The shorter side is the scale because the art is one cell wide; its length follows in
        // proportion. The position given here is replaced below.
        var art = CreateAt(
            "Level/Collections/" + model.type, model.row, model.col, shorter, DirectionUtil.v2ToDir(model.dir) switch
        {
            Direction.Left => 90,
            Direction.Right => 270,
            Direction.Down => 180,
            _ => 0,
        });
        if (art == null) return null;
        // The middle of the covered cells: from column 2 with a span of 3, x is 2 + 1 = 3.
        art.LocalPosition = new(model.col + ((model.colSpan - 1) * 0.5f), model.row + ((model.rowSpan - 1) * 0.5f), 0);
        if (model.type == CollectionType.ToyUnicorn && art.GetComponentInChildren<SkeletonRenderer>(true) is { } unicorn)
            unicorn.Skin = ShapeOf(shorter, longer);
        return art;
    }

    /// <summary>
    /// Unlike the other features it goes through Wrap, so the view sits on an object at its cell,
    /// under the grid if one is given, with the art as its child.
    /// </summary>
    public static OutBubbleNozzle? CreateOutBubbleNozzle(OutBubbleNozzleModel model, bool mask, Grid? grid = null) =>
        CreateArt("Level/OutElements/SpineOutBubbleNozzle", model, ArtScale) is { } art
            ? Wrap(art, model, mask, grid, static (wrapper, _) => wrapper.AddComponent<OutBubbleNozzle>())
            : null;

    /// <summary>The glow of a cell that conducts.</summary>
    public static SceneObject CreateLightRoad() => Holding("LightRoad", InstantiatePrefab("Level/Road/LightRoad"));

    public static SceneObject? CreatePortal(CellModel model)
    {
        var art = CreateAt("Level/OutElements/Teleporters", model.row, model.col, ArtScale);
        art?.Name = $"Portal.{model.row}_{model.col}";
        art?.InitSpineAnim("", model.isInTeleporter ? "still_bth" : "still_top", true);
        return art;
    }

    /// <summary>The glitter over a portal that pieces fall into.</summary>
    public static SceneObject? CreatePortalIn(CellModel model) =>
        CreateAt("Effects/Particle/Teleporters/Teleporters_htn", model.row, model.col, 1);

    /// <summary>
    /// The counterpart of CreatePortalIn, likewise at full size and not at the ArtScale of the
    /// portal itself.
    /// </summary>
    public static SceneObject? CreatePortalOut(CellModel model) =>
        CreateAt("Effects/Particle/Teleporters/Teleporters_top", model.row, model.col, 1);

    /// <summary>The arrow at the edge through which pieces leave.</summary>
    public static SceneObject? CreateExit(CellModel model)
    {
        var way = model.rawDirection;
        // The arrow art points down unturned, so down needs no case of its own.
        var angle = DirectionUtil.v2ToDir(way) switch
        {
            Direction.Up => 180,
            Direction.Left => 270,
            Direction.Right => 90,
            _ => 0,
        };
        var art = CreateAt("Level/OutElements/ArrowDown", model.row, model.col, 1, angle);
        art?.Name = $"Exit.{model.row}_{model.col}";
        // Half a cell along the way out brings the arrow from the middle of the cell to its edge.
        art?.LocalPosition += new Vector3(way * 0.5f, 0);

        // It reaches out of the board, whose surroundings are dark while a booster is aimed.
        foreach (var renderer in art?.GetComponentsInChildren<SkeletonRenderer>(true) ?? [])
        {
            renderer.SortingLayer = GridDisplayData.AboveGrid_SortingLayer;
            renderer.Order = GridMaskForUseProp.AboveDark;
        }

        return art;
    }

    /// <summary>
    /// Names the skin by proportion, not by size: 2 by 4 cells give "1x2". Whatever matches no
    /// earlier test gets "2x3".
    /// </summary>
    private static string ShapeOf(int shorter, int longer)
    {
        if (longer == shorter) return "1x1";
        if (longer == 2 * shorter) return "1x2";
        // Multiplying crosswise keeps to whole numbers, where dividing would round: for 3 by 4
        // both sides are 12.
        return 3 * longer == 4 * shorter ? "3x4" : "2x3";
    }

    /// <summary>
    /// On a belt this is 0.61 * 0.8 = 0.488; without a belt, or without a cell, 0.61.
    /// </summary>
    private static float LayerScale(CellModel? cell) => ArtScale * (cell is { HasConveyor: true } ? OnBelt : 1);
}
