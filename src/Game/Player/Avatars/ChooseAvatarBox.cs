/*
 * Stores a clicked avatar in the player at once and moves the indicator onto it; closing only
 * hides the box. Avatar numbers start at 1 and follow the order of the children.
 */
namespace orvel.game;

/// <summary>Lets the player pick the picture by which neighbours know him.</summary>
[Box("Popup/NonFacebookAvatar", PopupPanelType.ChooseAvatarBox)]
public sealed class ChooseAvatarBox : PopupPanel
{
    /// <summary>Its first child is avatar 1.</summary>
    public required SceneObject _avatars { get; init; }

    public required SceneObject _selectedIndicator { get; init; }

    private static UserModel User => GameManager.Instance.User!;

    /// <summary>
    /// Avatar 3 is child 2. An id out of range shows the nearest avatar, but there must be at least
    /// one child, or Clamp throws.
    /// </summary>
    public void UpdateView() =>
        _selectedIndicator.SetParent(_avatars.Children[Math.Clamp(User.avataId, 1, _avatars.Children.Count) - 1], false);

    public void OnAvatarSelected(SceneObject avatar)
    {
        User.avataId = avatar.SiblingIndex + 1;
        UpdateView();
    }

    public void Close() => PopupPanelManager.Current?.HideChooseAvatarBox(this, PopupPanelCloseType.Close);

    protected override void OnEscape() => Close();

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var avatar in _avatars.Children) avatar.GetComponent<Button>()!.Clicked += () => OnAvatarSelected(avatar);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // The id may have changed since the box was last shown.
        UpdateView();
    }
}
