namespace orvel.game;

/// <summary>Where a castle can be clicked. Its children are the shapes of its stages, of which one is there at a time.</summary>
public sealed class VariableLevelCollider : Component
{
    private bool _isEnable = true;

    /// <summary>-1 takes no clicks; a stage beyond the last has the last one's shape.</summary>
    public void ExectFixCollider(int stage)
    {
        SetColliderEnable(stage >= 0);
        var shown = Math.Clamp(stage, 0, Object.Children.Count - 1);
        foreach (var (i, shape) in Object.Children.Index()) shape.SetActive(i == shown);
    }

    public void SetColliderEnable(bool isEnable) => _isEnable = isEnable;

    protected override void OnCreated()
    {
        foreach (var shape in Object.Children) EventTriggerListener.Get(shape).onClick += OnClick;
    }

    private void OnClick(SceneObject shape)
    {
        if (_isEnable && MapManager.Current?.mapCamera is { Operable: true, IsOperating: false })
            EventManager.ExecuteEvent(BeachActivityController.ON_SANDCASTLE_CLICK_EVENT);
    }
}
