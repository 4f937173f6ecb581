/*
 * Opens a hole over a control and goes on when that control is clicked. OnBeginTutor finds the
 * control, opens the hole, creates what is shown with it and hangs a UI_TutorClick on the control;
 * its click calls GoNextTutor, which comes back to OnEndTutor to undo all this. The private fields
 * hold what one run has made and are null between runs.
 */
namespace OrvelCore;

/// <summary>Leaves one control of a window free and waits until the player touches it, which does what it always does.</summary>
public sealed class UI_TutorTouchUIObjet : UI_TutorAtomBaseData
{
    private UI_TutorClick? _catcher;
    private SceneObject? _maskObject;
    private SceneObject? _showObject;

    public string WindowName_ { get; init; } = "";

    public string ControlName_ { get; init; } = "";

    public string LayerName_ { get; init; } = "";

    /// <summary>The sprite whose shape the hole has.</summary>
    public string MaskImage_ { get; init; } = "";

    public ActionSequence? MaskImageEnterAction_ { get; set; }

    public ActionSequence? MaskImageOutAction_ { get; set; }

    /// <summary>What is shown with the hole, if anything.</summary>
    public string ShowTemplate_ { get; init; } = "";

    /// <summary>False lets what is shown play its way out.</summary>
    public bool AutoDestroy_ { get; init; } = true;

    public override string MenuLabel => "点击UI控件";

    public override string? Complaint => (WindowName_, ControlName_, LayerName_, MaskImage_) switch
    {
        ("", _, _, _) => "窗体名称非法",
        (_, "", _, _) => "控件名称非法",
        (_, _, "", _) => "层名称非法",
        (_, _, _, "") => "遮罩图片非法",
        _ => null,
    };

    public static UI_TutorTouchUIObjet Create() => new();

    /// <summary>A control that isn't there ends the tour: nobody could touch it.</summary>
    public override void OnBeginTutor(UI_TutorLayer layer)
    {
        // A missing window, a missing control and an inactive control all end in the same branch.
        var control = UI_Manager.Instance.GetWindow<SceneObject>(WindowName_, LayerName_)?.FindBelow(ControlName_);
        if (control is not { IsActive: true })
        {
            Log.Warning($"A tour waits for \"{ControlName_}\" in {WindowName_}, which isn't there.");
            // This calls OnEndTutor on this very step before anything was made, which is why that
            // method has to cope with null fields.
            UI_TutorManager.Instance.EndCurrentTutor();
            return;
        }

        _maskObject = layer.Open(control, MaskImage_.Length > 0 ? AssetStore.Current.Sprite(MaskImage_) : null);
        _showObject = ShowTemplate_.Length > 0 ? layer.World.Templates.Create(ShowTemplate_, layer.Shown) : null;
        foreach (var shown in ShownParts()) shown.RunEnterAction();
        MaskImageEnterAction_?.Run(_maskObject);
        _catcher = control.GetOrAddComponent<UI_TutorClick>();
        _catcher.OnClick += UI_TutorManager.Instance.GoNextTutor;
    }

    public override void OnEndTutor(UI_TutorLayer layer)
    {
        layer.Shut();
        // With AutoDestroy_ false the object stays under layer.Shown after its way out, until the
        // layer closes and destroys what is left there.
        if (AutoDestroy_) _showObject?.Destroy();
        else ShownParts().ForEach(shown => shown.RunOutAction());

        // Without this, later clicks on the control would still call GoNextTutor and push on
        // whatever step plays then.
        _catcher.OrNull()?.Remove();
        // The shape's parent is the box that Open made for it, and the whole box must go. With a
        // way out the box is destroyed by the callback at its end; without one Run isn't called,
        // the result is null and the box goes at once.
        if (_maskObject?.Parent is { } hole
            && MaskImageOutAction_?.Run(_maskObject, new VaxoCallFunc(() => hole.Destroy())) == null)
        {
            hole.Destroy();
        }

        _catcher = null;
        _maskObject = null;
        _showObject = null;
    }

    public override UI_TutorAtomBaseData Clone()
    {
        // The base copies references as they are, so the run's objects are cleared and the
        // sequences cloned; otherwise ending the copy could destroy what the source has on screen.
        var copy = (UI_TutorTouchUIObjet)base.Clone();
        copy._catcher = null;
        copy._maskObject = null;
        copy._showObject = null;
        copy.MaskImageEnterAction_ = (ActionSequence?)MaskImageEnterAction_?.Clone();
        copy.MaskImageOutAction_ = (ActionSequence?)MaskImageOutAction_?.Clone();
        return copy;
    }

    private List<UI_TutorShowObject> ShownParts() => _showObject?.GetComponentsInChildren<UI_TutorShowObject>() ?? [];
}
