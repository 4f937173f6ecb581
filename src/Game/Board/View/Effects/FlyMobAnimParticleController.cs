namespace orvel.game;

/// <summary>Lets bubbles of its colour follow a little monster while it flies.</summary>
public sealed class FlyMobAnimParticleController : Component
{
    public required SceneObject flyParticleHolder { get; init; }

    /// <summary>Seconds that the bubbles stay after the landing.</summary>
    public float landDestoryDelay { get; set; } = 0.5f;

    public void OnShowFlyAnim(ElementColor color, float flyTimeLength)
    {
        if (AssetUtility.InstantiatePrefab("Effects/Particle/fly_mob/FlyMob_bubble_" + (int)color) is not { } bubbles) return;
        bubbles.SetParent(flyParticleHolder, false);
        bubbles.LocalPosition = Vector3.Zero;
        bubbles.RunActions(new KDelayTime(flyTimeLength + landDestoryDelay), new KDestroy());
    }
}
