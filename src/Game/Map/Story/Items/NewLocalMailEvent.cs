namespace orvel.game;

/// <summary>Puts a letter into the mail box, and waits a moment.</summary>
public sealed class NewLocalMailEvent : PausingItem
{
    public NewLocalMailEvent() => skippable = false;

    public string localMailID { get; set; } = "";

    public float StayTime { get; set; } = 0.5f;

    protected override void StartAction()
    {
        MailManager.current.AddLocalMail(localMailID);
        Timeline.After(StayTime, End);
    }
}
