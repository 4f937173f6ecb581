/*
 * Converts between directions, their numbers and steps on the board, with dirToV2 as the one table
 * of steps. v2ToDir searches that table in reverse, so changing a step there changes both ways.
 * Input that matches no direction ends as None, 0 or the zero vector.
 */
namespace Velkit.Utils;

/// <summary>Turns directions into steps on the board and back; y grows upward.</summary>
public static class DirectionUtil
{
    public static readonly Vector2 v2None = Vector2.Zero;
    /// <summary>
    /// Diagonals are not normalised: they go a full 1 on both axes, so their length is about 1.41.
    /// </summary>
    public static readonly Vector2 v2LeftUp = new(-1, 1);
    public static readonly Vector2 v2RightUp = new(1, 1);
    public static readonly Vector2 v2LeftDown = new(-1, -1);
    public static readonly Vector2 v2RightDown = new(1, -1);

    public static Vector2 dirToV2(Direction dir) => dir switch
    {
        Direction.Up => Vector2.UnitY,
        Direction.Down => -Vector2.UnitY,
        Direction.Left => -Vector2.UnitX,
        Direction.Right => Vector2.UnitX,
        Direction.LeftUp => v2LeftUp,
        Direction.RightUp => v2RightUp,
        Direction.LeftDown => v2LeftDown,
        Direction.RightDown => v2RightDown,
        _ => v2None,
    };

    /// <summary>None for any step that is not exactly one of the eight.</summary>
    public static Direction v2ToDir(Vector2 vector)
    {
        // Relies on Up to RightDown being numbered without gaps.
        for (var dir = Direction.Up; dir <= Direction.RightDown; dir++)
        {
            // The tolerance only absorbs rounding: (2, 0) lies 1 away from Right and gives None.
            if (Vector2.Distance(dirToV2(dir), vector) < 0.00001f) return dir;
        }

        return Direction.None;
    }

    /// <summary>
    /// The cast alone would accept any integer; the range check turns 9 or -1 into None.
    /// </summary>
    public static Direction intToDir(int code) => code is >= 1 and <= 8 ? (Direction)code : Direction.None;

    public static Vector2 intToV2(int code) => dirToV2(intToDir(code));

    public static int dirToInt(Direction dir) => (int)dir;

    public static int v2ToInt(Vector2 vector) => dirToInt(v2ToDir(vector));

    /// <summary>
    /// Up and Down share a line, Up and Left do not; None shares one only with itself.
    /// </summary>
    public static bool isSameLine(Direction dir1, Direction dir2) => dir1 == dir2 || dir1 == GetOppositeDiretion(dir2);

    public static Direction GetOppositeDiretion(Direction dir) => dir switch
    {
        Direction.Up => Direction.Down,
        Direction.Down => Direction.Up,
        Direction.Left => Direction.Right,
        Direction.Right => Direction.Left,
        Direction.LeftUp => Direction.RightDown,
        Direction.RightUp => Direction.LeftDown,
        Direction.LeftDown => Direction.RightUp,
        Direction.RightDown => Direction.LeftUp,
        _ => Direction.None,
    };
}
