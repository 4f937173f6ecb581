namespace orvel.game;

/// <summary>What the engine asks of the camera that looks at the board.</summary>
public interface IBoardCamera
{
    /// <summary>The middle of the window, in cells. None where nobody looks: the active range then stands for it.</summary>
    Vector2? center => null;

    /// <summary>Whether the window shows all of these cells. None where nobody looks.</summary>
    bool? IsIn(GridRange range) => null;

    /// <summary>Moves through the points and calls back on arrival. False when there is no camera to move.</summary>
    bool LookAtSequence(IReadOnlyList<GridCameraPointConfig> points, Action arrived) => false;

    /// <summary>Shakes the picture with one of the prepared presets.</summary>
    void StartShake(int index)
    {
    }
}
