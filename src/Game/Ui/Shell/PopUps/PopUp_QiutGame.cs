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
            if (!LevelQuit.TryShowToastBeforeQuit()) Raise("ExitGameAndBack");
            Close(true);
        };
        UI_Manager.Instance.RegisterRefreshEvent(btnExit.Object, _ => OnWindowPlayingClose(), Window_Playing.ClosedGroup);
    }

    /// <summary>The level was won or lost while the player thought about leaving it.</summary>
    public void OnWindowPlayingClose() => Close(true);

    public override bool GoBack() => Press(CloseButton);
}
