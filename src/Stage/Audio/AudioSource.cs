namespace Stage;

/// <summary>
/// Plays a clip whose volume can be changed meanwhile, such as music or a rolling train, and any number of short sounds
/// beside it. How far the clip is follows the world's clock, so that a game without a speaker runs the same.
/// </summary>
public sealed class AudioSource : Component
{
    private AudioClip? _clip;
    private IAudioVoice? _voice;
    private double _startedAt;
    private float _volume = 1;
    private bool _loops;

    /// <summary>What <see cref="Play"/> starts. Another clip ends the one that plays.</summary>
    public AudioClip? Clip
    {
        get => _clip;
        set
        {
            if (_clip == value) return;
            Stop();
            _clip = value;
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            if (_voice != null) _voice.Volume = value;
        }
    }

    public bool Loops
    {
        get => _loops;
        set
        {
            if (_loops == value) return;
            if (_voice != null)
            {
                if (_loops && _clip!.Length > 0)
                {
                    _startedAt += Math.Floor((World.Clock.Real - _startedAt) / _clip.Length) * _clip.Length;
                }
                _voice.Loops = value;
            }

            _loops = value;
        }
    }

    /// <summary>How many seconds the clip takes to die away when it is stopped.</summary>
    public float FadeSeconds { get; set; } = 0.03f;

    public bool IsPlaying => _voice != null && (_loops || World.Clock.Real - _startedAt < _clip!.Length);

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (_clip == null || !IsLive) return;
        _startedAt = World.Clock.Real;
        _voice = World.Audio.Play(_clip, _volume, 1, _loops);
    }

    public void Stop()
    {
        _voice?.Stop(FadeSeconds);
        _voice = null;
    }

    /// <summary>Starts a short sound that nothing stops.</summary>
    public void PlayOnce(AudioClip sound, float volumeScale = 1, float pitch = 1)
    {
        if (IsLive) World.Audio.Play(sound, _volume * volumeScale, pitch);
    }

    protected override void OnDisabled() => Stop();

    protected override void OnCopied() => _voice = null;
}
