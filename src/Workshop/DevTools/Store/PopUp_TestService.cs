namespace orvel.game;

/// <summary>Stands in for a payment or a video while the game is being made: the tester says how it ended.</summary>
public sealed class PopUp_TestService : UI_WindowBase
{
    public const string NAME = "PopUp_TestService";

    public Label txtWhat { get; set; } = null!;

    public Button btnSuccess { get; set; } = null!;

    public Button btnCancel { get; set; } = null!;

    public Button btnFailure { get; set; } = null!;

    /// <summary>Receives one answer, also where the window goes without one.</summary>
    public Action<ServiceAnswer>? Answered { get; set; }

    public override void Init()
    {
        btnSuccess.Clicked += () => Answer(ServiceAnswer.Success);
        btnCancel.Clicked += () => Answer(ServiceAnswer.Cancelled);
        btnFailure.Clicked += () => Answer(ServiceAnswer.Failed);
    }

    public override bool GoBack() => Press(btnCancel);

    protected override void OnDestroyed() => Tell(ServiceAnswer.Cancelled);

    private void Answer(ServiceAnswer answer)
    {
        Leave();
        Tell(answer);
    }

    private void Tell(ServiceAnswer answer)
    {
        var answered = Answered;
        Answered = null;
        answered?.Invoke(answer);
    }
}
