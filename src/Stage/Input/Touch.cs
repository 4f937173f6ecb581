using System.Numerics;

namespace Stage;

/// <summary>One finger on the screen in one frame.</summary>
/// <param name="Finger">The same number from the first frame to the last; the left mouse button is finger 0.</param>
/// <param name="Phase">What it did in this frame.</param>
/// <param name="Position">In pixels from the lower left corner of the screen.</param>
/// <param name="Delta">How far it moved since the last frame, in pixels.</param>
/// <param name="Design">Its position in the units of the design.</param>
/// <param name="Seconds">How long the frame took, unscaled.</param>
public readonly record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, Vector2 Delta, Vector2 Design, float Seconds)
{
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Canceled;
}
