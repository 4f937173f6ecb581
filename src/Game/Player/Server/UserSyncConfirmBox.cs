/*
 * Guards the choice made in UserSyncChooseBox, which it receives as its data. It shows the level
 * of the game to be kept and enables the button only while the field holds the word. OnOK has the
 * choice carried out and then closes; OnCancel closes this box alone, so the other stays open for
 * a new choice.
 */
namespace orvel.game;

/// <summary>One of two games is lost with this choice, so the player has to type the word.</summary>
[Box("Popup/UserSyncConfirmBox", PopupPanelType.UserSyncConfirmBox)]
public sealed class UserSyncConfirmBox : PopupPanel
{
    public const string ConfirmKey = "OK";

    private UserSyncChooseBox _userSyncChooseBox = null!;

    public required Button okButton { get; init; }

    public required Label levelNum { get; init; }

    public required InputField input { get; init; }

    public void OnValueChanged(string key)
    {
        // A typed "ok" counts too. The text is written back silently so that this handler doesn't
        // set itself off.
        input.SetSilently(key.ToUpperInvariant());
        okButton.IsInteractable = input.Text == ConfirmKey;
    }

    public void OnOK()
    {
        if (input.Text != ConfirmKey || IsHiding()) return;
        _userSyncChooseBox.ConfirmChoose();
        OnCancel();
    }

    public void OnCancel() => PopupPanelManager.Current?.HideUserSyncConfirmBox(this);

    protected override void OnEscape() => OnCancel();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _userSyncChooseBox = (UserSyncChooseBox)AnimInfo!.data!;
        levelNum.Text = _userSyncChooseBox.SyncConfirmLevel();
        OnValueChanged("");
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        input.Focus();
    }
}
