namespace orvel.game;

/// <summary>Switches a button between ready, switched off and busy. Each look may be missing.</summary>
public sealed class UIButtonStatusHandle : Component
{
    public UIButtonStatus status { get; private set; }

    public SceneObject? enableView { get; set; }

    /// <summary>Without it the ready look stays and turns off.</summary>
    public SceneObject? disenableView { get; set; }

    /// <summary>Turns while it is seen.</summary>
    public SceneObject? loadingView { get; set; }

    /// <summary>Degrees a second, clockwise.</summary>
    public Vector3 loadingRotateSpeed { get; set; } = new(0, 0, 360);

    public void SetStatus(UIButtonStatus value)
    {
        status = value;
        UpdateView();
    }

    public void UpdateView()
    {
        var isStandIn = status == UIButtonStatus.disenable && disenableView == null;
        enableView?.SetActive(status == UIButtonStatus.enable || isStandIn);
        if (enableView?.GetComponent<Control>() is { } control && enableView.ActiveSelf) control.IsInteractable = !isStandIn;
        disenableView?.SetActive(status == UIButtonStatus.disenable);
        loadingView?.SetActive(status == UIButtonStatus.loading);
    }

    protected override void OnCreated() => UpdateView();

    protected override void OnUpdate(float delta)
    {
        if (status == UIButtonStatus.loading && loadingView != null) loadingView.LocalEuler -= loadingRotateSpeed * delta;
    }
}
