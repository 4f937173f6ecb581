/*
 * Reads the typed text each frame: "a" lays the grid afresh, and "b" starts a routine that paints
 * it red, one copy every tenth of a second. Both work on _copies, which keeps the order of laying.
 */
namespace orvel.game;

/// <summary>Lays copies of a block in square shells from one corner, and paints them in that order.</summary>
public sealed class testFloorAnim : Component
{
    private readonly List<SpriteRenderer> _copies = [];

    public required SpriteRenderer FloorBlock { get; init; }

    public int RowNum { get; init; }

    public int LineNum { get; init; }

    protected override void OnUpdate(float delta)
    {
        if (World.Input.Text.Contains('a')) GridBlock();
        if (World.Input.Text.Contains('b')) StartRoutine(PlayAnim());
    }

    private void GridBlock()
    {
        foreach (var old in _copies) old.Object.DestroyNow();
        _copies.Clear();
        // Each turn adds one shell, along its row and then down its last column: with RowNum 3 and
        // LineNum 4, the turns lay 1, 3, 5 and 3 copies, 12 in all.
        for (var row = 0; row < Math.Max(RowNum, LineNum); row++)
        {
            for (var col = 0; col <= Math.Min(row, RowNum - 1); col++) Lay(row, col);
            for (var above = row - 1; row < RowNum && above >= 0; above--) Lay(above, row);
        }

        Log.Info($"  aa  {_copies.Count}");
    }

    private void Lay(int row, int col)
    {
        var copy = FloorBlock.Object.Copy(FloorBlock.Object.Parent);
        copy.LocalPosition =
            FloorBlock.Object.LocalPosition
                + new Vector3((FloorBlock.Size ?? FloorBlock.Sprite!.Size) * new Vector2(col, row), 0);
        _copies.Add(copy.GetComponent<SpriteRenderer>()!);
    }

    private IEnumerator<Wait?> PlayAnim()
    {
        // Counting by index lets GridBlock change the list between two steps, which would break a
        // foreach.
        for (var i = 0; i < _copies.Count; i++)
        {
            _copies[i].Tint = new(1, 0, 0);
            yield return Wait.Seconds(0.1);
        }
    }
}
