namespace orvel.game;

/// <summary>A counter of lives. The top bar tells it when to come and go.</summary>
public abstract class EnergyPropertyBaseView : PropertyView<EnergyStruct>
{
    public UIElementEffect effectView { get; set; } = null!;

    /// <summary>The way to more lives.</summary>
    public SceneObject plusView { get; set; } = null!;

    /// <summary>Where lives fly to. Its parent is the heart group.</summary>
    public SceneObject icon { get; set; } = null!;

    public virtual void OnPramasChanged(bool currShowHeartPlus, bool currShowHeart, bool lastShowHeart)
    {
        plusView.SetActive(currShowHeartPlus);
        if (currShowHeart != lastShowHeart)
            effectView.TriggerAction(currShowHeart ? effectView.showAction : effectView.hideAction);
        else if (currShowHeart) effectView.SetSelectable(currShowHeartPlus);
    }

    public virtual void OnClick()
    {
    }

    public override void PlayArrivedAni()
    {
    }

    public override void UpdateView()
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        effectView.actionFinishCallback += ButtonActionFinishCallback;
        ModelBinder.BindProp(nameof(ModelPropKey.UserEnergy), OnInfoChanged);
        ModelBinder.BindProp(nameof(ModelPropKey.UserUnlimitedEnergy), OnInfoChanged);
    }

    protected override void OnDestroyed()
    {
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserEnergy), OnInfoChanged);
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserUnlimitedEnergy), OnInfoChanged);
    }

    /// <summary>Once it stands there it may be pressed, if that leads anywhere.</summary>
    private void ButtonActionFinishCallback(bool interrupted)
    {
        if (!interrupted && effectView.IsShowAction) effectView.SetSelectable(plusView.ActiveSelf);
    }

    private void OnInfoChanged(object? value) => UpdateView();
}
