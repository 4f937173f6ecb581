namespace Stage;

/// <content>What the drawing list keeps on objects.</content>
public sealed partial class SceneObject
{
    /// <summary>Its enabled sorting group.</summary>
    internal SortingGroup? SortingGroup { get; set; }
}
