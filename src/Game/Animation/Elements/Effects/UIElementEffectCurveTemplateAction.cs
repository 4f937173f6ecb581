namespace orvel.game;

/// <summary>Flies the element along a drawn curve. Where that is missing or loses its way, the effect is over at once.</summary>
public sealed class UIElementEffectCurveTemplateAction : UIElementEffectBaseAction
{
    private CurveTemplate? curve;

    /// <summary>The flight's name below "CurveTemplate/".</summary>
    public string name { get; set; } = "";

    public CurveTemplateInfo info { get; set; } = new();

    public override float StartAction(SceneObject target, Action? callback)
    {
        base.StartAction(target, callback);
        curve = AssetUtility.CreateCurveTemplate(name);
        if (curve == null)
        {
            FinishAction();
            return 0;
        }

        curve.info.SetInfo(info);
        curve.target = target;
        curve.endCallBack = curve.interruptCallBack = FinishAction;
        var length = curve.Length;
        curve.isExecute = true;
        return length;
    }

    public override void StopAction()
    {
        if (curve is not { } stopped) return;
        curve = null;
        stopped.endCallBack = stopped.interruptCallBack = null;
        stopped.isExecute = false;
    }

    protected override void OnCopied() => curve = null;
}
