namespace Stage;

/// <summary>A device that writes down what it is asked to play, for tests and for a look at what a scene lets be heard.</summary>
public sealed class RecordingAudio(World world) : IAudioDevice
{
    private readonly List<Voice> _voices = [];

    /// <summary>Everything that was started, in order.</summary>
    public IReadOnlyList<Voice> Voices => _voices;

    /// <summary>The names of all clips that were started, in order.</summary>
    public IEnumerable<string> Names => _voices.Select(voice => voice.Clip.Name);

    public void Prepare(IReadOnlyList<AudioClip> clips)
    {
    }

    public IAudioVoice Play(AudioClip clip, float volume, float pitch, bool loops)
    {
        var voice = new Voice(clip, world.Clock.Unscaled) { Volume = volume, Pitch = pitch, Loops = loops };
        _voices.Add(voice);
        return voice;
    }

    /// <summary>A clip that was started.</summary>
    /// <param name="clip">Which one.</param>
    /// <param name="start">When, in unscaled seconds.</param>
    public sealed class Voice(AudioClip clip, double start) : IAudioVoice
    {
        public AudioClip Clip { get; } = clip;

        public double Start { get; } = start;

        public float Volume { get; set; }

        public float Pitch { get; init; }

        public bool Loops { get; set; }

        public bool IsStopped { get; private set; }

        public void Stop(float fadeSeconds) => IsStopped = true;
    }
}
