namespace orvel.game;

/// <summary>Flies the element along a drawn curve. Where that is missing or loses its way, the effect is over at once.</summary>
public sealed class UIElementEffectCurveTemplateAction : UIElementEffectBaseAction
{
    private CurveTemplate? _currCurve;

    /// <summary>The flight's name below "CurveTemplate/".</summary>
    public string name { get; set; } = "";

    public CurveTemplateInfo info { get; set; } = new();

    public override float StartAction(SceneObject target, Action? callback)
    {
        base.StartAction(target, callback);
        _currCurve = AssetUtility.CreateCurveTemplate(name);
        if (_currCurve == null)
        {
            FinishAction();
            return 0;
        }

        _currCurve.info.SetInfo(info);
        _currCurve.target = target;
        _currCurve.endCallBack = _currCurve.interruptCallBack = OnCurveEnded;
        var length = _currCurve.Length;
        _currCurve.isExecute = true;
        return length;
    }

    public override void StopAction()
    {
        if (_currCurve is not { } stopped) return;
        _currCurve = null;
        stopped.endCallBack = stopped.interruptCallBack = null;
        stopped.isExecute = false;
    }

    protected override void OnCopied() => _currCurve = null;

    /// <summary>A curve that has ended goes back to its pool, and soon flies something else.</summary>
    private void OnCurveEnded()
    {
        _currCurve = null;
        FinishAction();
    }
}
