namespace orvel.game;

/// <summary>Gives its colour to the piece that lies on it.</summary>
public sealed class DyeRug(ElementColor color)
{
    public DyeRug(DyeRugConfig conf) : this(conf.color)
    {
    }

    public ElementColor color { get; } = color;

    public GridPosition pos { get; private set; }

    public void SetPosition(int row, int col) => pos = new(row, col);

    public override string ToString() => $"[DyeRug pos:{pos} color:{color}]";
}
