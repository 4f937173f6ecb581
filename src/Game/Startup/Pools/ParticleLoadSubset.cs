namespace orvel.game;

/// <summary>Fetches a part of an effect that several effects share, from its pool where it has one.</summary>
public sealed class ParticleLoadSubset : Component
{
    public string subPath { get; set; } = "";

    /// <summary>Where the part goes; into this object unless given.</summary>
    public SceneObject? parentTrans { get; set; }

    protected override void OnCreated()
    {
        if (MiscUtils.CreateParticle(parentTrans ?? Object, subPath) == null) GameDebug.LogError("Subparticle is null.");
    }
}
