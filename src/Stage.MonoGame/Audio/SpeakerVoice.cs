using Microsoft.Xna.Framework.Audio;

namespace Stage.MonoGame;

/// <summary>A clip on the speaker. It begins as soon as its sound is read.</summary>
internal sealed class SpeakerVoice(AudioClip clip, Task<SoundEffect?> sound, float volume, float pitch, bool loops) : IAudioVoice
{
    /// <summary>The sound card knows no volume above 1, some sounds do.</summary>
    private const float HighestVolume = 1.5f;

    /// <summary>A short sound that would come later than this, in seconds, had better not come at all.</summary>
    private const float Latest = 0.2f;

    private SoundEffectInstance? _instance;
    private float _volume = volume;
    private bool _loops = loops;
    private float _age;
    private float _fade = 1;
    private float _fadeSeconds;

    public AudioClip Clip { get; } = clip;

    public float Pitch { get; } = pitch;

    /// <summary>Started in this frame.</summary>
    public bool IsNew => _age == 0;

    public bool IsOver { get; private set; }

    public float Volume
    {
        set
        {
            _volume = value;
            Try(SetVolume);
        }
    }

    public bool Loops
    {
        get => _loops;
        set
        {
            _loops = value;
            Try(() =>
            {
                if (_instance != null) _instance.IsLooped = value;
            });
        }
    }

    public void Stop(float fadeSeconds) => _fadeSeconds = Math.Max(fadeSeconds, 0.005f);

    public void Pause(bool rests) => Try(() =>
    {
        if (rests) _instance?.Pause();
        else _instance?.Resume();
    });

    public void Step(float seconds)
    {
        if (IsOver) return;
        _age += seconds;
        if (_instance == null) Begin();
        else if (_instance.State == SoundState.Stopped) End();
        if (_fadeSeconds == 0) return;
        _fade -= seconds / _fadeSeconds;
        if (_fade > 0) Try(SetVolume);
        else End();
    }

    public void End()
    {
        IsOver = true;
        Try(() => _instance?.Dispose());
        _instance = null;
    }

    private void Begin()
    {
        if (!sound.IsCompleted)
        {
            if (!_loops && !Clip.IsPacked && _age > Math.Max(Latest, Clip.Length / 10)) End();
            return;
        }

        if (sound.Result == null)
        {
            End();
            return;
        }

        Try(() =>
        {
            _instance = sound.Result.CreateInstance();
            _instance.Pitch = Math.Clamp(MathF.Log2(Pitch), -1, 1);
            _instance.IsLooped = _loops;
            SetVolume();
            _instance.Play();
        });
    }

    private void SetVolume()
    {
        if (_instance != null) _instance.Volume = Math.Clamp(_volume * _fade / HighestVolume, 0, 1);
    }

    /// <summary>Whatever the sound card does not like ends this voice and nothing else.</summary>
    private void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception fault) when (fault is InvalidOperationException
            or NoAudioHardwareException or InstancePlayLimitException or ObjectDisposedException)
        {
            IsOver = true;
        }
    }
}
