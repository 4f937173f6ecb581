namespace orvel.game;

/// <summary>Keeps a picture as large as the screen of the main camera, without gaps in windows of other shapes.</summary>
public sealed class ScreenCover : Component
{
    public required SpriteRenderer picture { get; init; }

    protected override void OnLateUpdate(float delta)
    {
        if (Camera.Main is not { } camera || picture.Sprite is not { } sprite) return;
        var view = new Vector2(camera.HalfHeight * camera.Aspect, camera.HalfHeight) * 2;
        var scale = Math.Max(view.X / sprite.Size.X, view.Y / sprite.Size.Y);
        picture.Object.LocalScale = new(scale, scale, 1);
    }
}
