namespace orvel.game;

/// <summary>Stands in for the device's notifications: it keeps what would be shown, for tests and the cheat panel.</summary>
public sealed class NotificationRecord
{
    public sealed record Alarm(int DelaySeconds, string Title, string Ticker, string Content);

    /// <summary>By id: a new alarm takes the place of one with the same.</summary>
    public Dictionary<int, Alarm> Alarms { get; } = [];

    /// <summary>An empty title is the game's name, an empty ticker the content.</summary>
    public void SendNotification(int id, int delay, string content, string ticker = "", string title = "")
    {
        if (title == "") title = LangConfig.Current.AppNameLocalization();
        if (ticker == "") ticker = content;
        Alarms[id] = new(delay, title, ticker, content);
    }

    public void CancelNotification(int id) => Alarms.Remove(id);

    public void ClearAllNotifications() => Alarms.Clear();

    /// <summary>For developers: 1 sends one and 3 cancels it; 2 sends a late one and 4 brings it forward.</summary>
    public void Test(int number)
    {
        if (number == 1) SendNotification(1, 5, "c1", "ticker1", "title1");
        else if (number == 2) SendNotification(2, 3600, "c2", "ticker2");
        else if (number == 3) CancelNotification(1);
        else if (number == 4) SendNotification(2, 5, "c4", "ticker4");
    }
}
