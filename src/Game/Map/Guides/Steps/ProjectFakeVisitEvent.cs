namespace orvel.game;

/// <summary>Makes sure that the next home to be visited has a certain style to be found.</summary>
public sealed class ProjectFakeVisitEvent : ProjectBaseEvent
{
    public string skinKey { get; init; } = "";

    public override void Execute() => BrumeEnvController.Current?.SetFakeSkinKey(skinKey);
}
