namespace Velkit.Actions;

/// <summary>Shifts the colour of what an object draws. It becomes opaque.</summary>
public sealed class KKTintBy(float duration, float deltaRed, float deltaGreen, float deltaBlue) : KKFiniteTimeAction(duration)
{
    public float DeltaR { get; } = deltaRed;

    public float DeltaG { get; } = deltaGreen;

    public float DeltaB { get; } = deltaBlue;

    public override CustomActionState StartAction(SceneObject? target) => new KKTintByState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKTintBy(Duration, -DeltaR, -DeltaG, -DeltaB);

    private sealed class KKTintByState(KKTintBy action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        private readonly KKTintBy tint = action;
        private readonly Color from = target.getColor();

        public override void Update(float time) => Target.setColor(
            new(from.R + (tint.DeltaR * time), from.G + (tint.DeltaG * time), from.B + (tint.DeltaB * time)));
    }
}
