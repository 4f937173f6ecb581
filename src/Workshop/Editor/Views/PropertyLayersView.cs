/*
 * Shows one row per name below an ALL row, and reports each change of an eye or a lock by name.
 * SetView may be called again with other names: it reuses the rows, then Bind replaces listeners
 * and states column by column.
 */
namespace orvel.game;

/// <summary>Named layers, each with an eye and a lock, under a row that switches all of them.</summary>
public sealed class PropertyLayersView : Component
{
    public const string TemplatePath = "Editor_PropertyLayersView";

    private const float RowHeight = 40;

    public SceneObject items { get; set; } = null!;

    /// <summary>
    /// The items need at least one row beforehand, since new rows are copies of the last. Surplus
    /// rows are hidden, not removed. Both state arrays need an entry for each name.
    /// </summary>
    public void SetView(
        string[] names, bool[] eyes, bool[] locks, Action<string, bool>? onEyeChanged, Action<string, bool>? onLockChanged)
    {
        while (items.Children.Count <= names.Length) items.Children[^1].Copy(items);
        for (var i = 0; i < items.Children.Count; i++)
        {
            var row = items.Children[i];
            row.SetActive(i <= names.Length);
            row.Name = i == 0 ? "ALL" : names.ElementAtOrDefault(i - 1) ?? "Item";
            row.Find("TextName")!.GetComponent<Label>()!.Text = row.Name;
        }

        Bind("ToggleEye", names, eyes, onEyeChanged);
        Bind("ToggleLock", names, locks, onLockChanged);
        items.GetUiRect().Height = (names.Length + 1) * RowHeight;
        Object.GetUiRect().Height = (names.Length + 2) * RowHeight;
    }

    private void Bind(string column, string[] names, bool[] states, Action<string, bool>? changed)
    {
        var toggles = items.Children.Take(names.Length + 1).Select(row => row.Find(column)!.GetComponent<Toggle>()!).ToList();
        toggles.ForEach(toggle => toggle.RemoveListeners());
        // States are set before their listeners are added, so filling the view reports nothing.
        // Without names ALL is on.
        toggles[0].IsOn = !states.Contains(false);
        toggles[0].Changed += on => toggles[1..].ForEach(toggle => toggle.IsOn = on);
        foreach (var (i, name) in names.Index())
        {
            toggles[i + 1].IsOn = states[i];
            toggles[i + 1].Changed += on => changed?.Invoke(name, on);
        }
    }
}
