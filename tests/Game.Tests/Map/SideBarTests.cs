/*
 * Checks how a side bar of five rows, with two buttons each, lays itself out as buttons come and
 * go. The constructor builds the bar from a template and shows it before any button is shown. Each
 * test then shows or hides entries, runs the world until the movement is over, and compares
 * positions.
 */
using Game.Tests.Ui;

namespace Game.Tests.Map;

public sealed class SideBarTests : BoxTestBase
{
    private readonly MapButtonEntryContainer _bar;
    private readonly MapButtonEntryGroup[] _rows;

    public SideBarTests()
    {
        World.Templates.Register("Bar", static root =>
        {
            root.AddComponent<Canvas>();
            var bar = SideBarTemplate.AddBar(root);
            for (var row = 0; row < 5; row++) SideBarTemplate.AddRow(bar, $"Row{row}", Entry(), Entry());
        });
        _bar = World.Templates.Create("Bar")!.GetComponentInChildren<MapButtonEntryContainer>()!;
        _rows = [.. _bar.Object.GetComponentsInChildren<MapButtonEntryGroup>()];
        _bar.ShowAll();

        static MapButtonEntry Entry() => new() { buttonPrafebName = DailyBonusTemplate.EntryPath };
    }

    [Fact]
    public void Rows_close_up_when_one_leaves_but_keep_their_places_while_the_whole_bar_is_away()
    {
        foreach (var row in _rows) row.entries[0].Show();
        World.Run(1.5);
        Assert.Equal(0.8f, _bar.Object.LocalScale.X);

        _rows[1].entries[0].Hide();
        World.Run(1.5);
        Assert.Equal(("0 - 1 2 3", 1), (Places(), _bar.Object.LocalScale.X));

        _bar.HideAll();
        World.Run(1.5);
        Assert.Equal("- - - - -", Places());
        // Row 3 loses its only button and row 1 gets one back, but this can be seen only after
        // ShowAll, as "0 1 2 - 3".
        _rows[3].entries[0].Hide();
        _rows[1].entries[1].Show();
        World.Run(1.5);
        Assert.Equal("- - - - -", Places());

        _bar.ShowAll();
        World.Run(1.5);
        Assert.Equal("0 1 2 - 3", Places());

        // No frame runs between these three calls, so the places must come out right although the
        // bar never finished leaving.
        _rows[0].entries[0].Hide();
        _bar.HideAll();
        _bar.ShowAll();
        World.Run(1.5);
        Assert.Equal("- 0 1 - 2", Places());
    }

    [Fact]
    public void A_row_with_two_buttons_opens_by_its_arrow_and_closes_at_any_other_tap()
    {
        var row = _rows[0];
        var driver = new WorldDriver(World);
        row.entries[0].Show();
        World.Run(1);
        Assert.False(driver.CanTap("Row0/Strip/Arrow"));
        row.entries[1].Show();

        driver.Tap("Row0/Strip/Arrow");
        World.Run(1);
        Assert.Equal((MapButtonEntryGroupContent.State.Expanded, row.itemWidth),
            (row.contentState, row.entries[1].Object.GetUiRect().AnchoredPosition.X));

        driver.Tap("900,900");
        World.Run(1);
        Assert.Equal(MapButtonEntryGroupContent.State.Collapsed, row.contentState);
    }

    /// <summary>
    /// Writes a slot number for a row whose X is within 1 of posXOutScreen, and a dash for any
    /// other. Rows go down from zero, so a Y of -2 * itemHeight gives slot 2.
    /// </summary>
    private string Places() => string.Join(' ', _rows.Select(row => row.Object.GetUiRect().AnchoredPosition)
        .Select(place => Math.Abs(place.X - _bar.posXOutScreen) < 1 ? $"{(int)MathF.Round(-place.Y / _bar.itemHeight)}" : "-"));
}
