namespace OrvelCore;

/// <summary>Base of the shell's windows. Their parts are fields that the template fills.</summary>
public abstract class UI_WindowBase : Component, IWindow
{
    public SceneObject Transform => Object;

    /// <summary>Runs when the window first starts, after whoever opened it has set its fields.</summary>
    public virtual void Init()
    {
    }

    public void Show()
    {
        Object.SetActive(true);
        OnShow();
    }

    public void Hide()
    {
        OnHide();
        Object.SetActive(false);
    }

    /// <summary>Always destroys it.</summary>
    public void Close(bool destroy)
    {
        OnClose();
        Object.Destroy();
    }

    protected override void OnFirstFrame() => Init();

    protected virtual void OnShow()
    {
    }

    protected virtual void OnHide()
    {
    }

    protected virtual void OnClose()
    {
    }
}
