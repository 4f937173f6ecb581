namespace OrvelCore;

/// <summary>Asks whether to leave the level.</summary>
public sealed class PopUp_QiutGame : UI_WindowBase
{
    public const string NAME = "PopUp_QiutGame";

    public Button btnExit { get; set; } = null!;

    public Button btnResume { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    public override void Init()
    {
        CloseButton.Clicked += Leave;
        btnResume.Clicked += Leave;
        btnExit.Clicked += () =>
        {
            Raise("ExitGameAndBack");
            Close(true);
        };
        UI_Manager.Instance.RegisterRefreshEvent(btnExit.Object, _ => Close(true), "WindowPlayingClose");
    }

    public override bool GoBack() => Press(CloseButton);
}
