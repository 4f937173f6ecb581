/*
 * Credits num to the user's cash, tagged with source; User must already be set.
 */
namespace orvel.game;

/// <summary>Gives the player coins.</summary>
public sealed class ProjectUserModelAddCashEvent : ProjectBaseEvent
{
    public int num { get; init; }

    public TrackGotSource source { get; init; }

    public override void Execute() => GameManager.Instance.User!.AddCash(num, source);
}
