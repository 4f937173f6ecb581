namespace orvel.game;

/// <summary>
/// Covers the screen while the game waits for an answer from outside. Neither fingers nor the back key get through.
/// </summary>
public sealed class ConnectingServerCanvas : Component, UICacheInfo
{
    public static ConnectingServerCanvas? instance => UIManager.Instance.GetCacheGameObject<ConnectingServerCanvas>();

    public CanvasGroupFade fade { get; set; } = null!;

    public bool IsShowing { get; private set; }

    public UIHolderType HolderType => UIHolderType.Info;

    public bool GlobalCache => true;

    public SceneObject CacheGameObject => Object;

    public void Show()
    {
        IsShowing = true;
        Object.SetActive(true);
        fade.FadeInAnim(null);
    }

    public void Hide()
    {
        IsShowing = false;
        Object.SetActive(false);
    }

    protected override void OnCreated()
    {
        if (UIManager.Instance.AddCacheGameObject(this)) Hide();
    }
}
