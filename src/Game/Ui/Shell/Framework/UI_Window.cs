namespace OrvelCore;

/// <summary>Stands on the root of a window, next to its canvas: lets all its elements come and go together.</summary>
public sealed class UI_Window : Component
{
    /// <summary>True lists a window that stands ready in its scene.</summary>
    public bool autoRegister_ { get; set; } = true;

    /// <summary>The layer in which it lists itself.</summary>
    public string registerLayerName_ { get; set; } = "";

    /// <summary>True shows it through a named camera only.</summary>
    public bool canvasRenderModeUseCamera_ { get; set; }

    public void RunEnterAction() => Run(UI_Base.UIActionType.eEnter);

    public void RunOutAction() => Run(UI_Base.UIActionType.eOut);

    protected override void OnFirstFrame()
    {
        RunEnterAction();
        if (!autoRegister_ || UI_Manager.Instance.IsListed(Object)) return;
        if (registerLayerName_.Length == 0) Log.Error($"窗体 {Object.Name} 未选择将注册的UI层级");
        else UI_Manager.Instance.AddWindowToLayer(Object, registerLayerName_);
    }

    private void Run(UI_Base.UIActionType type)
    {
        foreach (var element in Object.GetComponentsInChildren<UI_Base>()) element.RunAction(type, false);
    }
}
