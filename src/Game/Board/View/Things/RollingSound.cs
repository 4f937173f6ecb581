namespace orvel.game;

/// <summary>The toy train's wheels, heard for as long as it rolls.</summary>
public sealed class RollingSound : Component
{
    /// <summary>Seconds between two cells that are no stop.</summary>
    private const float Patience = 0.15f;

    private AudioSource wheels = null!;
    private float left;

    /// <summary>Goes on, or begins, for so many seconds.</summary>
    public void Roll(float seconds)
    {
        left = seconds + Patience;
        if (wheels.IsPlaying || SoundManager.Instance is not { } sounds || GameManager.Instance.User is not { SoundEnabled: true }) return;
        wheels.Clip = sounds.GetCatchedAudioClip(sounds.toyTrainForwardName);
        wheels.Play();
    }

    protected override void OnCreated()
    {
        wheels = Object.GetComponent<AudioSource>() ?? Object.AddComponent<AudioSource>();
        (wheels.Loops, wheels.FadeSeconds) = (true, 0.25f);
    }

    protected override void OnUpdate(float delta)
    {
        if (left <= 0) return;
        left -= delta;
        if (left <= 0) wheels.Stop();
    }
}
