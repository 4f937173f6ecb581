namespace orvel.game;

/// <summary>Gives stars back where a new version has changed tasks that were paid already.</summary>
[Box("Popup/TaskUpdateUI", PopupPanelType.TaskUpdateUI)]
public sealed class TaskUpdateUI : PopupPanel
{
    public required Label text_starNum { get; init; }

    private static UserModel User => GameManager.Instance.User!;

    public void OnOk()
    {
        if (IsHiding()) return;
        User.StarInfo.AddStar(User.TaskUpdate.starNum, TrackGotSource.none);
        User.TaskUpdate.ClearData();
        GameManager.Instance.SaveData();
        UserInfo.Current?.starPropertyView.PlayArrivedAni();
        PopupPanelManager.Current?.HideTaskUpdateUI(this);
    }

    protected override void OnEscape() => OnOk();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        text_starNum.Text = StringUtil.FormatXNum(User.TaskUpdate.starNum);
    }
}
