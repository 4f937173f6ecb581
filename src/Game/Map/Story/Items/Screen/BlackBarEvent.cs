namespace orvel.game;

/// <summary>Shows or hides the bars, and the skip button with them.</summary>
public sealed class BlackBarEvent : TimelineItem
{
    public Visibility behaviour_ { get; set; }

    public override void Trigger() => Show(behaviour_ == Visibility.Show);

    public override void Reverse() => Show(behaviour_ != Visibility.Show);

    public override void Stop() => Show(false);

    private static void Show(bool areThere)
    {
        if (areThere) BlackBar.Current?.Show();
        else BlackBar.Current?.Hide();
    }
}
