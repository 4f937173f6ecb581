using Microsoft.Xna.Framework.Audio;

namespace Stage.MonoGame;

/// <summary>A clip on the speaker. It begins as soon as its sound is read.</summary>
internal sealed class SpeakerVoice(AudioClip clip, Task<SoundEffect?> sound, float volume, float pitch, bool loops) : IAudioVoice
{
    /// <summary>The sound card knows no volume above 1, some sounds do.</summary>
    private const float HighestVolume = 1.5f;

    /// <summary>A short sound that would come later than this, in seconds, had better not come at all.</summary>
    private const float Latest = 0.2f;

    private SoundEffectInstance? instance;
    private float volume = volume;
    private bool loops = loops;
    private float age;
    private float fade = 1;
    private float fadeSeconds;

    public AudioClip Clip { get; } = clip;

    public float Pitch { get; } = pitch;

    /// <summary>Started in this frame.</summary>
    public bool IsNew => age == 0;

    public bool IsOver { get; private set; }

    public float Volume
    {
        set
        {
            volume = value;
            Try(SetVolume);
        }
    }

    public bool Loops
    {
        get => loops;
        set
        {
            loops = value;
            Try(() =>
            {
                if (instance != null) instance.IsLooped = value;
            });
        }
    }

    public void Stop(float fadeSeconds) => this.fadeSeconds = Math.Max(fadeSeconds, 0.005f);

    public void Pause(bool rests) => Try(() =>
    {
        if (rests) instance?.Pause();
        else instance?.Resume();
    });

    public void Step(float seconds)
    {
        if (IsOver) return;
        age += seconds;
        if (instance == null) Begin();
        else if (instance.State == SoundState.Stopped) End();
        if (fadeSeconds == 0) return;
        fade -= seconds / fadeSeconds;
        if (fade > 0) Try(SetVolume);
        else End();
    }

    public void End()
    {
        IsOver = true;
        Try(() => instance?.Dispose());
        instance = null;
    }

    private void Begin()
    {
        if (!sound.IsCompleted)
        {
            if (!loops && age > Math.Max(Latest, Clip.Length / 10)) End();
            return;
        }

        if (sound.Result == null)
        {
            End();
            return;
        }

        Try(() =>
        {
            instance = sound.Result.CreateInstance();
            instance.Pitch = Math.Clamp(MathF.Log2(Pitch), -1, 1);
            instance.IsLooped = loops;
            SetVolume();
            instance.Play();
        });
    }

    private void SetVolume()
    {
        if (instance != null) instance.Volume = Math.Clamp(volume * fade / HighestVolume, 0, 1);
    }

    /// <summary>Whatever the sound card does not like ends this voice and nothing else.</summary>
    private void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception fault) when (fault is InvalidOperationException or NoAudioHardwareException or InstancePlayLimitException or ObjectDisposedException)
        {
            IsOver = true;
        }
    }
}
