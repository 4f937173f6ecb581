namespace orvel.game;

/// <summary>Turns an icon clockwise while something is awaited. All such icons turn in step.</summary>
public sealed class IconLoading : Component
{
    /// <summary>Degrees a second.</summary>
    public float speed { get; set; } = 360;

    protected override void OnUpdate(float delta) => Object.LocalAngle = (float)(-speed * World.Clock.Now % 360);
}
