namespace orvel.game;

/// <content>What the camera does not show need not move.</content>
public sealed partial class Grid
{
    /// <summary>Lets a skeleton run only within a cell of the part of the board that is played.</summary>
    public void UpdateVisibilityBaseOnPosition(SkeletonRenderer? anim)
    {
        if (!anim.Exists()) return;
        var (place, range) = (Object.WorldToLocal(anim.Object.Position), Board.activeRange);
        var isNear = place.X > range.minCol - 1 && place.X < range.maxCol + 1 && place.Y > range.minRow - 1 && place.Y < range.maxRow + 1;
        anim.Speed = isNear ? 1 : 0;
    }

    /// <summary>Does so for everything on the board, but for the fairy and what she is after.</summary>
    public void RereshAllCells()
    {
        foreach (var view in _items.Values)
        {
            if (view.Exists() && view.Object.IsActive && view.model is not ElementModel { IsGridUnMasked: true })
                UpdateVisibilityBaseOnPosition(view.anim);
        }

        foreach (var view in Jams.All.Concat(DyeRugs.All)) UpdateVisibilityBaseOnPosition(view.GetComponent<SkeletonRenderer>());
    }
}
