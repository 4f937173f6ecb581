namespace Velkit.Actions;

/// <summary>Fades a text.</summary>
public sealed class KKFontFadeTo(float duration, float opacity) : KKFiniteTimeAction(duration)
{
    public float ToOpacity { get; } = opacity;

    public override CustomActionState StartAction(SceneObject? target) => new KKFontFadeToState(this, target);

    private sealed class KKFontFadeToState : KKFiniteTimeActionState
    {
        private readonly Label? text;
        private readonly float from;
        private readonly float to;

        public KKFontFadeToState(KKFontFadeTo action, SceneObject? target)
            : base(action, target)
        {
            text = target.Exists() ? target.GetComponent<Label>() : null;
            from = text?.Tint.A ?? 0;
            to = action.ToOpacity;
        }

        public override void Update(float time) => text.setTextOpacity(from + ((to - from) * time));
    }
}
