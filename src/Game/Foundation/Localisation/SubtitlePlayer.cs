namespace Velkit;

/// <summary>Shows the entries of a subtitle script in a label at their times.</summary>
public sealed class SubtitlePlayer : Component
{
    private List<Subtitle> entries = [];
    private double startTime;
    private int current;
    private State state = State.Stopped;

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
        startTime = World.Clock.Now;
        entries = SubRipParser.Parse(Subtitle);
        current = 0;
        state = State.Playing;
    }

    /// <summary>Stands still while the time goes on.</summary>
    public void Pause() => state = State.Paused;

    public void UnPause()
    {
        if (state == State.Paused) state = State.Playing;
    }

    /// <summary>The text shown stays.</summary>
    public void Stop() => state = State.Stopped;

    protected override void OnUpdate(float delta)
    {
        if (state != State.Playing) return;
        if (current >= entries.Count)
        {
            state = State.Stopped;
            return;
        }

        var time = World.Clock.Now - startTime;
        var entry = entries[current];
        if (entry.EndTime.TotalSeconds < time)
        {
            Show("");
            current++;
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
