/*
 * Turns one cell's record into scene objects, each placed in the root of its layer. EditorBoard
 * makes a new instance whenever a cell's record changes, calls Draw on it and keeps Views, so that
 * it can destroy those objects before the next drawing. Whatever is drawn must therefore pass
 * through Put, which attaches it to its layer and lists it. An object attached in another way
 * would stay on the board as a leftover.
 */
namespace orvel.game;

/// <summary>Draws one cell of the edited board, each thing in its layer.</summary>
internal sealed class EditorCell(CellConfig record, int row, int col, IReadOnlyDictionary<GridHolderType, SceneObject> layers)
{
    private static readonly Color Entrance = Color.Hex("#2f9e4f"), Exit = Color.Hex("#d8394a"), Portal = Color.Hex("#8a4fd0");

    private readonly Vector3 _here = new(col, row, 0);

    /// <summary>All that was drawn.</summary>
    public List<SceneObject> Views { get; } = [];

    /// <param name="hidden">What hides in the cell.</param>
    /// <param name="isLowered">Its belt dives under another one.</param>
    /// <param name="partOfTrain">The sub type that its piece gets from the train in play, or 0.</param>
    public void Draw(List<CollectionConfig> hidden, bool isLowered, int partOfTrain)
    {
        // The tile and the hidden things come before the early returns, so a disabled cell still
        // shows both. A shaft shows its generator number as well, but no piece, layer, road or
        // belt.
        DrawTile();
        foreach (var each in hidden) Put(PieceLooks.Of(each, blinks: true), GridHolderType.Collection);
        if (!record.enable) return;
        if (record.generatorId > 0) Number(record.generatorId, GridHolderType.EditRuleShow, -0.3f, 0.32f, EditorParts.Blue);
        if (record.isShaft) return;

        // This model serves only the drawing: it gives the game's view factories the values they
        // read from a cell, in a context of its own.
        var cell = new CellModel(row, col, record, new BoardContext());
        if (record.element is { } piece) DrawPiece(piece, hidden.FirstOrDefault()?.type, partOfTrain);
        DrawLayers(cell);
        if (record.roadNode is { } road) DrawRoad(road);
        if (cell.conveyor is { } belt) DrawBelt(belt, isLowered);
        if (record.teleporterId > 0) DrawPortal(cell);
    }

    private void DrawTile()
    {
        // The later tests win over the chequered tint, so a disabled shaft is faint white and not
        // green.
        var tint = Color.Hex((row + col) % 2 == 0 ? "#10324a" : "#153b55");
        if (record.isShaft) tint = Color.Hex("#3f9d6a");
        if (!record.enable) tint = Color.White.WithAlpha(0.05f);
        var tile = EditorBoard.Plate($"Tile{row}_{col}", null, "plate", tint, new(0.96f));
        Put(tile, GridHolderType.Tiles)!.LocalPosition = _here;
    }

    private void DrawPiece(ElementConfig piece, CollectionType? hidden, int partOfTrain)
    {
        Put(PieceLooks.Of(piece, hidden, partOfTrain), GridHolderType.Elements)?.LocalPosition = _here;
        if (piece.type == ElementType.Lawnmower) Number(piece.hp, GridHolderType.Locks, 0.28f, -0.28f, EditorParts.Slate);
    }

    private void DrawLayers(CellModel cell)
    {
        // Views that are not moved here keep the place their factory gave them. Only the rug is
        // set to the cell explicitly.
        if (cell.addition != null) Put(AssetUtility.CreateAddition(cell.addition, false)?.Object, GridHolderType.Addition);
        if (cell.obstacle != null) Put(AssetUtility.CreateObstacle(cell.obstacle, false)?.Object, GridHolderType.Obstacles);
        if (cell.hasJam) Put(AssetUtility.CreateJamView(cell), GridHolderType.Jams);
        if (cell.Curtain != null) Put(AssetUtility.CreateCurtain(cell.Curtain)?.Object, GridHolderType.Curtains);
        if (cell.isExit) Put(AssetUtility.CreateExit(cell), GridHolderType.OutElements);
        if (record.dyeRug != null)
            Put(AssetUtility.CreateDyeRug(new(record.dyeRug), cell), GridHolderType.DyeRug)?.LocalPosition = _here;
    }

    private void DrawRoad(RoadNodeConfig road)
    {
        Put(AssetUtility.CreateRoadNodeView(new(road)), GridHolderType.Road)?.LocalPosition = _here;
        // The entry side is negated because the arrow wants the way of travel into the cell, not
        // the side it comes from.
        Arrow(-FeatureBrushes.WayOf(road.entrySide), FeatureBrushes.WayOf(road.exitSide), GridHolderType.Guides);
    }

    private void DrawBelt(Conveyor belt, bool isLowered)
    {
        // A greater Z lies further back, so a lowered belt is drawn behind the one that crosses
        // it. It is added to the factory's own offset, not put in its place.
        var below = new Vector3(0, 0, isLowered ? 0.1f : 0);
        Put(AssetUtility.CreateConveyor(belt), GridHolderType.Conveyors)?.LocalPosition += below;
        if (belt.isTeleIn && isLowered)
            Put(AssetUtility.CreateConveyor(belt, isUnder: true), GridHolderType.Conveyors)?.LocalPosition += below;
        Arrow(belt.inDirection, belt.outDirection, GridHolderType.Conveyors);
        // An id of 0 means no tunnel. With teleInId 0 and teleOutId 5 the badge reads 5 on the
        // Entrance colour; with teleInId 5 and teleOutId 0 it reads 5 on the Exit colour.
        var tunnel = belt.teleInId != 0 ? belt.teleInId : belt.teleOutId;
        if (tunnel == 0) return;
        var ground = belt.teleOutId != 0 ? Entrance : Exit;
        Number(tunnel, GridHolderType.Conveyors, 0.28f, 0.28f, ground).AddComponent<EditorPulse>();
    }

    private void DrawPortal(CellModel cell)
    {
        Put(AssetUtility.CreatePortal(cell), GridHolderType.OutElements);
        var y = cell.isInTeleporter ? -0.16f : 0.16f;
        // Two neighbouring ids share one number: 1 and 2 show 1, 3 and 4 show 2.
        Number((record.teleporterId + 1) / 2, GridHolderType.OutElements, 0.3f, y, Portal);
    }

    /// <summary>
    /// A null view passes through unlisted, which is why callers place the result with a
    /// null-conditional assignment.
    /// </summary>
    private SceneObject? Put(SceneObject? view, GridHolderType layer)
    {
        view?.SetParent(layers[layer], false);
        if (view != null) Views.Add(view);
        return view;
    }

    /// <summary>
    /// Its depth of -0.6 keeps a number in front of an arrow, at -0.5, in the same layer.
    /// </summary>
    private SceneObject Number(int value, GridHolderType layer, float x, float y, Color ground) =>
        Put(RuleNumber.Create(value, null, _here + new Vector3(x, y, -0.6f), ground), layer)!;

    private void Arrow(Vector2 comes, Vector2 leaves, GridHolderType layer)
    {
        var arrow = Put(new("Arrow") { LocalPosition = _here with { Z = -0.5f } }, layer)!;
        arrow.AddComponent(new SpriteRenderer(PieceLooks.TurnArrow(arrow, comes, leaves, 0.6f)) { Tint = Color.White });
    }
}
