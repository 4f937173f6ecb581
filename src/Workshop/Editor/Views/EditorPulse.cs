namespace orvel.game;

/// <summary>Lets the number of a belt's tunnel swell and shrink, a second each way.</summary>
public sealed class EditorPulse : Component
{
    protected override void OnUpdate(float delta) =>
        Object.LocalScale = new(new Vector2(1.15f - (0.15f * MathF.Cos((float)World.Clock.Now * MathF.PI))), 1);
}
