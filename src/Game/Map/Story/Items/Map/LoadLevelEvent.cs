namespace orvel.game;

/// <summary>Starts the next level, without its start box.</summary>
public sealed class LoadLevelEvent : TimelineItem
{
    public override void Trigger()
    {
        if (GameManager.Instance.User is { } user) GameManager.Instance.GotoLevelScene(user.CurrMaxLevel + 1);
    }
}
