namespace orvel.game;

/// <summary>
/// A wall between two cells. Its keys are twice the row and twice the column of a cell, one more or less across the wall.
/// </summary>
public sealed class BorderModel(int key1, int key2, BorderConfig conf)
{
    public int key1 { get; } = key1;

    public int key2 { get; } = key2;

    /// <summary>Nothing breaks it.</summary>
    public bool IsSteady { get; } = conf.isSteady;

    public int Hp { get; set; } = conf.hp;

    public bool CanRemove => !IsSteady && Hp < 1;
}
