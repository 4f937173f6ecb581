namespace Velkit;

/// <summary>A text and when it shows, counted from the start.</summary>
public sealed record Subtitle(TimeSpan StartTime, TimeSpan EndTime, string Text);
