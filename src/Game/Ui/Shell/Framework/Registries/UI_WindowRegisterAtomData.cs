namespace OrvelCore;

/// <summary>A window that can be opened.</summary>
/// <param name="registName_">The name that it is opened by, and that each of its copies bears.</param>
/// <param name="description_">A note for authors.</param>
/// <param name="windowPrefab_">The path of its template.</param>
public sealed record UI_WindowRegisterAtomData(string registName_, string description_, string windowPrefab_)
{
    /// <summary>Its template has no canvas to be drawn on. Asking builds the template, so the game itself never does.</summary>
    public bool invaildWindowPrefabData_ =>
        windowPrefab_.Length > 0 && World.Current.Templates.Get(windowPrefab_)?.GetComponent<Canvas>() == null;
}
