namespace orvel.game;

/// <summary>
/// An item that gives the player something. He gets it also where the scene, or the program, ends before its time.
/// </summary>
public abstract class LastingItem : TimelineItem
{
    private bool _isGiven;

    public sealed override void Trigger()
    {
        GiveOnce();
        Show();
    }

    public sealed override void Stop()
    {
        if (!_isGiven && GameManager.GameIsActive) Trigger();
    }

    protected abstract void Give(UserModel user);

    protected abstract void Show();

    protected override void OnCreated() => Subscriptions.Of(this).On(GameManager.EVENT_ON_PREPARE_QUIT_GAME, GiveOnce);

    private void GiveOnce()
    {
        if (!_isGiven && GameManager.Instance.User is { } user) Give(user);
        _isGiven = true;
    }
}
