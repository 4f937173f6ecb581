namespace Stage;

/// <summary>A number that is drawn anew for each particle.</summary>
public readonly record struct ParticleRange(float Low, float High)
{
    public float Middle => (Low + High) / 2;

    public float Draw(Chance chance) => Low == High ? Low : chance.Float(Low, High);
}
