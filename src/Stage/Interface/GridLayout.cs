/*
 * Lays children out in equal cells, row by row, one axis at a time. Measure reports how much room
 * the grid wants, and Arrange places the members. With Columns at 0 the rows depend on the
 * rectangle's width, so that has to be set before the height is measured.
 */
using System.Numerics;

namespace Stage;

/// <summary>Arranges its children in rows of equal cells, from the upper left.</summary>
public sealed class GridLayout : LayoutGroup
{
    private Vector2 _cellSize = new(100, 100);
    private Vector2 _spacing;
    private int _columns;

    public Vector2 CellSize
    {
        get => _cellSize;
        set => Set(ref _cellSize, value);
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>How many cells a row has; 0 for as many as fit.</summary>
    public int Columns
    {
        get => _columns;
        set => Set(ref _columns, value);
    }

    public override LayoutSize Measure(int axis)
    {
        var count = Members().Count;
        var isWidthFree = axis == 0 && _columns == 0;
        // With a free width it asks for a roughly square grid: 10 children want 4 columns, and at
        // least 1.
        var across = isWidthFree ? (int)Math.Ceiling(Math.Sqrt(count)) : Across(count);
        var cells = axis == 0 ? Math.Min(across, count) : (count + across - 1) / across;
        var least = isWidthFree ? Math.Min(1, count) : cells;
        return new(Length(axis, least) + PaddingOf(axis), Length(axis, cells) + PaddingOf(axis));
    }

    internal override void Arrange(int axis)
    {
        var members = Members();
        if (members.Count == 0) return;
        var across = Across(members.Count);
        var used = Length(axis, axis == 0 ? Math.Min(across, members.Count) : (members.Count + across - 1) / across);
        var free = Object.UiRect!.Size[axis] - PaddingOf(axis) - used;
        var start = PaddingBefore(axis) + (free * Alignment.FromUpperLeft()[axis]);
        for (var i = 0; i < members.Count; i++)
        {
            var cell = axis == 0 ? i % across : i / across;
            members[i].PutByLayout(axis, start + (cell * (_cellSize[axis] + _spacing[axis])), _cellSize[axis]);
        }
    }

    private int Across(int count)
    {
        if (_columns > 0) return _columns;
        // The last cell needs no gap, so one is added to the room: 320 wide with cells of 100 and
        // gaps of 10 gives 330 / 110 = 3 columns. The 0.001 absorbs rounding.
        var room = Object.UiRect!.Width - PaddingOf(0) + _spacing.X + 0.001f;
        return Math.Clamp((int)(room / Math.Max(1, _cellSize.X + _spacing.X)), 1, Math.Max(1, count));
    }

    private float Length(int axis, int cells) => cells == 0 ? 0 : (cells * (_cellSize[axis] + _spacing[axis])) - _spacing[axis];
}
