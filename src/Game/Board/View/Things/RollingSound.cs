namespace orvel.game;

/// <summary>The toy train's wheels, heard for as long as it rolls.</summary>
public sealed class RollingSound : Component
{
    /// <summary>Seconds between two cells that are no stop.</summary>
    private const float Patience = 0.15f;

    private AudioSource _wheels = null!;
    private float _left;

    /// <summary>Goes on, or begins, for so many seconds.</summary>
    public void Roll(float seconds)
    {
        _left = seconds + Patience;
        if (_wheels.IsPlaying || SoundManager.Instance is not { } sounds
            || GameManager.Instance.User is not { SoundEnabled: true }) return;
        _wheels.Clip = sounds.GetCatchedAudioClip(sounds.toyTrainForwardName);
        _wheels.Play();
    }

    protected override void OnCreated()
    {
        _wheels = Object.GetComponent<AudioSource>() ?? Object.AddComponent<AudioSource>();
        (_wheels.Loops, _wheels.FadeSeconds) = (true, 0.25f);
    }

    protected override void OnUpdate(float delta)
    {
        if (_left <= 0) return;
        _left -= delta;
        if (_left <= 0) _wheels.Stop();
    }
}
