namespace orvel.game;

/// <summary>Brings the mail's side button in, or takes it away.</summary>
public sealed class ProjectBrumeUIMailBoxEntryAnimEvent : ProjectBaseEvent
{
    public bool show { get; init; }

    public override void Execute()
    {
        var entry = World.Scenes.FindComponent<BrumeUIMailBoxEntry>(true);
        if (show) entry?.Show();
        else entry?.Hide();
    }
}
