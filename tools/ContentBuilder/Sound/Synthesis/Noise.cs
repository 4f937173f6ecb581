namespace ContentBuilder.Sound.Synthesis;

/// <summary>Noise that is the same in every build.</summary>
internal struct Noise(int seed)
{
    private uint _state = ((uint)seed * 2654435761) | 1;

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return ((int)_state) / (float)int.MaxValue;
    }
}
