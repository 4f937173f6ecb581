/*
 * Turns the finished games and errors of a run into a plain-text table. Write is the entry: it
 * goes through the levels asked for, then the tens, then the errors, and leaves the figures on
 * attempts and moves to RobotRun. Only the first table lists levels without games.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>Writes down how the robot's games went: a line for each level, one for each ten, and what broke.</summary>
/// <param name="processor">Seconds that a processor worked for each second of a game.</param>
internal sealed class RobotReport(
    IReadOnlyList<RobotGame> games, IReadOnlyCollection<RobotError> errors, double processor, TextWriter output)
{
    public void Write(IReadOnlyList<int> levels)
    {
        output.WriteLine(
            "level  won at once  attempts  moves left  first board  shuffles  stuck  errors  longest cascade  processor s");
        foreach (var level in levels) WriteLevel(level, games.Where(game => game.Level == level).ToArray());
        // Taking 1 off first puts levels 1 to 10 together and 11 to 20 next: 9 / 10 is 0, 10 / 10
        // is 1.
        foreach (var ten in games.GroupBy(game => (game.Level - 1) / 10)) WriteTen(ten.GroupBy(game => game.Level).ToArray());
        foreach (var alike in errors.GroupBy(error => (error.Level, error.Text)).OrderBy(group => group.Key.Level))
        {
            // Errors arrive from several threads in any order, so the lowest seed is named, not
            // the first to arrive.
            var seed = alike.Min(error => error.Seed);
            output.WriteLine($"Level {alike.Key.Level}, {alike.Count()} times, first with seed {seed}: {alike.Key.Text}");
        }
    }

    /// <summary>
    /// Keeps the decimal point whatever the machine's culture; a FormattableString still holds its
    /// values unformatted.
    /// </summary>
    private static string Plain(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    private void WriteLevel(int level, RobotGame[] own)
    {
        var faults = errors.Count(error => error.Level == level);
        // Without games the averages and Max below would throw. No errors either means that the
        // level was skipped because the tables lack it.
        if (own.Length == 0)
        {
            output.WriteLine(faults == 0 ? $"{level,5}  is not there" : $"{level,5}  can't be played: {faults} errors");
            return;
        }

        var wonAtOnce = 100 * own.Where(game => game.Attempt == 1).Average(game => game.IsWon ? 1.0 : 0);
        var withoutMove = own.Count(game => !game.HadMoveAtStart);
        var firstBoard = withoutMove == 0 ? "has a move" : $"{withoutMove}x none";
        var shuffles = own.Average(game => game.Shuffles);
        var stuck = own.Count(game => game.IsStuck);
        var cascade = own.Max(game => game.LongestCascade);
        // Games divided by wins: 14 games with 10 wins give 1.40, and no win at all gives
        // Infinity.
        var attempts = RobotRun.AttemptsToWin(own);
        var movesLeft = RobotRun.MovesLeft(own);
        var seconds = own.Average(game => game.Seconds) * processor;
        // The widths match the words of the header; 10 and the percent sign fill the 11 of "won at
        // once".
        output.Write(Plain($"{level,5}  {wonAtOnce,10:F0}%  {attempts,8:F2}  {movesLeft,10:F1}"));
        output.WriteLine(Plain($"  {firstBoard,11}  {shuffles,8:F1}  {stuck,5}  {faults,6}  {cascade,15}  {seconds,11:F3}"));
    }

    private void WriteTen(IGrouping<int, RobotGame>[] levels)
    {
        // Each level weighs the same, however many games it took. One level without a win makes
        // the whole average infinite.
        var attempts = levels.Average(RobotRun.AttemptsToWin);
        var moves = levels.Average(RobotRun.MovesLeft);
        output.WriteLine(Plain($"Levels {levels[0].Key} to {levels[^1].Key}: {attempts:F2} attempts, {moves:F1} moves left"));
    }
}
