namespace OrvelCore;

/// <summary>Leaves one control of a window free and waits until the player touches it, which does what it always does.</summary>
public sealed class UI_TutorTouchUIObjet : UI_TutorAtomBaseData
{
    private UI_TutorClick? _catcher;

    public required string WindowName_ { get; init; }

    public required string ControlName_ { get; init; }

    public string LayerName_ { get; init; } = WindowLayer.Scene;

    /// <summary>A control that isn't there ends the tour: nobody could touch it.</summary>
    public override void OnBeginTutor(UI_TutorLayer layer)
    {
        var control = UI_Manager.Instance.GetWindow<SceneObject>(WindowName_, LayerName_)?.FindBelow(ControlName_);
        if (control is not { IsActive: true })
        {
            Log.Warning($"A tour waits for \"{ControlName_}\" in {WindowName_}, which isn't there.");
            UI_TutorManager.Instance.EndCurrentTutor();
            return;
        }

        layer.Open(control);
        _catcher = control.AddComponent<UI_TutorClick>();
        _catcher.OnClick += UI_TutorManager.Instance.GoNextTutor;
    }

    public override void OnEndTutor(UI_TutorLayer layer)
    {
        layer.Shut();
        _catcher?.Remove();
        _catcher = null;
    }
}
