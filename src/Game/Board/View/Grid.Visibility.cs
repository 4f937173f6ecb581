namespace orvel.game;

/// <content>What the camera does not show is cut off and need not move.</content>
public sealed partial class Grid
{
    /// <summary>Layers of things that reach over the edge of the board, and so can't simply be clipped by it.</summary>
    private static readonly GridHolderType[] Overhanging =
        [GridHolderType.Borders, GridHolderType.OutElements, GridHolderType.Curtains];

    /// <summary>Lets a skeleton run only near the part of the board that is played. Its art stays either way.</summary>
    public static void UpdateVisibilityBaseOnPosition(SkeletonRenderer? anim)
    {
        if (!anim.Exists() || LevelBoard.Current?.visibilityRange is not { } range) return;
        anim.Speed = range.Contains(new Vector2(anim.Object.Position.X, anim.Object.Position.Y)) ? 1 : 0;
    }

    /// <summary>Does so for everything on the board, but for nozzles, the fairy and what she is after.</summary>
    public void RereshAllCells()
    {
        foreach (var view in _items.Values)
        {
            if (view.Exists() && view.Object.IsActive
                && view is not OutBubbleNozzle && view.model is not ElementModel { IsGridUnMasked: true })
                UpdateVisibilityBaseOnPosition(view.anim);
        }

        foreach (var view in Jams.All.Concat(DyeRugs.All)) UpdateVisibilityBaseOnPosition(view.GetComponent<SkeletonRenderer>());
    }

    private void FollowCamera()
    {
        if (scene == null || IsInWindow(Board.range)) return;
        foreach (var link in _links.Values) scene.gridMask.MaskGameObject(link.Object);
        scene.gridCamera.MovingEvent += MaskOverhanging;
        scene.gridCamera.MoveCompleteEvent += MaskOverhanging;
        MaskOverhanging(default);
    }

    private void MaskOverhanging(Vector3 cameraPosition)
    {
        var window = scene!.gridCamera.viewport;
        var reach = new Vector2(window.size.colSpan + 0.1f, window.size.rowSpan + 0.1f) / 2;
        foreach (var layer in Overhanging)
        {
            var things = GetHolder(layer).Children;
            for (var i = 0; i < things.Count; i++)
            {
                var place = things[i].LocalPosition;
                var isSeen = Math.Abs(place.X - window.centerX) < reach.X && Math.Abs(place.Y - window.centerY) < reach.Y;
                if (isSeen) scene.gridMask.UnmaskGameObject(things[i]);
                else scene.gridMask.MaskGameObject(things[i]);
            }
        }
    }
}
