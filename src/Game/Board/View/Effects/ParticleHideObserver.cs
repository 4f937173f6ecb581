namespace orvel.game;

/// <summary>Plays the particles of an effect once, then hides it and says so.</summary>
public sealed class ParticleHideObserver : Component
{
    /// <summary>Seconds until the next look; none while nothing plays.</summary>
    private float? _untilCheck;

    public delegate void EndEffect(SceneObject effect);

    public event EndEffect? endDelegate;

    /// <summary>Seconds between two looks at whether something still plays.</summary>
    public float checkInterval { get; set; } = 1;

    public void ShowEffect()
    {
        Object.SetActive(true);
        foreach (var particles in Object.GetComponentsInChildren<ParticleSystem>())
        {
            particles.Clear();
            particles.Play();
        }

        _untilCheck = checkInterval;
    }

    public void Check()
    {
        if (ParticleSystem.IsAnyPlaying(Object)) return;
        _untilCheck = null;
        Object.SetActive(false);
        endDelegate?.Invoke(Object);
    }

    protected override void OnUpdate(float delta)
    {
        _untilCheck -= delta;
        if (_untilCheck is not <= 0) return;
        _untilCheck += checkInterval;
        Check();
    }
}
