namespace orvel.game;

/// <summary>Hides an effect that plays once when all of its particles are gone, and tells so.</summary>
public sealed class ParticleHideObserver : Component
{
    private float sinceCheck;
    private bool isWatching;

    public event Action<SceneObject>? endDelegate;

    public float checkInterval { get; set; } = 1;

    public void ShowEffect()
    {
        Object.SetActive(true);
        ParticleSystem.PlayAll(Object);
        isWatching = true;
        sinceCheck = 0;
    }

    protected override void OnUpdate(float delta)
    {
        if (!isWatching || (sinceCheck += delta) < checkInterval) return;
        sinceCheck = 0;
        if (ParticleSystem.IsAnyPlaying(Object)) return;
        isWatching = false;
        Object.SetActive(false);
        endDelegate?.Invoke(Object);
    }
}
