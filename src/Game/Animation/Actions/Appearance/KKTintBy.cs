/*
 * Adds the three shifts, scaled by the progress, to the colour read when the run starts: red 0.2
 * with a shift of 0.4 shows 0.4 half way.
 */
namespace Velkit.Actions;

/// <summary>Shifts the colour of what an object draws. It becomes opaque.</summary>
public sealed class KKTintBy(float duration, float deltaRed, float deltaGreen, float deltaBlue) : KKFiniteTimeAction(duration)
{
    public float DeltaR { get; } = deltaRed;

    public float DeltaG { get; } = deltaGreen;

    public float DeltaB { get; } = deltaBlue;

    public override CustomActionState StartAction(SceneObject? target) => new KKTintByState(this, target);

    /// <summary>
    /// Leads back to the old colour only if it starts from where the forward run ended.
    /// </summary>
    public override KKFiniteTimeAction Reverse() => new KKTintBy(Duration, -DeltaR, -DeltaG, -DeltaB);

    private sealed class KKTintByState(KKTintBy action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        private readonly KKTintBy _tint = action;
        private readonly Color _from = target.getColor();

        /// <summary>
        /// Counts from the start colour at each step, so rounding and uneven frames don't add up.
        /// </summary>
        public override void Update(float time) => Target.setColor(
            new(_from.R + (_tint.DeltaR * time), _from.G + (_tint.DeltaG * time), _from.B + (_tint.DeltaB * time)));
    }
}
