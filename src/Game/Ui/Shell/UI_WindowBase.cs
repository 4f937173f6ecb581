namespace OrvelCore;

/// <summary>Base of the shell's windows. Their parts are fields that the template fills.</summary>
public abstract class UI_WindowBase : Component, IWindow, IEscape
{
    /// <summary>Raised for a window that popped up, could not start and is gone again.</summary>
    protected const string FailedGroup = "WindowFailed";

    /// <summary>The place in the game under which every video with a reward is asked for.</summary>
    protected const string FreeVideo = "freevideo";

    /// <summary>A way out that takes longer is cut short, so that no window stays behind unseen.</summary>
    private const double LongestWayOut = 1;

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
        if (!UI_Manager.Instance.RemoveWindowByObj(Object, true)) Object.Destroy();
    }

    /// <summary>Lets go of every part that the template filled in. The window can't be used afterwards.</summary>
    public virtual void ClearUIComponents()
    {
        var parts = GetType().GetProperties().Where(static part => part.SetMethod is { IsPublic: true });
        foreach (var part in parts.Where(part => part.GetValue(this) is Component or SceneObject or Component[]))
            part.SetValue(this, null);
    }

    /// <summary>What the back key does; false where the window leaves it to others.</summary>
    public virtual bool GoBack() => false;

    /// <summary>A window that popped up keeps the key from everything below, also where it stays.</summary>
    public bool CanEscape() => GoBack() || IsPopUp;

    /// <summary>It is on its way out.</summary>
    protected bool IsLeaving { get; private set; }

    private bool IsPopUp => GetComponent<Canvas>() is { Order: >= UIOrder.PopUps };

    protected static void Raise(string group) => UI_Manager.Instance.InvokeRefreshEvent("", group);

    protected void ShowLog(string content) => Log.Info($"[ {GetType().Name}:]{content}");

    /// <summary>Does what a button does, for the back key.</summary>
    protected static bool Press(Button button)
    {
        button.Click();
        return true;
    }

    /// <summary>Plays the window's way out, which ends with its removal. Nothing in it can be used any more.</summary>
    protected void Leave()
    {
        if (IsLeaving) return;
        IsLeaving = true;
        Object.GetOrAddComponent<CanvasGroup>().IsInteractable = false;
        if (GetComponent<ShowsCounters>() is { } counters) counters.Enabled = false;
        GetComponent<UI_Window>()?.RunOutAction();
        SoundManager.Instance?.WindowClose();
        After(LongestWayOut, () => Close(true));
    }

    protected override void OnFirstFrame()
    {
        if (IsPopUp) SoundManager.Instance?.WindowOpen();
        try
        {
            Init();
        }
        catch (Exception error) when (IsPopUp && !World.Log.Rethrows)
        {
            // Its buttons may not be bound, and nobody could ever close it.
            Log.Error($"The window {Object.Name} failed to start: {error}");
            Close(true);
            Raise(FailedGroup);
        }
    }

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
