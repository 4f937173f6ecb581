namespace OrvelCore;

/// <summary>Fades the object's canvas group; an object without one is left alone.</summary>
public sealed class Action_CanvasGroup_Fade : ActionBase
{
    public override string ActionTypeName => "CanvasGroup/透明度";

    public float opacity_ { get; set; } = 1;

    public float duration_ { get; set; } = 1;

    public bool relative_ { get; set; } = true;

    public bool from_ { get; set; }

    public override bool IsApplyToCreate(SceneObject obj) => obj.GetComponent<CanvasGroup>() != null;

    public override void Link(SceneObject obj, TweenSequence parentSequence)
    {
        if (IsApplyToCreate(obj))
            Put(new(duration_, TweenProperty.GroupAlpha, new(opacity_)) { IsRelative = relative_, IsFrom = from_ }, parentSequence);
    }
}
