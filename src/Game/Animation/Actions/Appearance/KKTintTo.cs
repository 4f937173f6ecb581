/*
 * Blends evenly from the colour at the start of the run to ColorTo, which is built once and shared
 * by the runs.
 */
namespace Velkit.Actions;

/// <summary>Changes the colour of what an object draws. It becomes opaque.</summary>
public sealed class KKTintTo(float duration, float red, float green, float blue) : KKFiniteTimeAction(duration)
{
    public Color ColorTo { get; } = new(red, green, blue);

    public override CustomActionState StartAction(SceneObject? target) => new KKTintToState(this, target);

    private sealed class KKTintToState(KKTintTo action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        /// <summary>
        /// Made opaque before the blend, so the object is opaque from the first update instead of
        /// gaining alpha on the way.
        /// </summary>
        private readonly Color _from = target.getColor().WithAlpha(1);
        private readonly Color _to = action.ColorTo;

        public override void Update(float time) => Target.setColor(Color.Lerp(_from, _to, time));
    }
}
