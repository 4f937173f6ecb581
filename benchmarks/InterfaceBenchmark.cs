/*
 * Fills a canvas with 200 rows, each of three pictures and two texts, then changes one text a
 * frame before the usual step and collecting. The cost is therefore that of a nearly still
 * interface.
 */
using Stage;

namespace Benchmarks;

/// <summary>A full screen of rows in layout groups: 600 pictures and 400 texts, of which one counts.</summary>
internal sealed class InterfaceBenchmark : Benchmark
{
    /// <summary>
    /// Made beforehand, so that Run does not measure the formatting of numbers.
    /// </summary>
    private static readonly string[] Numbers = [.. Enumerable.Range(0, 1000).Select(static number => $"{number}")];

    private Label? _counter;
    private int _count;

    public override string Name => "interface of 1,000 widgets, one text changes";

    public override void SetUp(World world)
    {
        var root = new SceneObject("UI");
        root.AddComponent<Canvas>();
        var grid = root.AddBox("grid", 0, 0, 1900, 1060).AddComponent<GridLayout>();
        grid.CellSize = new(180, 50);
        grid.Spacing = new(8, 2);
        for (var i = 0; i < 200; i++)
        {
            var row = grid.Object.AddImage("row", null, 0, 0, 180, 50).Object;
            row.AddComponent<HorizontalLayout>().Spacing = 4;
            row.AddButton("icon", null, 0, 0, 40, 40);
            row.AddLabel("name", "Strawberry", 0, 0, 80, 40, 18).Outline = new(Color.Hex("#5d1f74"));
            // Overwritten in each pass, so the label of the last row is the one that changes.
            _counter = row.AddLabel("count", "123", 0, 0, 30, 40, 18);
            row.AddImage("mark", null, 0, 0, 10, 40);
        }
    }

    public override void Run(World world)
    {
        _counter!.Text = Numbers[_count++ % Numbers.Length];
        base.Run(world);
    }
}
