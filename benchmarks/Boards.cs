namespace Benchmarks;

internal static class Boards
{
    /// <summary>A board of pieces without a colour yet.</summary>
    public static string Empty(int rows, int cols) =>
        string.Join('\n', Enumerable.Repeat(string.Join(' ', Enumerable.Repeat('o', cols)), rows));
}
