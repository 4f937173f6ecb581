namespace orvel.game;

/// <summary>Holds the list of an open mail box at one mail.</summary>
public sealed class ProjectSetMailBoxActiveItemEvent : ProjectBaseEvent
{
    public required string id { get; init; }

    public override void Execute() => MailManager.SetActiveItem(id);
}
