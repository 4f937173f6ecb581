namespace ContentBuilder.Sound.Synthesis;

/// <summary>Noise that is the same in every build.</summary>
internal struct Noise(int seed)
{
    private uint state = ((uint)seed * 2654435761) | 1;

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return ((int)state) / (float)int.MaxValue;
    }
}
