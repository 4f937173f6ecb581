namespace orvel.game;

/// <summary>What flies off a piece that is hit, for so many seconds.</summary>
/// <param name="Path">A template, or particles by their name in content/particles.</param>
/// <param name="Seconds">How long it is shown.</param>
/// <param name="Delay">Seconds before it is.</param>
public sealed record Burst(string Path, float Seconds = 1, float Delay = 0);
