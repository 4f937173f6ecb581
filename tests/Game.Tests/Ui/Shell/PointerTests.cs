/*
 * Checks which part of the interface gets a touch. One test puts a vertical scroll view inside a
 * horizontal one and drags frame by frame, to see which of them moves. The other asks a
 * UI_RayIgnore directly, without a scene, whether it catches a touch at given points.
 */
namespace Game.Tests.Ui.Shell;

public sealed class PointerTests : BoxTestBase
{
    /// <summary>
    /// The longer side of the drag decides: 87 across against 50 up moves the outer, horizontal
    /// view. An even 60 by 60 stays with the inner one.
    /// </summary>
    [Theory]
    [InlineData(50, 87, false)]
    [InlineData(60, 60, false)]
    [InlineData(87, 50, true)]
    public void A_drag_moves_the_view_that_scrolls_its_way(float x, float y, bool movesOuter)
    {
        var canvas = new SceneObject("canvas");
        canvas.AddComponent<Canvas>();
        var outer = AddView(canvas, "outer", true);
        var inner = AddView(outer.Content!.Object, "inner", false);
        inner.Object.AddComponent<UI_NestedScrollRect>();
        // Lets the layout settle before the places are noted, so that a later difference comes
        // from the drag alone.
        World.Run(0.1);
        var outerPlace = outer.Content.AnchoredPosition;
        var innerPlace = inner.Content!.AnchoredPosition;
        var middle = World.Screen.Size / 2;
        World.Input.TouchDown(0, middle);
        for (var step = 1; step <= 3; step++)
        {
            World.Step(Frame);
            World.Input.TouchMove(0, middle - (new Vector2(x, -y) * step));
        }

        World.Step(Frame);
        Assert.Equal(movesOuter, outer.Content.AnchoredPosition != outerPlace);
        Assert.Equal(!movesOuter, inner.Content.AnchoredPosition != innerPlace);

        // The finger turns the corner, and the other view takes over.
        outerPlace = outer.Content.AnchoredPosition;
        innerPlace = inner.Content.AnchoredPosition;
        for (var step = 1; step <= 3; step++)
        {
            // Goes on from the last point of the first drag and adds 20 per step along the other
            // axis, without lifting the finger. The view that rested before has to take over in
            // mid-drag.
            World.Input.TouchMove(
                0, middle - (new Vector2(x, -y) * 3) + ((movesOuter ? new Vector2(0, 20) : new(-20, 0)) * step));
            World.Step(Frame);
        }

        Assert.Equal(!movesOuter, outer.Content.AnchoredPosition != outerPlace);
        Assert.Equal(movesOuter, inner.Content.AnchoredPosition != innerPlace);
        World.Input.TouchUp(0, middle);
        World.Step(Frame);
        // Whatever the drag did to the views, both must be usable after the finger is lifted.
        Assert.True(outer.Enabled && inner.Enabled);
    }

    /// <summary>
    /// The hole reaches from 100 to 200 across and from 20 to 80 upwards, and its edge belongs to
    /// the cover: x = 100 is caught, 101 passes through. At y = 80 the touch is on the edge and at
    /// 81 beyond it, so both are caught.
    /// </summary>
    [Theory]
    [InlineData(100, 50, true)]
    [InlineData(101, 50, false)]
    [InlineData(150, 80, true)]
    [InlineData(150, 81, true)]
    public void A_touch_passes_through_the_hole_but_not_through_its_edge(float x, float y, bool isCaught)
    {
        var cover = new UI_RayIgnore();
        // Before a hole is set, the cover catches the very point that lies inside the hole later.
        Assert.True(cover.IsRaycastLocationValid(new(150, 50)));
        cover.SetNotIgnoreScreenZone(100, 200, 80, 20);
        Assert.Equal(isCaught, cover.IsRaycastLocationValid(new(x, y)));
        // Switching the hole off makes the cover whole again, so the same point is caught once
        // more.
        cover.SetEnable(false);
        Assert.True(cover.IsRaycastLocationValid(new(150, 50)));
    }

    /// <summary>
    /// The content is 1500 long in a view of 600, which leaves 900 to scroll on one axis and
    /// nothing on the other.
    /// </summary>
    private static ScrollView AddView(SceneObject parent, string name, bool isHorizontal)
    {
        var view = parent.AddImage(name, null, 0, 0, 600, 600).Object;
        var content = view.AddBox("content", 0, 0, isHorizontal ? 1500 : 600, isHorizontal ? 600 : 1500);
        return view.AddComponent(
            new ScrollView { Content = content.GetUiRect(), IsHorizontal = isHorizontal, IsVertical = !isHorizontal });
    }
}
