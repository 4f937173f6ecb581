namespace orvel.game;

/// <summary>Something to click that leads to another map.</summary>
public sealed class MapPortal : Component
{
    private bool _enable = true;

    public string targetMapName { get; set; } = "";

    /// <summary>It leads nowhere until this task is finished; empty for none.</summary>
    public string TaskId { get; set; } = "";

    /// <summary>Called in place of going where the player is there already.</summary>
    public Action? OnClickCurrentMapCB { get; set; }

    /// <summary>Called where the map is shut.</summary>
    public Action? OnClickLockAreaTip { get; set; }

    public void SetEnable(bool enable) => _enable = enable;

    public void OnClick(SceneObject target)
    {
        if (!_enable) return;
        if (GameManager.Instance.User!.CurrentMap.ToString() == targetMapName)
        {
            OnClickCurrentMapCB?.Invoke();
        }
        else if (BrumeEnvController.CanEnterMap(targetMapName, true, OnClickLockAreaTip)
            && (TaskId.Length == 0 || MapManager.Current?.User.IsActive(TaskId) == true))
        {
            LoadingTips.Instance.Show(true, ChangeMap, LoadingAnimType.MapSwitchAnim);
        }
    }

    public void ChangeMap() => BrumeEnvController.Current?.ChangeMap(targetMapName, null);

    protected override void OnFirstFrame() => EventTriggerListener.Get(Object).onClick = OnClick;
}
