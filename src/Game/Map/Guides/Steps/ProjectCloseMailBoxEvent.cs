namespace orvel.game;

/// <summary>Closes the mail box, if it is open.</summary>
public sealed class ProjectCloseMailBoxEvent : ProjectBaseEvent
{
    public override void Execute() => MailBoxUI.current?.OnClose();
}
