/*
 * Writes a log line from each lifecycle method, from the world's scene and pause events, and
 * whenever the object enters or leaves the screen.
 */
namespace orvel.game;

/// <summary>Logs each step of its own life, and of the scenes'.</summary>
public sealed class LifeCycleTest : Component
{
    private bool _isVisible;

    protected override void OnCreated()
    {
        Tell("created");
        World.Scenes.Loaded += static scene => Tell("scene loaded " + scene.Name);
        World.Scenes.Changing += static () => Tell("scene unloaded " + World.Current.Scenes.Active.Name);
        World.PauseChanged += static paused => Tell($"paused {paused}");
    }

    protected override void OnEnabled() => Tell("enabled");

    protected override void OnFirstFrame() => Tell("first frame");

    protected override void OnUpdate(float delta)
    {
        // Without a main camera this is false. The left and top limits count as inside, the width
        // and height as outside.
        var isVisible = Camera.Main?.WorldToScreen(Object.Position) is { X: >= 0, Y: >= 0 } seen
            && seen.X < World.Screen.Width && seen.Y < World.Screen.Height;
        // Logs only a change; as the field starts out false, an object that begins off the screen
        // logs nothing.
        if (isVisible != _isVisible) Tell(isVisible ? "visible" : "invisible");
        _isVisible = isVisible;
    }

    protected override void OnDisabled() => Tell("disabled");

    private static void Tell(string point) => Log.Info("LifeCycleTest " + point);
}
