namespace Game.Tests.Ui;

/// <summary>Finds texts that had to shrink so far that they are hard to read.</summary>
internal static class TextFit
{
    /// <summary>In units of the window.</summary>
    private const float SmallestText = 25;

    private const float SmallestShare = 0.55f;

    public static IEnumerable<string> Misfits(string where, SceneObject root) => root.GetComponentsInChildren<Label>()
        .Where(static label => label.ShownSize < Math.Max(SmallestText, label.Size * SmallestShare))
        .Select(label =>
            $"{where}: {label.Object.Path} shows \"{label.ShownText}\" in {label.ShownSize:0} instead of {label.Size:0}");
}
