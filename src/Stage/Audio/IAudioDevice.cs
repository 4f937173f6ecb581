namespace Stage;

/// <summary>Makes clips heard. None of its calls waits or throws: what can't be heard is silent.</summary>
public interface IAudioDevice
{
    /// <summary>Reads sounds in the background, so that they start at once when their time comes.</summary>
    void Prepare(IReadOnlyList<AudioClip> clips);

    /// <summary>Starts a clip.</summary>
    /// <param name="clip">What to play.</param>
    /// <param name="volume">From 0 to 1.</param>
    /// <param name="pitch">1 is as recorded, 2 an octave higher and twice as fast.</param>
    /// <param name="loops">Begins anew at its end until it is stopped.</param>
    IAudioVoice Play(AudioClip clip, float volume, float pitch = 1, bool loops = false);
}
