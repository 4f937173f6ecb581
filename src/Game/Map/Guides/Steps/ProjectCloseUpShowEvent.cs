/*
 * Passes its id to the current Closeup; without one, nothing happens.
 */
namespace orvel.game;

/// <summary>Begins a conversation.</summary>
public sealed class ProjectCloseUpShowEvent : ProjectBaseEvent
{
    public string id { get; init; } = "";

    public override void Execute() => Closeup.Current?.ShowById(id);
}
