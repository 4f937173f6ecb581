namespace orvel.game;

/// <summary>
/// Shares the window out: in a wide one the sign stands left of the board and the boosters right of it, in a tall one above and
/// below, and in one nearly as high as wide above and right. The camera then shows the board as large as the room between them
/// allows. All lengths are units of the canvas.
/// </summary>
internal sealed class LevelLayout : Component
{
    /// <summary>In very wide windows the bars stay near the board.</summary>
    private const float WidestStage = 2100;

    /// <summary>Small boards grow only so far, so that sweets are of much the same size in all levels.</summary>
    private const float LargestCell = 128, LargestCellUnderSign = 150;

    /// <summary>The frame round a board, in cells.</summary>
    private const float Frame = 0.64f;

    private const float BoosterStep = 128;

    /// <summary>
    /// Between these shares of width to height, a square board gets the most room with its sign above and its boosters beside it.
    /// </summary>
    private const float NarrowestSquare = 0.82f, WidestSquare = 1.15f;

    private Vector2 _arrangedFor;

    public required LevelController Play { get; init; }

    public required Camera Camera { get; init; }

    private LevelTopBar Sign => Play.topBar!;

    private SceneObject Standing => Play.bottomBar!.Standing.Object;

    protected override void OnLateUpdate(float delta)
    {
        // A shake puts the camera back where it found it.
        var size = Object.UiRect!.Size;
        if (size == _arrangedFor || !Play.Enabled || CameraShake.Current is { isShaking: true }) return;
        _arrangedFor = size;
        FitBoard((size.X / size.Y) switch
        {
            > WidestSquare => ArrangeWide(size),
            < NarrowestSquare => ArrangeTall(size),
            _ => ArrangeSquare(size),
        }, size);
    }

    /// <summary>Returns the room that is left for the board, counted from the middle of the window.</summary>
    private Rect ArrangeWide(Vector2 size)
    {
        var edge = Math.Min(size.X, WidestStage) / 2;
        Sign.Object.GetUiRect().Place(-edge + 232, -14, 400, 976);
        Put(Sign.movesPanel.Object, new(0, 238), 1);
        ArrangeField(new(0, -188), new(316, 496), true);
        ArrangeBoosters(new(edge - 116, -210), new(0, -BoosterStep), 1);
        Put(Standing, new(0, 408), 1);
        return new(-edge + 432, -size.Y / 2, (2 * edge) - 432 - 212, size.Y);
    }

    private Rect ArrangeTall(Vector2 size)
    {
        var edge = size.Y / 2;
        ArrangeSignAbove(0, edge - 314);
        ArrangeBoosters(new(0, -edge + 140), new(BoosterStep + 16, 0), 1.2f);

        // In the middle of what the boosters leave free.
        var shelf = Play.bottomBar!.Object;
        var (half, scale) = (shelf.GetUiRect().Width / 2, shelf.LocalScale.X);
        var room = (size.X / 2 / scale) - half;
        Put(Standing, new(half + (room / 2), 0), Math.Min(1, room / 204));
        return new((-size.X / 2) + 12, -edge + 260, size.X - 24, size.Y - 260 - 489);
    }

    private Rect ArrangeSquare(Vector2 size)
    {
        var edge = size / 2;
        ArrangeSignAbove(-122, edge.Y - 234);
        ArrangeBoosters(new(edge.X - 136, -204), new(0, -BoosterStep), 1.2f);
        Put(Standing, new(0, 400), 1);
        return new(-edge.X + 12, -edge.Y + 12, size.X - 12 - 256, size.Y - 12 - 420);
    }

    private void ArrangeSignAbove(float x, float y)
    {
        Sign.Object.GetUiRect().Place(x, y, 1050, 350);
        Put(Sign.movesPanel.Object, new(-348, 12), 0.92f);
        ArrangeField(new(140, -32), new(690, 200), false);
    }

    private void ArrangeField(Vector2 place, Vector2 size, bool isColumn)
    {
        var field = Sign.CoinGO.Parent!;
        field.GetUiRect().Place(place.X, place.Y, size.X, size.Y);
        Sign.GetTargetObj().GetUiRect().Size = size;
        var shown = Math.Clamp(Play.level.targets.Count, 1, Sign.requires.Length);
        var step = isColumn ? new Vector2(0, -Math.Min(196, (size.Y - 36) / shown)) : new((size.X - 20) / shown, 0);
        for (var i = 0; i < shown; i++) ArrangeSlot(Sign.requires[i].Object, step * (i - ((shown - 1) / 2f)), shown, isColumn);
        ArrangeSlot(Sign.CoinGO, Vector2.Zero, 1, isColumn);
    }

    /// <summary>The fewer there are, the larger they may be. One that has a column to itself stands above its number.</summary>
    private static void ArrangeSlot(SceneObject slot, Vector2 place, int shown, bool isColumn)
    {
        slot.GetUiRect().AnchoredPosition = place;
        var (icon, iconSize, count, countSize) = (shown, isColumn) switch
        {
            (1, true) => (new Vector2(0, 74), 2f, new Vector2(0, -124), 1.75f),
            (2, true) => (new(-72, 0), 1.34f, new(72, 0), 1.2f),
            (3, false) => (new(-54, 0), 0.98f, new(57, 0), 0.9f),
            (_, false) => (new(-72, 0), 1.45f, new(76, 0), 1.25f),
            _ => (new(-70, 0), 1.22f, new(68, 0), 1.1f),
        };
        Put(slot.Find("icon")!, icon, iconSize);
        Put(slot.Find("count")!, count, countSize);
    }

    private void ArrangeBoosters(Vector2 place, Vector2 step, float scale)
    {
        var shelf = Play.bottomBar!;
        shelf.Object.GetUiRect().Size = new Vector2(200) + (Vector2.Abs(step) * 3);
        Put(shelf.Object, place, scale);
        for (var type = PropsType.Spoon; type < PropsType.Count; type++)
            Put(shelf.GetItem(type)!, new Vector2(0, 3) + (step * (type - PropsType.Spoon - 1.5f)), 1);
    }

    private static void Put(SceneObject part, Vector2 place, float scale)
    {
        part.GetUiRect().AnchoredPosition = place;
        part.LocalScale = new(scale, scale, 1);
    }

    private void FitBoard(Rect room, Vector2 size)
    {
        var grid = Play.level.currentGrid!;
        var cells = new Vector2(Math.Min(grid.colSpan, grid.cameraColCount), Math.Min(grid.rowSpan, grid.cameraRowCount));
        var fitting = room.Size / (cells + new Vector2(Frame));
        var largest = size.X / size.Y > WidestSquare ? LargestCell : LargestCellUnderSign;
        var worldPerUnit = Play.boardScale / Math.Min(largest, Math.Min(fitting.X, fitting.Y));
        Camera.Size *= worldPerUnit * size.Y / 2 / Camera.HalfHeight;
        Camera.Object.LocalPosition = new(-room.Center * worldPerUnit, Camera.Object.LocalPosition.Z);
        CameraAdapter.Main?.RefreshCameraAndUI();
    }
}
