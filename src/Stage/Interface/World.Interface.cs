namespace Stage;

/// <content>Its interface.</content>
public sealed partial class World
{
    /// <summary>What lies under the fingers.</summary>
    public PointerSet Pointers { get; } = new();

    internal List<Canvas> Canvases { get; } = [];

    partial void StepInterface()
    {
        for (var i = 0; i < Canvases.Count; i++) Canvases[i].Fit();
        if (TryGetSingle<LayoutPass>(out var layout)) layout.RunRequested();
    }
}
