namespace orvel.game;

/// <summary>Two cells, or two conveyor segments, of which one leads to the other.</summary>
public sealed class Portal(int id)
{
    public int id { get; } = id;

    public CellModel? teleIn { get; set; }

    public CellModel? teleOut { get; set; }
}
