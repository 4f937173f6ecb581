/*
 * Checks the arithmetic of UiRect: anchors, pivot and offsets inside a parent, changes of place or
 * parent, and the size of the canvas in various windows. Expected places are measured from the
 * parent's middle, or in world units, where 100 units of the canvas make one. Near allows 0.01 for
 * rounding and compares points and sizes alike.
 */
using System.Numerics;

namespace Stage.Tests.Interface;

public sealed class UiRectTests : IDisposable
{
    private readonly TestCanvas _ui = new();

    public void Dispose() => _ui.Dispose();

    /// <summary>
    /// The parent reaches from (-200, -100) to (200, 100). In the last row the anchors span 200 by
    /// 100 from (-100, -100); the delta makes that 210 by 100, and the offset puts the pivot at
    /// (-95, -94).
    /// </summary>
    [Theory]
    [InlineData(0.5, 0.5, 0.5, 0.5, 0.5, 0.5, 10, 20, 100, 50, /* place */ 10, 20, /* size */ 100, 50)]
    [InlineData(0, 1, 0, 1, 0, 1, 10, -20, 100, 50, -190, 80, 100, 50)]
    [InlineData(0, 0, 1, 1, 0.5, 0.5, 0, 0, -20, -10, 0, 0, 380, 190)]
    [InlineData(0.25, 0, 0.75, 0.5, 0, 0, 5, 6, 10, 0, -95, -94, 210, 100)]
    public void Anchors_pivot_and_offsets_place_a_rectangle_in_its_parent(
        float minX, float minY, float maxX, float maxY, float pivotX, float pivotY, float x, float y, float deltaX, float deltaY,
        float placeX, float placeY, float width, float height)
    {
        var parent = _ui.Root.AddBox("parent", 300, 100, 400, 200);
        var rect = parent.AddBox("child").GetUiRect();
        rect.AnchorMin = new(minX, minY);
        rect.AnchorMax = new(maxX, maxY);
        rect.Pivot = new(pivotX, pivotY);
        rect.SizeDelta = new(deltaX, deltaY);
        rect.AnchoredPosition = new(x, y);
        Near(new(placeX, placeY), Flat(rect.Object.LocalPosition));
        Near(new(width, height), rect.Size);

        // The same said by its corners.
        var low = rect.OffsetMin;
        var high = rect.OffsetMax;
        rect.OffsetMin = rect.OffsetMax = Vector2.Zero;
        // Written in the other order than read: setting one corner must leave the other where it
        // is.
        rect.OffsetMax = high;
        rect.OffsetMin = low;
        Near(new(placeX, placeY), Flat(rect.Object.LocalPosition));
        Near(new(width, height), rect.Size);
    }

    [Fact]
    public void Moving_the_object_moves_the_rectangle_and_a_new_parent_keeps_either_place()
    {
        var parent = _ui.Root.AddBox("parent", 300, 100, 400, 200);
        var rect = parent.AddBox("child").GetUiRect().AnchorAt(1, 1).Place(-50, -60, 40, 40);
        rect.Object.LocalPosition += new Vector3(7, 0, 0);
        // The move of 7 turns -50 into -43. In the world that is 300 + 200 - 43 = 457 units, or
        // 4.57.
        Near(new(-43, -60), rect.AnchoredPosition);
        Near(new(3 + 1.57f, 1 + 0.4f), Flat(rect.Object.Position));

        parent.GetUiRect().Width = 600;
        // The anchor is the upper right corner, now at 300, and the distance to it stays.
        Near(new(300 - 43, 40), Flat(rect.Object.LocalPosition));
        var place = rect.Object.Position;
        rect.Object.SetParent(_ui.Root);
        Near(Flat(place), Flat(rect.Object.Position));
        // Here the anchored position is kept instead of the place in the world.
        rect.Object.SetParent(parent, keepWorld: false);
        var corner = new Vector2(300, 100);
        var now = rect.AnchoredPosition;
        Near(corner + now, Flat(rect.Object.LocalPosition));
    }

    /// <summary>
    /// Without a match the smaller of the two scales decides, so the canvas is at least 1920 by
    /// 1080. A match of 0 goes by the width (2400 / 1920 = 1.25, and 1080 / 1.25 = 864), a match of
    /// 1 by the height.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, null, 1920, 1080)]
    [InlineData(1280, 720, null, 1920, 1080)]
    [InlineData(1600, 1200, null, 1920, 1440)]
    [InlineData(2400, 1080, null, 2400, 1080)]
    [InlineData(2400, 1080, 0f, 1920, 864)]
    [InlineData(1600, 1200, 1f, 1440, 1080)]
    public void A_canvas_fits_every_window(int width, int height, float? match, float canvasWidth, float canvasHeight)
    {
        _ui.Root.GetComponent<Canvas>()!.Match = match;
        var corner = _ui.Root.AddBox("corner").GetUiRect().AnchorAt(1, 1).Place(0, 0, 10, 10);
        _ui.World.Screen.Resize(width, height);
        _ui.World.Step(0.1);
        Near(new(canvasWidth, canvasHeight), _ui.Root.GetUiRect().Size);
        // Half the height is 5.4 in the world whatever the window; the width follows its shape.
        Near(new(5.4f * width / height, 5.4f), Flat(corner.Object.Position));
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    private static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"expected {expected}, got {actual}");
}
