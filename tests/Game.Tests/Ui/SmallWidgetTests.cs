/*
 * Checks small interface parts one at a time: black screen, picture view, progress bar,
 * background, sorting layer, text fitting and several scroll helpers. Each test builds what it
 * needs by hand, often on a shared canvas made in the constructor, then sets values or lets the
 * world run and compares places and sizes. Much of it is plain geometry, so the expected numbers
 * follow from the sizes set in the test.
 */
namespace Game.Tests.Ui;

public sealed class SmallWidgetTests : BoxTestBase
{
    private readonly SceneObject _canvas;

    public SmallWidgetTests() => _canvas = new SceneObject("Widgets").AddComponent<Canvas>().Object;

    [Fact]
    public void The_black_screen_closes_its_hole_and_goes_at_the_end_of_its_curve()
    {
        var made = AssetUtility.InstantiatePrefab("Widgets/BlackScreen")!;
        made.SetParent(_canvas, false);
        var screen = made.GetComponent<BlackScreen>()!;
        Assert.False(screen.IsShow);
        screen.ZoomInOut();
        World.Run(0.9);
        // After 0.9 seconds the hole is fully closed and the screen still shown. One second later
        // the curve has ended and the screen has hidden itself.
        Assert.Equal((true, 0), (screen.IsShow, screen.image.Rect.Width));
        World.Run(1);
        Assert.False(screen.IsShow);
    }

