namespace ContentBuilder.Sound.Synthesis;

/// <summary>What an instrument is asked to play.</summary>
/// <param name="Key">In semitones; 69 is the a of 440 Hz.</param>
/// <param name="Seconds">How long it is held.</param>
/// <param name="Variant">Equal notes with different numbers sound a little different.</param>
internal readonly record struct Note(float Key, float Seconds, int Variant)
{
    public float Hertz => Tone.Hertz(Key);
}
