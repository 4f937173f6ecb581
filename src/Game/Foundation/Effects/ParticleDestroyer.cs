namespace orvel.game;

/// <summary>Destroys its object when all particles in it have died away.</summary>
public sealed class ParticleDestroyer : Component
{
    /// <summary>Seconds between two looks.</summary>
    public float checkInterval { get; set; } = 1;

    protected override void OnFirstFrame() => After(checkInterval, Check);

    private void Check()
    {
        if (ParticleSystem.IsAnyPlaying(Object)) After(checkInterval, Check);
        else Object.Destroy();
    }
}
