namespace OrvelCore;

/// <summary>The same for the plainer check box, where each state has a switch of its own.</summary>
public sealed record ImageAdvancedOptions : ImageOptions
{
    public bool mUsingAdvancedOptions { get; init; }
}
