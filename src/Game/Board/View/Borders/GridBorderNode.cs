namespace orvel.game;

/// <summary>One piece of the board's frame: a cell wide, with its middle on a point where cells meet.</summary>
internal sealed class GridBorderNode
{
    private readonly SpriteRenderer _picture;

    public GridBorderNode(int assetId, SceneObject parent, StencilUse stencil)
    {
        this.assetId = assetId;
        _picture = new(Grid.CutSquare("board/frame", assetId)) { Stencil = stencil, SortingLayer = GridDisplayData.Grid_SortingLayer, Order = 1 };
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
}
