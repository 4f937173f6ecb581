/*
 * Checks where the layout components put their children and how a fitter sizes the parent to them.
 * The tests build boxes, let a world step or LayoutNow run the layout, and compare corners that
 * Places measures from the parent's upper left, with y downwards. Later steps change the same
 * boxes again, so the expected numbers build on what was set before.
 */
using System.Numerics;

namespace Stage.Tests.Interface;

public sealed class LayoutTests : IDisposable
{
    private readonly TestCanvas _ui = new();

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void A_row_keeps_sizes_or_shares_the_room()
    {
        var row = _ui.Root.AddBox("row", 0, 0, 400, 100);
        var group = row.AddComponent<HorizontalLayout>();
        // Left, bottom, right, top: the width inside is 400 - 10 - 20 = 370. Three boxes of 50
        // with two gaps take 170, so the row starts at 10 + 100 = 110.
        group.Padding = new(10, 5, 20, 15);
        group.Spacing = 10;
        group.Alignment = Alignment.MiddleCenter;
        for (var i = 0; i < 3; i++) row.AddBox($"{i}", 0, 0, 50, 40);
        var hidden = row.AddBox("hidden", 0, 0, 500, 40);
        hidden.SetActive(false);
        row.AddBox("ignored", 0, 0, 500, 40).AddComponent<LayoutElement>().IsIgnored = true;
        _ui.World.Step(0.1);
        Assert.Equal([(110, 35), (170, 35), (230, 35)], Places(row));

        group.ControlsWidth = group.ControlsHeight = group.ExpandsHeight = true;
        row.Children[0].AddComponent<LayoutElement>().PreferredWidth = 100;
        row.Children[1].AddComponent<LayoutElement>().FlexibleWidth = 1;
        row.Children[2].AddComponent<LayoutElement>().FlexibleWidth = 2;
        _ui.World.Step(0.1);
        // Of 370, the gaps take 20 and the first child 100. The remaining 250 are shared 1 to 2,
        // so the second is 83.3 wide and the third starts at 213.3.
        Assert.Equal([(10, 15), (120, 15), (213, 15)], Places(row));
        Assert.Equal(new Vector2(100, 80), row.Children[0].GetUiRect().Size);

        hidden.SetActive(true);
        row.Children[1].SetActive(false);
        _ui.World.Step(0.1);
        // The third child now gets all 250 and ends at 370. The box named hidden has no preferred
        // width and follows after the gap.
        Assert.Equal([(10, 15), (120, 15), (380, 15)], Places(row));
    }

    [Fact]
    public void A_grid_breaks_into_rows_and_a_fitter_follows_them()
    {
        var grid = _ui.Root.AddBox("grid", 0, 0, 250, 10);
        var group = grid.AddComponent<GridLayout>();
        group.CellSize = new(70, 30);
        group.Spacing = new(10, 5);
        grid.AddComponent<SizeFitter>().Vertical = SizeFitter.Fit.Preferred;
        for (var i = 0; i < 4; i++) grid.AddBox($"{i}");
        grid.GetUiRect().LayoutNow();
        // Three cells with gaps need 230 of the 250, a fourth would need 310. Two rows of 30 and a
        // gap make the height of 65.
        Assert.Equal([(0, 0), (80, 0), (160, 0), (0, 35)], Places(grid));
        Assert.Equal(65, grid.GetUiRect().Height);
    }

    [Fact]
    public void A_bubble_grows_with_its_text()
    {
        var bubble = _ui.Root.AddBox("bubble", 0, 0, 300, 10);
        var column = bubble.AddComponent<VerticalLayout>();
        column.Padding = new(20, 20, 20, 20);
        column.ControlsWidth = column.ControlsHeight = column.ExpandsWidth = true;
        bubble.AddComponent<SizeFitter>().Vertical = SizeFitter.Fit.Preferred;
        var label = bubble.AddLabel("text", "Short", 0, 0, 10, 10, 40);
        _ui.World.Step(0.1);
        Assert.Equal(260, label.Rect.Width);
        Assert.Equal(label.PreferredHeight + 40, bubble.GetUiRect().Height);
        var low = bubble.GetUiRect().Height;

        label.Text = "A much longer text that needs more than one line";
        _ui.World.Step(0.1);
        Assert.True(label.LineCount > 2);
        // One line gives h + 40 and n lines n × h + 40, which is n times the low height less 40
        // for each further line.
        Assert.Equal(low * label.LineCount - (40 * (label.LineCount - 1)), bubble.GetUiRect().Height, 0.01);
    }

    /// <summary>The upper left corners of the first active children, from the upper left corner of the parent.</summary>
    private static List<(int X, int Y)> Places(SceneObject parent)
    {
        var outer = parent.GetUiRect().Rect;
        return [.. parent.Children.Where(static child => child.ActiveSelf && child.Name != "ignored").Select(child =>
        {
            var rect = child.GetUiRect().Rect;
            // LocalPosition is where the pivot lies, and the rectangle is measured from the pivot;
            // together they give the edge.
            return ((int)MathF.Round(child.LocalPosition.X + rect.X - outer.X),
                (int)MathF.Round(outer.Top - child.LocalPosition.Y - rect.Top));
        })];
    }
}
