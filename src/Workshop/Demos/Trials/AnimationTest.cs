namespace orvel.game;

/// <summary>Lifts its object as a curve says for the time since the start.</summary>
public sealed class AnimationTest : Component
{
    public required Curve aniCurve { get; init; }

    public int distance { get; init; } = 500;

    protected override void OnUpdate(float delta) =>
        Object.LocalPosition = new(0, aniCurve.At((float)World.Clock.Now) * distance, 0);
}
