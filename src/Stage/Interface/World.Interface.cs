/*
 * Keeps the world's pointers and canvases and steps them. StepPointers advances holds and sight
 * before it hands on each touch by its finger, and StepInterface fits the canvases before it runs
 * requested layouts. The screen camera is made on demand by NeedScreenCamera.
 */
namespace Stage;

/// <content>Its interface.</content>
public sealed partial class World
{
    /// <summary>What lies under the fingers.</summary>
    public PointerSet Pointers { get; } = new();

    internal List<Canvas> Canvases { get; } = [];

    /// <summary>Sees only the canvases that lie over the screen.</summary>
    internal Camera? ScreenCamera { get; private set; }

    internal void NeedScreenCamera()
    {
        // Later calls change nothing while the camera exists.
        if (ScreenCamera.Exists()) return;
        var holder = new SceneObject("Screen Camera") { LocalPosition = new(0, 0, -1000) };
        Scenes.KeepAlways(holder);
        ScreenCamera = new Camera { Order = int.MaxValue, Layers = [] };
        holder.AddComponent(ScreenCamera);
    }

    partial void StepPointers()
    {
        Pointers.StepHolds();
        Pointers.StepSight();
        foreach (var touch in Input.Touches)
        {
            switch (touch.Phase)
            {
                case TouchPhase.Began:
                    Pointers.Press(touch.Finger, touch.Position);
                    break;
                case TouchPhase.Moved:
                    Pointers.Move(touch.Finger, touch.Position);
                    break;
                case TouchPhase.Ended or TouchPhase.Canceled:
                    // A canceled touch is lifted too, with a flag that tells it from a normal end.
                    Pointers.Lift(touch.Finger, touch.Position, touch.Phase == TouchPhase.Canceled);
                    break;
            }
        }
    }

    partial void StepInterface()
    {
        // A rectangle resized through Drive requests layout, so fitting comes before the requests
        // are run.
        for (var i = 0; i < Canvases.Count; i++) Canvases[i].Fit();
        if (TryGetSingle<LayoutPass>(out var layout)) layout.RunRequested();
    }
}
