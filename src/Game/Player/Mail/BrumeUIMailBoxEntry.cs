namespace orvel.game;

/// <summary>The side button that is there while there is mail.</summary>
public sealed class BrumeUIMailBoxEntry : MapButtonEntry
{
    public void CheckMailCount()
    {
        if (MailManager.current.MailCount > 0 && MailManager.IsUnLock()) Show();
        else Hide();
    }

    public override void OnClick()
    {
        // A row that is sliding out can still be hit.
        if (UIBoxOverlay.HasBox() || state == State.Hide) return;
        base.OnClick();
        Tracker.Instance?.TrackClickMail();
        MailManager.ShowMailBoxUI();
    }

    protected override void OnCreated()
    {
        base.OnCreated();

        // The task that opens the box may find letters in it.
        Subscriptions.Of(this).On(MailManager.MailUpdateEvent, CheckMailCount)
            .On<string>(TaskInfo.FinishTaskEvent, _ => CheckMailCount());
    }

    protected override void OnFirstFrame() => CheckMailCount();
}
