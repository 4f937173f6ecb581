namespace orvel.game;

/// <content>Marks for developers that show how the pieces flow.</content>
public sealed partial class Grid
{
    /// <summary>Switched on before the first frame, it gets an arrow for every step of every stream.</summary>
    public SceneObject debugGuidesHolder => field ??= CreateGuides();

    private SceneObject CreateGuides()
    {
        var guides = new SceneObject("DebugGuides", GetHolder(GridHolderType.Guides));
        guides.SetActive(false);
        return guides;
    }

    private void DrawStreaming(CellModel cell)
    {
        if (!debugGuidesHolder.IsActive) return;
        if (cell.HasGenerator) DrawGuide("genPoint", cell, cell.next != null ? -0.5f : 0);
        if (cell.prev != null) DrawGuide("arrow", cell.prev, 0.5f);
        else if (cell.HasGenerator) DrawGuide("arrow", cell, -0.2f);
        if (cell.next == null) DrawGuide("tailPoint", cell, 0.5f);
    }

    /// <param name="offset">Cells along the flow from the middle of the cell.</param>
    private void DrawGuide(string name, CellModel cell, float offset)
    {
        if (AssetUtility.InstantiatePrefab("Level/Grid/Debug/" + name) is not { } guide) return;
        guide.SetParent(debugGuidesHolder, false);
        guide.LocalPosition = new(new Vector2(cell.col, cell.row) + (cell.direction * offset), 0);
        guide.LocalAngle = float.RadiansToDegrees(MathF.Atan2(cell.direction.X, -cell.direction.Y));
    }
}
