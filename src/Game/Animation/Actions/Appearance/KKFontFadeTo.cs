/*
 * Moves the alpha of one Label's tint evenly from its value at the start of the run to the given
 * opacity.
 */
namespace Velkit.Actions;

/// <summary>Fades a text.</summary>
public sealed class KKFontFadeTo(float duration, float opacity) : KKFiniteTimeAction(duration)
{
    public float ToOpacity { get; } = opacity;

    public override CustomActionState StartAction(SceneObject? target) => new KKFontFadeToState(this, target);

    private sealed class KKFontFadeToState : KKFiniteTimeActionState
    {
        private readonly Label? _text;
        private readonly float _from;
        private readonly float _to;

        public KKFontFadeToState(KKFontFadeTo action, SceneObject? target)
            : base(action, target)
        {
            // Looked up once per run. Without an object or a Label it stays null; the start then
            // reads as 0 and the steps write nothing.
            _text = target.Exists() ? target.GetComponent<Label>() : null;
            _from = _text.getOpacity();
            _to = action.ToOpacity;
        }

        public override void Update(float time) => _text.setTextOpacity(_from + ((_to - _from) * time));
    }
}
