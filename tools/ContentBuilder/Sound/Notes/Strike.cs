namespace ContentBuilder.Sound.Notes;

/// <summary>A note in its place.</summary>
/// <param name="Key">In semitones; 69 is the a of 440 Hz.</param>
/// <param name="Start">In beats.</param>
/// <param name="Beats">How long it is held.</param>
/// <param name="Loudness">In decibels beside the other notes of its part.</param>
internal readonly record struct Strike(int Key, double Start, double Beats, float Loudness);
