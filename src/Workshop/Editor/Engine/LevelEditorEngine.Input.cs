/*
 * Turns the touches and the wheel of each frame into work on the shown board. OnUpdate zooms or
 * moves the board, marks cells for the lesson, or follows a stroke and hands its cells to Touch,
 * which erases or paints them. Which brush or eraser then works is read from properties such as
 * Edit, EditDepth and Eraser, so these must be set before the press. While no board is shown,
 * nothing here has any effect.
 */
namespace orvel.game;

/// <content>What the mouse does on the board.</content>
public sealed partial class LevelEditorEngine
{
    private const float ZoomOfWheelStep = 1.12f;
    private const float ScaleOfPinchedPixel = 0.01f;

    /// <summary>Cells between two looks along a quick stroke, which would otherwise leave gaps.</summary>
    private const float StrokeStep = 0.25f;

    /// <summary>The cells that this press has painted: each gets the brush once.</summary>
    private readonly HashSet<GridPosition> _painted = [];

    /// <summary>Uses the chosen brush on a cell.</summary>
    public void Paint(int row, int col)
    {
        // This is a range over the order of EditMode: elements, collections, additions and
        // obstacles. They take a kind and its variant, so they wait for depth 2; the rest paint
        // from depth 1. A member moved within the enum changes what is asked of it.
        var hasKinds = Edit is >= EditMode.eElementEdit and <= EditMode.eObstacleEdit;
        if (GetCurrentGridConfig() is not { } grid || EditDepth < (hasKinds ? 2 : 1)) return;
        var kind = DynamicEditIndexFirst;
        var value = DynamicEditIndexSecond;
        var layers = new LayerBrushes(grid);
        var features = new FeatureBrushes(grid);
        switch (Edit)
        {
            case EditMode.eTileEdit: layers.Tile(row, col, TileEdit); break;
            case EditMode.eElementEdit: new ElementBrush(grid).Paint(row, col, (ElementType)kind, value); break;
            case EditMode.eCollectionEdit: layers.Collection(row, col, (CollectionType)kind, value); break;
            case EditMode.eAdditionEdit: layers.Addition(row, col, (AdditionType)kind, value); break;
            case EditMode.eObstacleEdit: layers.Obstacle(row, col, (ObstacleType)kind, value); break;
            case EditMode.eBorderEdit: features.Border(row, col, kind); break;
            case EditMode.eTeleporterEdit: features.Portal(row, col); break;
            case EditMode.eDyeRugEdit: features.DyeRug(row, col, value); break;
            case EditMode.eRoadEdit: features.Road(row, col, kind); break;
            case EditMode.eCurtainEdit: features.Curtain(row, col); break;
            case EditMode.eGeneratorEdit: features.Generator(row, col, kind); break;
            case EditMode.eConveyorsEdit:
                features.Conveyor(row, col, kind, ConveyorsInId, ConveyorsOutId);
                // The tunnel numbers go to one piece only: the next cell of the same stroke
                // already gets 0 for both.
                ConveyorsInId = ConveyorsOutId = 0;
                break;
        }

        Board.Refresh();
    }

    /// <summary>Uses the chosen eraser on a cell.</summary>
    public void Erase(int row, int col)
    {
        if (GetCurrentGridConfig() is not { } grid || (Eraser == EraserMode.eEraserBorder && EraseDepth < 1)) return;
        if (new Erasers(grid).Erase(row, col, Eraser, EraserSide)) Board.Refresh();
    }

    protected override void OnUpdate(float delta)
    {
        if (GetCurrentGridConfig() == null || Camera.Main is not { } camera) return;
        var input = World.Input;
        if (Control == ControlMode.eMoveMode && input.Wheel != 0
            && (input.Mouse is not { } mouse || World.Pointers.Topmost(mouse) == null))
            Board.Zoom(MathF.Pow(ZoomOfWheelStep, input.Wheel));
        // Dividing by the scale makes the factor smaller on an enlarged board: 50 pixels give 1.5
        // at scale 1, but 1.25 at scale 2.
        if (Control == ControlMode.eMoveMode && input.Touches.Count == 2)
            Board.Zoom(1 + (input.Pinch * ScaleOfPinchedPixel / Board.Object.LocalScale.X));
        if (input.Touches is not [var touch]) return;
        // Comes before the return below, so that a press that begins over the interface also
        // starts with an empty set.
        if (touch.Phase == TouchPhase.Began) _painted.Clear();
        if (touch.IsOver || World.Pointers.IsOverInterface(touch.Finger)) return;

        var to = Object.WorldToLocal(camera.ScreenToWorld(touch.Position));
        var from = touch.Phase == TouchPhase.Moved ? Object.WorldToLocal(camera.ScreenToWorld(touch.Position - touch.Delta)) : to;
        if (Control == ControlMode.eMoveMode)
        {
            Board.Object.LocalPosition += to - from;
        }
        else if (Control != ControlMode.eTutorMode)
        {
            // A stroke of length 3 at scale 2 crosses 1.5 cells and gets 6 looks. A resting finger
            // has distance 0 and still gets one, at its own place.
            var steps = Math.Max(1, (int)MathF.Ceiling(Vector3.Distance(from, to) / Board.Object.LocalScale.X / StrokeStep));
            for (var i = 1; i <= steps; i++) Touch(Board.CellAt(Vector3.Lerp(from, to, (float)i / steps)));
        }
        else if (touch.Phase == TouchPhase.Began && Edit == EditMode.eTutorMasked && Board.CellAt(to) is { } cell)
        {
            AddTutorTileMasked(cell.row, cell.col);
        }
    }

    private void Touch(GridPosition? place)
    {
        if (place != null || Control == ControlMode.eEditMode) Board.ShowHint(place);
        if (place is not { } cell) return;
        if (Control == ControlMode.eEraserMode) Erase(cell.row, cell.col);
        else if (_painted.Add(cell)) Paint(cell.row, cell.col);
    }
}
