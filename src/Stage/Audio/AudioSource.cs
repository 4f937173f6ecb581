namespace Stage;

/// <summary>
/// Plays a clip whose volume can be changed meanwhile, such as music or a rolling train, and any number of short sounds
/// beside it. How far the clip is follows the world's clock, so that a game without a speaker runs the same.
/// </summary>
public sealed class AudioSource : Component
{
    private AudioClip? clip;
    private IAudioVoice? voice;
    private double startedAt;
    private float volume = 1;
    private float ducking = 1;
    private bool loops;

    /// <summary>What <see cref="Play"/> starts. Another clip ends the one that plays.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            Stop();
            clip = value;
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (voice != null) voice.Volume = value * ducking;
        }
    }

    /// <summary>How much of its volume the clip keeps while something else wants to be heard; 1 is all.</summary>
    public float Ducking
    {
        get => ducking;
        set
        {
            if (ducking == value) return;
            ducking = value;
            if (voice != null) voice.Volume = volume * value;
        }
    }

    public bool Loops
    {
        get => loops;
        set
        {
            if (loops == value) return;
            if (voice != null)
            {
                if (loops && clip!.Length > 0) startedAt += Math.Floor((World.Clock.Unscaled - startedAt) / clip.Length) * clip.Length;
                voice.Loops = value;
            }

            loops = value;
        }
    }

    /// <summary>How many seconds the clip takes to die away when it is stopped.</summary>
    public float FadeSeconds { get; set; } = 0.03f;

    public bool IsPlaying => voice != null && (loops || World.Clock.Unscaled - startedAt < clip!.Length);

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (clip == null || !IsLive) return;
        startedAt = World.Clock.Unscaled;
        voice = World.Audio.Play(clip, volume * ducking, 1, loops);
    }

    public void Stop()
    {
        voice?.Stop(FadeSeconds);
        voice = null;
    }

    /// <summary>Starts a short sound that nothing stops.</summary>
    public void PlayOnce(AudioClip sound, float volumeScale = 1, float pitch = 1)
    {
        if (IsLive) World.Audio.Play(sound, volume * volumeScale, pitch);
    }

    protected override void OnDisabled() => Stop();

    protected override void OnCopied() => voice = null;
}
