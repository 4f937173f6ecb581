namespace OrvelCore;

/// <summary>The names of the layers that code opens windows in.</summary>
public static class WindowLayer
{
    /// <summary>Whole screens that belong to a scene.</summary>
    public const string Scene = "Window";

    /// <summary>What opens over everything and is closed again.</summary>
    public const string PopUp = "PopUp";
}
