namespace OrvelCore;

/// <summary>A layer of windows. Layers are drawn in the order of their numbers.</summary>
public sealed record WindowLayer(string Name, int Order)
{
    /// <summary>Whole screens that belong to a scene.</summary>
    public const string Scene = "Window";

    /// <summary>What opens over everything and is closed again.</summary>
    public const string PopUp = "PopUp";

    public const string Tutor = "Tutor";

    public static readonly IReadOnlyList<WindowLayer> All = [new(Scene, UIOrder.Windows), new(PopUp, UIOrder.PopUps), new(Tutor, UIOrder.Tutorials)];
}
