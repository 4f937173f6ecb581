namespace orvel.game;

/// <summary>Shows or hides the bars, and the skip button with them.</summary>
public sealed class BlackBarEvent : TimelineItem
{
    public Visibility behaviour_ { get; set; }

    public override void Trigger()
    {
        if (behaviour_ == Visibility.Show) BlackBar.Current?.Show();
        else BlackBar.Current?.Hide();
    }

    public override void Stop() => BlackBar.Current?.Hide();
}
