/*
 * Compares the outlines of every pair of levels and fails with a list of those that share too
 * much, the most alike first. Outlines are measured from the middle of the board, so boards of
 * different sizes can be compared as well.
 */
using System.Globalization;

namespace Game.Tests.Level;

/// <summary>Nobody remembers a board that looks like another one.</summary>
public sealed class OutlineTests
{
    /// <summary>What two outlines may share of all the cells that either has.</summary>
    private const double MostAlike = 0.85;

    [Fact]
    public void No_two_boards_look_alike()
    {
        var boards = LevelFiles.All.Keys.ToDictionary(level => level, LevelFiles.OutlineOf);
        var twins = from one in boards
                    from other in boards
                    where one.Key < other.Key
                    let alike = Shared(one.Value, other.Value)
                    where alike > MostAlike
                    orderby alike descending
                    select string.Create(CultureInfo.InvariantCulture, $"{one.Key} and {other.Key}: {alike:P0}");
        var list = twins.ToList();
        Assert.True(list.Count == 0, string.Join('\n', list));
    }

    private static double Shared(HashSet<(int X, int Y)> one, HashSet<(int X, int Y)> other)
    {
        var common = one.Count(other.Contains);
        // Shared cells over all cells that either has. Two outlines of 60 with 55 in common give
        // 55 / 65, about 0.846, just under the limit.
        return common / (double)(one.Count + other.Count - common);
    }
}
