namespace Stage.MonoGame;

/// <summary>
/// Lets clips be heard through the sound card. Where there is none, or it fails, the log says so once and the game goes on
/// in silence.
/// </summary>
public sealed class Speaker : IAudioDevice, IDisposable
{
    /// <summary>More than anybody can tell apart, and few enough for every sound card.</summary>
    private const int MostVoices = 48;

    /// <summary>
    /// How high all sounds that have just begun may reach together, beside the music. Where many blasts come at once, everything
    /// steps back for a moment: the card would cut off what is too high. Peaks seldom meet, so it is the powers that add up.
    /// </summary>
    private const float Highest = 0.46f;

    /// <summary>The usual share of a voice's volume, and the seconds in which it would come back from nothing.</summary>
    private const float Usual = 0.94f, Recovery = 0.3f;

    private readonly SoundShelf _shelf = new();
    private readonly List<SpeakerVoice> _voices = [];
    private bool _isPaused;
    private float _room = Usual;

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
        ShareRoom(0);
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

        ShareRoom((float)seconds);
    }

    public void Dispose()
    {
        foreach (var voice in _voices) voice.End();
        _voices.Clear();
        _shelf.Dispose();
    }

    private void ShareRoom(float seconds)
    {
        var power = 0f;
        foreach (var voice in _voices) power += voice.Height * voice.Height;
        _room = Math.Min(Math.Min(Usual, Highest / MathF.Sqrt(power)), _room + (seconds / Recovery));
        foreach (var voice in _voices) voice.Room = _room;
    }
}
