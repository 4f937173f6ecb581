namespace orvel.game;

/// <summary>Shows all counters, or none, for the rest of the scene.</summary>
public sealed class UserInfoEvent : TimelineItem
{
    private UserInfoParams? _params;

    public Visibility _behaviour { get; set; }

    public override void Trigger() => UserInfo.Current?.Show(_params ??= new(_behaviour == Visibility.Show));

    public override void Reverse() => Withdraw();

    protected override void OnDestroyed() => Withdraw();

    private void Withdraw()
    {
        if (_params != null && GameManager.GameIsActive) UserInfo.Current?.Hide(_params);
    }
}