    [Fact]
    public void A_picture_over_the_screen_comes_once_and_goes_with_a_tap()
    {
        var content = _canvas.AddImage("Picture", null, 0, 0, 900, 900).Object;
        var casino = new Casino { content = content, clickTarget = content };
        _canvas.AddComponent(casino);
        World.Run(0.1);
        casino.Show();
        // The second call finds the picture already there and must not add another.
        casino.Show();
        World.Run(0.1);
        Assert.Single(content.Children);
        new WorldDriver(World).Tap("Widgets/Picture");
        World.Run(0.1);
        Assert.Equal((false, 0), (casino.IsShow, content.Children.Count));
    }

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1280, 720)]
    [InlineData(1720, 480)]
    public void A_still_picture_is_seen_whole_and_large_in_any_window(int width, int height)
    {
        World.Screen.Resize(width, height);
        var panel = _canvas.AddBox("Panel");
        // The panel follows the window's size, so the picture is measured against the tested size.
        panel.GetUiRect().Stretch();
        var content = panel.AddBox("content");
        panel.AddComponent(new Casino { content = content, clickTarget = content });
        World.Run(0.1);
        panel.GetComponent<Casino>()!.Show("clues/photograph");
        World.Run(0.5);
        var window = _canvas.GetUiRect().WorldRect;
        var picture = content.Children[0].GetUiRect().WorldRect;
        // Cutting the picture to the window changes nothing only if it lies wholly inside.
        Assert.Equal(picture, picture.Cut(window));
        // The tighter direction decides how large the picture looks: the greater of its two shares
        // must be at least half the window and still leave a margin.
        Assert.InRange(Math.Max(picture.Width / window.Width, picture.Height / window.Height), 0.5f, 0.95f);
    }

    /// <summary>
    /// At a quarter the fill is pushed back by the other three quarters: 0.75 * 200 = 150 across
    /// for direction 0, 0.75 * 40 = 30 down for direction 1. The start place 5, 7 is kept only on
    /// the axis that does not slide.
    /// </summary>
    [Theory]
    [InlineData(0, -150, 7)]
    [InlineData(1, 5, -30)]
    public void A_masked_fill_slides_along_its_bar(int direction, float x, float y)
    {
        var bar = new MaskedProgressBar { direction = direction, FillImage = _canvas.AddImage("Fill", null, 5, 7, 200, 40) };
        _canvas.AddComponent(bar);
        bar.SetValueImmedia(0.25f);
        Assert.Equal(new(x, y), bar.FillImage.Rect.AnchoredPosition);
    }

    /// <summary>
    /// A picture of 4 x 3 needs 16 / 4 = 4 across and 9 / 3 = 3 upwards to fill the camera. Full
    /// takes each for its own axis, the other patterns use one of the two for both and keep the
    /// shape.
    /// </summary>
    [Theory]
    [InlineData(FitterPattern.Default, 4, 4)]
    [InlineData(FitterPattern.Full, 4, 3)]
    [InlineData(FitterPattern.Height, 3, 3)]
    [InlineData(FitterPattern.Min, 3, 3)]
    [InlineData(FitterPattern.Max, 4, 4)]
    public void A_background_is_fitted_whatever_its_scale_was(FitterPattern pattern, float x, float y)
    {
        // Starts with an uneven scale, which must be replaced and not multiplied into the result.
        var picture = new SceneObject("Background") { LocalScale = new(2, 0.5f, 1) };
        picture.AddComponent(new SpriteRenderer(Sprite.White) { Size = new(4, 3) });
        var adjustor = new UIBackgroundAdjustor { fitter = pattern, cameraSize = new(0, 0, 16, 9) };
        picture.AddComponent(adjustor);
        adjustor.SetBackgroundSize();
        Assert.Equal(new(x, y, 1), picture.LocalScale);
    }

    [Fact]
    public void A_sorting_layer_stops_at_a_child_with_its_own()
    {
        var top = new SpriteRenderer { Order = 3 };
        var child = new SpriteRenderer();
        var root = new SceneObject("Effect");
        new SceneObject("Plain", root).AddComponent(top);
        new SceneObject("Own", root)
            .AddComponent(child).Object.AddComponent(new SortingLayerHelper { SortingLayerName = "Grid", SortingOrder = 9 });
        // This helper names no order, so the plain child gets the layer "UI" but keeps its order
        // 3. The child with its own helper keeps "Grid" and 9.
        root.AddComponent(new SortingLayerHelper { SortingLayerName = "UI" });
        World.Run(0.1);
        Assert.Equal(("UI", 3, "Grid", 9), (top.SortingLayer, top.Order, child.SortingLayer, child.Order));
    }

    [Fact]
    public void A_text_shrinks_to_its_width_and_begins_anew_from_its_default_size()
    {
        var label = _canvas.AddLabel("Text", "", 0, 0, 200, 60);
        TextUtil.SetContentWithAdjustFont(label, "Far too many letters for this", false, true, 50);
        // The lower limit matters as well: the text must shrink to fit 200, but not much further
        // than needed.
        Assert.InRange(label.PreferredWidth, 170, 200);
        // The label is still small from the long text. The short one must start from 50 again and
        // not from what was left.
        TextUtil.SetContentWithAdjustFont(label, "Hi", false, true, 50);
        Assert.Equal(50, label.Size);
    }

    /// <summary>
    /// Six cells share 2520, so they lie 420 apart. -650 is 1.55 cells and goes on to -840, -600 is
    /// 1.43 and goes back to -420. Exactly half, at -210, goes on to -420. Released at -900 the row
    /// stays where it is.
    /// </summary>
    [Theory]
    [InlineData(-650, -840)]
    [InlineData(-600, -420)]
    [InlineData(-210, -420)]
    [InlineData(-100, 0)]
    [InlineData(-900, -900)]
    public void A_row_that_is_let_go_glides_to_the_nearest_cell(float released, float rests)
    {
        var view = AddView(new(2520, 100));
        // The view's own scrolling would move the content as well, so only ScrollRectCenter may
        // act here.
        view.Enabled = false;
        var content = view.Content!.Object;
        content.AddComponent<HorizontalLayout>();
        for (var i = 0; i < 6; i++) content.AddBox("Cell");
        var center = view.Object.AddComponent<ScrollRectCenter>();
        content.LocalPosition = new(released, 0, 0);
        center.OnDragEnd(new());
        World.Run(4);
        Assert.Equal(rests, content.LocalPosition.X, 0.02);
    }

    /// <summary>
    /// The share is (x + half the width + offset) / width, and a width of -1 takes the 100 of the
    /// box. With x 25 and offset 30 that is 105, which comes in again at 5, so 0.05. For 200 it is
    /// (50 + 100) / 200 = 0.75. Exactly 100 stays 1 and does not jump to 0.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, 25, 0.75)]
    [InlineData(-1, 30, 25, 0.05)]
    [InlineData(200, 0, 50, 0.75)]
    [InlineData(-1, 0, 50, 1)]
    [InlineData(-1, 0, -50, 0)]
    public void A_strip_that_is_pushed_along_comes_in_again_at_the_other_end(int width, int offset, float x, float share)
    {
        var strip = new UIStripbg { strip = Sprite.Blank, stripWidth = width, stripOffsetX = offset };
        _canvas.AddBox("Strip", 0, 0, 100, 40).AddComponent(strip);
        Assert.Equal(share, strip.PositionInStrip(new(x, 0)).X, 0.001);
    }

    [Fact]
    public void A_picture_can_be_pulled_as_far_as_its_margin()
    {
        var view = AddView(default);
        var helper = new ScrollHelper(view, view.Content!);
        helper.SetContent(_canvas.AddBox("Picture", 0, 0, 1000, 100), true);
        // An area of 600 leaves 200 to scroll in a view of 400, so 1 in HorizontalPosition stands
        // for 200. The limit -0.5 is then the margin of 100, and from there to 2.5 are 600,
        // exactly what a picture of 1000 has beyond the view.
        helper.elasticRect = new(100, 0, 600, 100);
        Assert.Equal(100, helper.content!.LocalPosition.X);
        view.HorizontalPosition = -9;
        Assert.Equal(-0.5, view.HorizontalPosition, 0.001);
        view.HorizontalPosition = 9;
        Assert.Equal(2.5, view.HorizontalPosition, 0.001);
    }

    /// <summary>
    /// The two moves name places and not distances, so the full run ends at -200. Halfway through
    /// the first, the test sets the view to its middle as a player would: if that may interrupt,
    /// the content stays at 0, otherwise the moves play to their end.
    /// </summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, -200)]
    public void Moves_play_in_turn_unless_the_player_may_stop_them(bool interruptable, float end)
    {
        var view = AddView(new(1000, 100));
        new ScrollHelper(view, view.Content!)
            .AutoScrollAction(interruptable, new(0.5f, new(200, 0, 0)), new(0.5f, new(-200, 0, 0)));
        World.Run(0.25);
        view.HorizontalPosition = 0.5f;
        World.Run(2);
        Assert.Equal(end, view.Content!.Object.LocalPosition.X, 0.01);
    }

    /// <summary>
    /// The view is 400 wide and scrolls only sideways, so a content of 1000 has 600 to move and an
    /// empty size has none.
    /// </summary>
    private ScrollView AddView(Vector2 size)
    {
        var window = _canvas.AddBox("View", 0, 0, 400, 100);
        var view = new ScrollView
        {
            Content = window.AddBox("Content", 0, 0, size.X, size.Y).GetUiRect(),
            IsHorizontal = true,
            IsVertical = false,
        };
        window.AddComponent(view);
        return view;
    }
}
