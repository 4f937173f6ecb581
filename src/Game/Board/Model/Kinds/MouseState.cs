namespace orvel.game;

/// <summary>What the mouse of a cell is doing.</summary>
public enum MouseState
{
    Empty = 0,
    MouseMoving = 1,
}
