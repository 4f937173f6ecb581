namespace orvel.game;

/// <summary>A corner of the cotton candy in the shape that it is about to take, uncovered from where it grows.</summary>
internal sealed class FoamCorner : Component
{
    /// <summary>The corners of a cell, each with the bit that stands for the cell there.</summary>
    private static readonly (int Row, int Col, int Bit)[] Corners = [(0, 0, 2), (1, 0, 8), (1, 1, 4), (0, 1, 1)];

    private Vector2 _way;
    private float _seconds, _time;

    /// <param name="sides">The steps to the neighbours from which it comes. Corners that touch none of them wait.</param>
    public static void GrowAround(
        Grid grid, CornerItemGridModel model, GridPosition cell, IReadOnlyList<Vector2> sides, float seconds)
    {
        foreach (var (row, col, bit) in Corners)
        {
            var inward = new Vector2(1 - (2 * col), 1 - (2 * row));
            var way = Vector2.Zero;
            if (sides.Contains(new(-inward.X, 0))) way.X = inward.X;
            if (sides.Contains(new(0, -inward.Y))) way.Y = inward.Y;
            var corner = cell.Add(row, col);
            if (way == Vector2.Zero) continue;
            var art = model.itemChecker.CreateCornerItem(model.GetItemID(corner) | bit);
            if (grid.Put(art, GridHolderType.Foams) is not { } piece) continue;
            piece.LocalPosition = new(corner.col - 0.5f, corner.row - 0.5f, -0.01f);
            piece.AddComponent(new FoamCorner { _way = way, _seconds = seconds }).Uncover(0);
        }
    }

    protected override void OnUpdate(float delta)
    {
        _time += delta;
        Uncover(Ease.OutSine.At(Math.Min(_time / _seconds, 1)));

        // By then the board has drawn the corner itself.
        if (_time > _seconds + delta) Object.Destroy();
    }

    /// <summary>The half that lies in the neighbour is seen from the start.</summary>
    private void Uncover(float share)
    {
        var middle = new Vector3(_way * (share - 1) / 2, 0);
        var low = Object.LocalToWorld(middle - new Vector3(0.5f));
        var high = Object.LocalToWorld(middle + new Vector3(0.5f));
        GetComponent<SpriteRenderer>()?.Clip = new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}
