namespace orvel.game;

/// <summary>Somebody in the settings whom the player may give another name, once they have met.</summary>
public sealed class NameItem : Component
{
    /// <summary>Whose name it is, such as "P0".</summary>
    public required string name { get; init; }

    public required SceneObject lockView { get; init; }

    public required SceneObject unlockView { get; init; }

    public required Label text { get; init; }

    public void OnChangeName() => PopupPanelManager.Current?.ShowInputNameBox(name);

    public void UpdateView(UserModel user)
    {
        unlockView.SetActive(ObjectNameConfig.Current.IsUnlocked(name, user));
        lockView.SetActive(!unlockView.ActiveSelf);
        text.Text = user.GetObjectName(name);
    }
}
