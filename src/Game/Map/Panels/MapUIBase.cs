namespace orvel.game;

/// <summary>A panel of the home that is seen exactly while the map is in its mode. It leaves by setting the next mode.</summary>
public abstract class MapUIBase(BrumeEnvStatus mode) : Component
{
    private Routine? _hideAction;

    public BrumeEnvStatus brumeEnvStatus => mode;

    /// <summary>Seen, and not on its way out.</summary>
    public bool IsActive() => Object.ActiveSelf && _hideAction == null;

    /// <summary>Its mode has been set.</summary>
    public virtual void Show()
    {
        _hideAction?.Stop();
        _hideAction = null;
    }

    public virtual void Hide(BrumeEnvStatus status, string cutscene, CutsceneStartType type) => Hide(0, status, cutscene, type);

    /// <summary>After so many seconds it sets the next mode and starts a scene, if it is given one.</summary>
    public virtual void Hide(float delay, BrumeEnvStatus status, string cutscene, CutsceneStartType type)
    {
        if (!Object.ActiveSelf) HideFinish(status, cutscene, type);
        else _hideAction = BrumeEnvController.Current!.ChangeModeAfter(delay, () => HideFinish(status, cutscene, type));
    }

    public void OnBrumeEnvStatusChanged(BrumeEnvStatus status)
    {
        var isWanted = status == mode;
        if (isWanted == IsActive()) return;
        Object.SetActive(isWanted);
        if (isWanted) Show();
    }

    protected override void OnCreated()
    {
        Subscriptions.Of(this).On<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
        Object.SetActive(false);
    }

    private void HideFinish(BrumeEnvStatus status, string cutscene, CutsceneStartType type)
    {
        BrumeEnvController.Current!.Status = status;
        CutsceneManager.Current?.Play(cutscene, type, true);
        Object.SetActive(false);
        _hideAction = null;
    }
}
