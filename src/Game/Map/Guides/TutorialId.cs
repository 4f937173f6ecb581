namespace orvel.game;

/// <summary>Notes in the player's document that something has happened, so that conditions can ask for it.</summary>
public sealed class TutorialId : ConditionListener
{
    public int id { get; init; }

    public TutorialManagerEventInfo completeEventInfo { get; init; }

    public void TryComplete() => GameManager.Instance.User?.AddCompletedTutorialId(id);
}
