namespace orvel.game;

/// <summary>Fits a background to the main camera, once. <see cref="BackgroundAdapter"/> follows the window.</summary>
public sealed class UIBackgroundAdjustor : Component
{
    public FitterPattern fitter { get; set; }

    /// <summary>Its own where none is given.</summary>
    public SpriteRenderer? spriteBg { get; set; }

    /// <summary>What is seen, in world units.</summary>
    public Rect cameraSize { get; set; }

    public void SetBackgroundSize()
    {
        if ((spriteBg ?? GetComponent<SpriteRenderer>()) is not { Sprite: { } sprite } picture) return;
        var toWorld = picture.Object.ToWorld;
        var bounds = (picture.Size ?? sprite.Size) * Vector2.Abs(new(toWorld.M11, toWorld.M22));
        var fit = new Vector2(Object.LocalScale.X, Object.LocalScale.Y) * cameraSize.Size / bounds;
        picture.Object.LocalScale = new(fitter switch
        {
            FitterPattern.Full => fit,
            FitterPattern.Height => new(fit.Y),
            FitterPattern.Min => new(Math.Min(fit.X, fit.Y)),
            FitterPattern.Max => new(Math.Max(fit.X, fit.Y)),
            _ => new Vector2(fit.X),
        }, 1);
    }

    protected override void OnFirstFrame()
    {
        if (CameraAdapter.Main is not { } camera) return;
        cameraSize = camera.cameraSize;
        SetBackgroundSize();
    }
}
