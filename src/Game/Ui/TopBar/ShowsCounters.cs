namespace orvel.game;

/// <summary>Keeps counters of the top bar in sight for as long as its object stands there.</summary>
public sealed class ShowsCounters : Component
{
    public UserInfoParams Counters { get; set; } = new();

    protected override void OnEnabled() => UserInfo.Current?.Show(Counters);

    protected override void OnDisabled() => UserInfo.Current?.Hide(Counters);
}
