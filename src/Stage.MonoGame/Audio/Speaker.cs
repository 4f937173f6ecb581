namespace Stage.MonoGame;

/// <summary>
/// Lets clips be heard through the sound card. Where there is none, or it fails, the log says so once and the game goes on
/// in silence.
/// </summary>
public sealed class Speaker : IAudioDevice, IDisposable
{
    /// <summary>More than anybody can tell apart, and few enough for every sound card.</summary>
    private const int MostVoices = 48;

    private readonly SoundShelf _shelf = new();
    private readonly List<SpeakerVoice> _voices = [];
    private bool _isPaused;

    public void Prepare(IReadOnlyList<AudioClip> clips)
    {
        foreach (var clip in clips) _shelf.Fetch(clip);
    }

    public IAudioVoice Play(AudioClip clip, float volume, float pitch, bool loops)
    {
        // Twice the same in one frame would not be heard as two, only as one that is too loud.
        if (_shelf.IsBroken || (!loops && _voices.Exists(voice => voice.Clip == clip && voice.IsNew && voice.Pitch == pitch)))
        {
            return SilentAudio.Instance;
        }
        if (_voices.Count >= MostVoices) _voices.Find(voice => !voice.Loops)?.Stop(0.02f);
        var started = new SpeakerVoice(clip, _shelf.Fetch(clip), volume, pitch, loops);
        _voices.Add(started);
        started.Step(0);
        return started;
    }

    /// <summary>To be called in every frame, also while the game rests.</summary>
    /// <param name="seconds">That have passed.</param>
    /// <param name="rests">Everything falls silent, and goes on from there when this ends.</param>
    public void Update(double seconds, bool rests)
    {
        while (_shelf.Problems.TryDequeue(out var problem)) Log.Warning(problem);
        if (rests != _isPaused)
        {
            _isPaused = rests;
            foreach (var voice in _voices) voice.Pause(rests);
        }

        if (rests) return;
        for (var i = _voices.Count - 1; i >= 0; i--)
        {
            var voice = _voices[i];
            voice.Step((float)seconds);
            if (voice.IsOver) _voices.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        foreach (var voice in _voices) voice.End();
        _voices.Clear();
        _shelf.Dispose();
    }
}
