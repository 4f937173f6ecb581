namespace orvel.game;

/// <summary>Where pooled objects are used. The values are bits, and what is global is used everywhere.</summary>
[Flags]
public enum PoolPlace
{
    None = 0,
    Map = 1,
    Level = 2,
    Global = 4095,
}
