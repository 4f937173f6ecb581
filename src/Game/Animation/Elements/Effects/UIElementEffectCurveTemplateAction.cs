namespace orvel.game;

/// <summary>Flies the element along a drawn curve. Where that is missing or loses its way, the effect is over at once.</summary>
public sealed class UIElementEffectCurveTemplateAction : UIElementEffectBaseAction
{
    private CurveTemplate? _curve;

    /// <summary>The flight's name below "CurveTemplate/".</summary>
    public string name { get; set; } = "";

    public CurveTemplateInfo info { get; set; } = new();

    public override float StartAction(SceneObject target, Action? callback)
    {
        base.StartAction(target, callback);
        _curve = AssetUtility.CreateCurveTemplate(name);
        if (_curve == null)
        {
            FinishAction();
            return 0;
        }

        _curve.info.SetInfo(info);
        _curve.target = target;
        _curve.endCallBack = _curve.interruptCallBack = FinishAction;
        var length = _curve.Length;
        _curve.isExecute = true;
        return length;
    }

    public override void StopAction()
    {
        if (_curve is not { } stopped) return;
        _curve = null;
        stopped.endCallBack = stopped.interruptCallBack = null;
        stopped.isExecute = false;
    }

    protected override void OnCopied() => _curve = null;
}
