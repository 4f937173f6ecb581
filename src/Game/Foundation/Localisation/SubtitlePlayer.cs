namespace Velkit;

/// <summary>Shows the entries of a subtitle script in a label at their times.</summary>
public sealed class SubtitlePlayer : Component
{
    private List<Subtitle> _subs = [];
    private double _startTime;
    private int _cur;
    private State _state = State.Stopped;

    public enum State
    {
        Playing = 0,
        Paused = 1,
        Stopped = 2,
    }

    public Label? Text { get; set; }

    /// <summary>The script that the next <see cref="Play"/> shows.</summary>
    public string Subtitle { get; set; } = "";

    public void Play()
    {
        Show("");
        _startTime = World.Clock.Now;
        _subs = SubRipParser.Parse(Subtitle);
        _cur = 0;
        _state = State.Playing;
    }

    /// <summary>Stands still while the time goes on.</summary>
    public void Pause() => _state = State.Paused;

    public void UnPause()
    {
        if (_state == State.Paused) _state = State.Playing;
    }

    /// <summary>The text shown stays.</summary>
    public void Stop() => _state = State.Stopped;

    protected override void OnUpdate(float delta)
    {
        if (_state != State.Playing) return;
        if (_cur >= _subs.Count)
        {
            _state = State.Stopped;
            return;
        }

        var time = World.Clock.Now - _startTime;
        var entry = _subs[_cur];
        if (entry.EndTime.TotalSeconds < time)
        {
            Show("");
            _cur++;
        }
        else if (time > entry.StartTime.TotalSeconds)
        {
            Show(entry.Text);
        }
    }

    private void Show(string text)
    {
        if (Text.Exists()) Text.Text = text;
    }
}
