namespace orvel.game;

/// <summary>Shows who the player is to the support, on the label of its object.</summary>
public sealed class UIDText : Component
{
    public static string Of(UserModel user) => $"DevId:{user.devId}\nFBId:{user.fbId}";

    public void UpdateText()
    {
        if (GameManager.Instance.User is { } user) GetComponent<Label>()?.Text = Of(user);
    }

    protected override void OnCreated() => EventManager.RegisterEvent(UserModel.UIDChangeEvent, UpdateText);

    protected override void OnFirstFrame() => UpdateText();

    protected override void OnDestroyed() => EventManager.UnregisterEvent(UserModel.UIDChangeEvent, UpdateText);
}
