namespace orvel.game;

/// <summary>One row for each kind of piece. Kinds that were given none share the first.</summary>
internal sealed class KindTable<TRow>(TRow others)
{
    private readonly TRow[] _rows = [.. Enumerable.Repeat(others, (int)Enum.GetValues<ElementType>().Max() + 1)];

    public TRow this[ElementType type]
    {
        get => (uint)type < (uint)_rows.Length ? _rows[(int)type] : others;
        init => _rows[(int)type] = value;
    }
}
