namespace orvel.game;

/// <summary>Records a film: the game takes steps of one length, however slow it gets, and each is saved as a picture.</summary>
public sealed class ScreenshotCapture : Component
{
    public string Folder { get; init; } = "CaptureOutput";

    public int FrameRate { get; init; } = 24;

    protected override void OnFirstFrame() => World.Clock.FixedStep = 1.0 / FrameRate;

    protected override void OnLateUpdate(float delta) =>
        World.Single<Photographer>().Save(World.Screen.Width, World.Screen.Height, $"{Folder}/shot {World.Clock.Frame:D04}.png");

    protected override void OnDestroyed() => World.Clock.FixedStep = null;
}
