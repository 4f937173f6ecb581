/*
 * Takes every call made to a sound device or to a playing voice and does nothing; one shared
 * instance serves as both, keeping no state.
 */
namespace Stage;

/// <summary>The device of games without a speaker.</summary>
public sealed class SilentAudio : IAudioDevice, IAudioVoice
{
    public static SilentAudio Instance { get; } = new();

    public float Volume
    {
        set { }
    }

    public bool Loops
    {
        set { }
    }

    public void Prepare(IReadOnlyList<AudioClip> clips)
    {
    }

    public IAudioVoice Play(AudioClip clip, float volume, float pitch, bool loops) => this;

    public void Stop(float fadeSeconds)
    {
    }
}
