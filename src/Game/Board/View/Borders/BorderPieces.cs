namespace orvel.game;

/// <summary>
/// The pieces of which an outline is made: one for each point where cells meet, by which of the four cells are there.
/// Bit 1 stands for the cell up and left of the point, 2 up and right, 4 down and left, 8 down and right.
/// </summary>
internal sealed class BorderPieces(SceneObject parent, StencilUse stencil)
{
    private const int Whole = 15;

    private readonly List<SpriteRenderer>[] _free = [.. Enumerable.Range(0, Whole + 1).Select(_ => new List<SpriteRenderer>())];
    private readonly List<(int Shape, SpriteRenderer Picture)> _shown = [];

    /// <summary>Puts all pieces away, to be used again.</summary>
    public void Clear()
    {
        foreach (var (shape, picture) in _shown)
        {
            picture.Object.SetActive(false);
            _free[shape].Add(picture);
        }

        _shown.Clear();
    }

    /// <summary>The shape at a point, named by the cell up and right of it.</summary>
    public static int ShapeAt(GridViewport viewport, int row, int col) =>
        (viewport.IsCellValid(row, col - 1) ? 1 : 0) | (viewport.IsCellValid(row, col) ? 2 : 0)
        | (viewport.IsCellValid(row - 1, col - 1) ? 4 : 0) | (viewport.IsCellValid(row - 1, col) ? 8 : 0);

    /// <summary>Shows the piece of a shape with its middle here, in cells. Nothing for shapes without an edge.</summary>
    public SpriteRenderer? Add(int shape, Vector2 place)
    {
        if (shape is 0 or Whole) return null;
        var pool = _free[shape];
        SpriteRenderer picture;
        if (pool.Count > 0)
        {
            picture = pool[^1];
            pool.RemoveAt(pool.Count - 1);
            picture.Object.SetActive(true);
        }
        else
        {
            picture = Create(shape);
        }

        picture.Clip = null;
        picture.Object.LocalPosition = new(place, 0);
        _shown.Add((shape, picture));
        return picture;
    }

    private SpriteRenderer Create(int shape)
    {
        // Squares of 100 on a sheet, 104 apart. Each goes on for 2 beyond its edge, so that neighbours meet without a seam.
        var cut = new Rect((shape / 4 * 104) + 3, (shape % 4 * 104) + 3, 100, 100);
        var piece = new SceneObject("Border" + shape, parent);
        return (SpriteRenderer)piece.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("board/frame").Cut("frame" + shape, cut, new(0.5f, 0.5f)))
        {
            Stencil = stencil,
            SortingLayer = GridDisplayData.Grid_SortingLayer,
            Order = 1,
        });
    }
}
