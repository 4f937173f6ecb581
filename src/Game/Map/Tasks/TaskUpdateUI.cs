/*
 * Takes the waiting stars from the user's TaskUpdate as the box opens, and ConfirmUpdate grants
 * that same item.
 */
namespace orvel.game;

/// <summary>Gives stars back where a new version has changed tasks that were paid already.</summary>
[Box("Popup/TaskUpdateUI", PopupPanelType.TaskUpdateUI)]
public sealed class TaskUpdateUI : PopupPanel
{
    public required Label text_starNum { get; init; }

    public required Button btn_ok { get; init; }

    public required FlyProp go_star { get; init; }

    private static UserModel User => GameManager.Instance.User!;

    public void ConfirmUpdate()
    {
        // A call while the box is hiding would run the grant again.
        if (IsHiding()) return;
        btn_ok.IsInteractable = false;
        User.GetAward(go_star.item!, TrackGotSource.TaskUpdate);
        // Cleared before the save, so that the save holds the granted stars without the claim to
        // them.
        User.TaskUpdate.ClearData();
        GameManager.Instance.SaveData();
        go_star.Fly();
        PopupPanelManager.Current?.HideTaskUpdateUI(this);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        text_starNum.Text = StringUtil.FormatXNum(User.TaskUpdate.starNum);
        go_star.item = new(SysteItemType.Star, null, User.TaskUpdate.starNum);
    }
}
