/*
 * Moves the opacity evenly from its value at the start of the run to the given one: from 0.8 to
 * 0.2, half way shows 0.5.
 */
namespace Velkit.Actions;

/// <summary>Fades an object from the opacity it has.</summary>
public sealed class KKFadeTo(float duration, float opacity) : KKFiniteTimeAction(duration)
{
    public float ToOpacity { get; } = opacity;

    public override CustomActionState StartAction(SceneObject? target) => new KKFadeToState(this, target);

    private sealed class KKFadeToState(KKFadeTo action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        /// <summary>
        /// Read once, when the state is made; a missing object gives 0.
        /// </summary>
        private readonly float _from = target.getOpacity();
        private readonly float _to = action.ToOpacity;

        public override void Update(float time) => Target.setOpacity(_from + ((_to - _from) * time));
    }
}
