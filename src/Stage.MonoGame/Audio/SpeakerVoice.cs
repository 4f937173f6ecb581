using Microsoft.Xna.Framework.Audio;

namespace Stage.MonoGame;

/// <summary>A clip on the speaker. It begins as soon as its sound is read.</summary>
internal sealed class SpeakerVoice(AudioClip clip, Task<Sound?> sound, float volume, float pitch, bool loops) : IAudioVoice
{
    /// <summary>A short sound that would come later than this, in seconds, had better not come at all.</summary>
    private const float Latest = 0.2f;

    /// <summary>Seconds that a frame counts at most while it dies away: the one that changes scenes would chop it off.</summary>
    private const float LongestStep = 0.1f;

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
        set => _loops = value;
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
        else if (!GoesOn(_instance)) End();
        if (_fadeSeconds == 0) return;
        _fade -= Math.Min(seconds, LongestStep) / _fadeSeconds;
        if (_fade > 0) Try(SetVolume);
        else End();
    }

    public void End()
    {
        IsOver = true;
        Try(() => _instance?.Dispose());
        _instance = null;
        if (sound.IsCompleted) sound.Result?.Leave();
        else sound.ContinueWith(static read => read.Result?.Leave(), TaskScheduler.Default);
    }

    private bool GoesOn(SoundEffectInstance instance)
    {
        // Called in each frame, so without the garbage of an action.
        try
        {
            return sound.Result!.GoOn(instance, _loops);
        }
        catch (Exception fault) when (IsOfCard(fault))
        {
            return false;
        }
    }

    private void Begin()
    {
        if (!sound.IsCompleted)
        {
            if (!_loops && !Clip.IsMusic && _age > Latest && _age > Clip.Length / 10) End();
            return;
        }

        if (sound.Result == null)
        {
            End();
            return;
        }

        Try(() =>
        {
            _instance = sound.Result.Open(_loops);
            _instance.Pitch = Math.Clamp(MathF.Log2(Pitch), -1, 1);
            SetVolume();
            _instance.Play();
        });
    }

    private void SetVolume()
    {
        if (_instance != null) _instance.Volume = Math.Clamp(_volume * _fade / sound.Result!.HighestVolume, 0, 1);
    }

    private static bool IsOfCard(Exception fault) =>
        fault is InvalidOperationException or NoAudioHardwareException or InstancePlayLimitException or ObjectDisposedException;

    /// <summary>Whatever the sound card does not like ends this voice and nothing else.</summary>
    private void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception fault) when (IsOfCard(fault))
        {
            IsOver = true;
        }
    }
}
