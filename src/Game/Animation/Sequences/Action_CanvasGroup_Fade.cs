namespace OrvelCore;

/// <summary>Fades the object's canvas group; an object without one is left alone.</summary>
public sealed class Action_CanvasGroup_Fade : ActionBase
{
    public override string GetActionTypeName() => "CanvasGroup/透明度";

    public float opacity_ { get; set; } = 1;

    public float duration_ { get; set; } = 1;

    public bool relative_ { get; set; } = true;

    public bool from_ { get; set; }

    public override bool IsApplyToCreate(SceneObject obj) => obj.GetComponent<CanvasGroup>() != null;

    public override KKFiniteTimeAction? GetAndLinkTween(SceneObject obj, TweenSequence parentSequence)
    {
        var fade = new TweenAction(duration_, TweenProperty.GroupAlpha, new(opacity_)) { IsRelative = relative_, IsFrom = from_ };
        return IsApplyToCreate(obj) ? Put(fade, parentSequence) : null;
    }

    /// <summary>A fade takes no drawn curve.</summary>
    protected override float Eased(float time) => easeType_.At(time);
}
