namespace orvel.game;

/// <summary>Keeps the label beside it at the time that an event has left.</summary>
public sealed class ActivityTimeLabel : Component
{
    private double _lastTimeLeft = -1;

    public required ActivityType type { get; init; }

    protected override void OnEnabled() => OnUpdate(0);

    protected override void OnUpdate(float delta)
    {
        var left = ActivityManager.Instance.GetTimeLeft(type);
        if (left == _lastTimeLeft) return;
        _lastTimeLeft = left;
        GetComponent<Label>()!.Text = UserInfo.FormatUnlimitedTime((int)left);
    }

    protected override void OnCopied() => _lastTimeLeft = -1;
}
