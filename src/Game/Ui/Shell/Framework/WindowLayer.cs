namespace OrvelCore;

/// <summary>A layer of windows. Layers are drawn in the order of their numbers; boxes lie at 0.</summary>
public sealed record WindowLayer(string Name, int Order)
{
    /// <summary>Whole screens that belong to a scene.</summary>
    public const string Scene = "Window";

    /// <summary>What opens over everything and is closed again.</summary>
    public const string PopUp = "PopUp";

    public const string Tutor = "Tutor";

    public static readonly IReadOnlyList<WindowLayer> All = [new(Scene, -10), new(PopUp, 10), new(Tutor, 20)];
}
