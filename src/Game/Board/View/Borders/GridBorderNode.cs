namespace orvel.game;

/// <summary>One piece of the board's frame: a cell wide, with its middle on a point where cells meet.</summary>
internal sealed class GridBorderNode
{
    private readonly SpriteRenderer _picture;

    public GridBorderNode(int assetId, SceneObject parent, StencilUse stencil)
    {
        this.assetId = assetId;
        var sprite = Grid.CutSquare("board/frame", assetId, StripOf(assetId, stencil.Reference == GridBorder.MASK_FIXED));
        _picture = new(sprite) { Stencil = stencil, SortingLayer = GridDisplayData.Grid_SortingLayer, Order = 1 };
        new SceneObject("Border" + assetId, parent).AddComponent(_picture);
    }

    /// <summary>Its shape: which of the four cells round the point are there.</summary>
    public int assetId { get; }

    public SceneObject gameObject => _picture.Object;

    /// <summary>The part of the world in which it is seen; none for all of it.</summary>
    public Rect? clipRect
    {
        get => _picture.Clip;
        set => _picture.Clip = value;
    }

    /// <summary>Of a straight piece only the strip on one side of the edge can be seen; the rest would only cost time.</summary>
    private static Rect? StripOf(int assetId, bool isInside)
    {
        var areCellsBeyond = assetId is 3 or 10;
        var from = (isInside, areCellsBeyond) switch
        {
            (true, false) => 37,
            (false, true) => 19,
            _ => 49,
        };
        var width = isInside ? 14 : 32;
        return assetId switch
        {
            3 or 12 => new Rect(0, from, 100, width),
            5 or 10 => new Rect(from, 0, width, 100),
            _ => null,
        };
    }
}
