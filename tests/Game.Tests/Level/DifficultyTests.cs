using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Tests.Level;

/// <summary>
/// Above each level stands how a beginner and a middling player fare in it, as "./play --robot" measured closely. These figures
/// must make a climb, and a few games tell when a change of the rules or of a board has made them plainly wrong.
/// </summary>
public sealed partial class DifficultyTests
{
    /// <summary>Above them are rewards and the beach party, where luck may win as well.</summary>
    private const int MainLevels = 100_000;

    private const int Players = 40, GiveUpAfter = 30, Eased = 20;

    /// <summary>The standard deviation of the moves left after a win.</summary>
    private const double MovesScatter = 4.5;

    private const double Seldom = 0.1, Often = 0.5;

    private static readonly SortedDictionary<int, Figures> Written =
        new(LevelFiles.All.Where(file => file.Key < MainLevels)
            .ToDictionary(file => file.Key, file => Figures.Above(file.Key, file.Value)));

    [Fact]
    public void No_level_is_a_wall_for_a_beginner() =>
        Assert.All(Written, level => Assert.InRange(level.Value.Attempts, 1, level.Key <= 60 ? 4 : 8));

    [Fact]
    public void Nine_beginners_of_ten_win_the_first_levels_at_once() =>
        Assert.All(Written.Take(3), level => Assert.InRange(level.Value.Attempts, 1, 1.1));

    [Fact]
    public void No_ten_levels_take_more_than_twice_the_attempts_of_the_ten_before() =>
        Assert.All(Tens().Zip(Tens().Skip(1)), pair => Assert.InRange(Attempts(pair.Second), 1, 2 * Attempts(pair.First)));

    [Fact]
    public void A_middling_player_ends_with_a_few_moves_left() =>
        Assert.All(Tens(), ten =>
        {
            Assert.All(ten, level => Assert.InRange(level.Value.MovesLeft, 2, 7.5));
            if (ten.Length == 10) Assert.InRange(ten.Average(level => level.Value.MovesLeft), 2, 5.5);
        });

    [Fact]
    public void The_ninth_of_each_ten_levels_is_the_hard_one_and_an_easy_one_follows() =>
        Assert.All(Tens().Where(ten => ten.Length == 10), ten =>
        {
            Assert.Equal(ten.Max(level => level.Value.Attempts), ten[8].Value.Attempts);
            Assert.InRange(ten[9].Value.Attempts, 1, Attempts(ten));
        });

    [Fact]
    public void A_beginner_needs_about_as_many_attempts_as_is_written_above_each_level() =>
        Assert.All(Play(RobotSkill.Beginner, Written.Keys, GiveUpAfter), level =>
        {
            var written = Written[level.Key].Attempts;
            AssertMean(written, Math.Sqrt(written * (written - 1)), RobotRun.AttemptsToWin(level));
        });

    [Fact]
    public void A_middling_player_has_about_as_many_moves_left_as_is_written_above_each_level() =>
        Assert.All(Play(RobotSkill.Middling, Written.Keys, GiveUpAfter),
            level => AssertMean(Written[level.Key].MovesLeft, MovesScatter, RobotRun.MovesLeft(level)));

    [Fact]
    public void Moves_made_at_random_seldom_win_after_the_slope() => Assert.All(
        Play(RobotSkill.Random, LevelFiles.All.Keys.Where(level => level > Eased), 1),
        level =>
        {
            var most = level.Key > MainLevels ? Often : Seldom;

            // As many errors as for the means: there are over a hundred levels here, too.
            Assert.InRange(level.Average(game => game.IsWon ? 1.0 : 0), 0, most + (4 * Error(Math.Sqrt(most * (1 - most)))));
        });

    private static KeyValuePair<int, Figures>[][] Tens() => [.. Written.Chunk(10)];

    private static double Attempts(KeyValuePair<int, Figures>[] ten) => ten.Average(level => level.Value.Attempts);

    /// <summary>Four standard errors, since there are two hundred means, and what rounding takes.</summary>
    private static void AssertMean(double written, double deviation, double measured)
    {
        var slack = (4 * Error(deviation)) + 0.1;
        Assert.InRange(measured, written - slack, written + slack);
    }

    private static double Error(double deviation) => deviation / Math.Sqrt(Players);

    private static List<IGrouping<int, RobotGame>> Play(RobotSkill skill, IEnumerable<int> levels, int attempts)
    {
        using var folders = new AppFolders();
        var (games, errors) = RobotRun.PlayAll([.. levels], Players, 1, folders.Content, skill, attempts: attempts);
        Assert.Empty(errors);
        Assert.NotEmpty(games);
        Assert.DoesNotContain(games, game => game.IsStuck || !game.HadMoveAtStart);
        return [.. games.GroupBy(game => game.Level)];
    }

    /// <param name="Attempts">What a beginner needs until the first win.</param>
    /// <param name="MovesLeft">What a middling player has then.</param>
    private sealed partial record Figures(double Attempts, double MovesLeft)
    {
        public static Figures Above(int level, string file)
        {
            var found = Pattern().Match(file);
            Assert.True(
                found.Success,
                $"Level {level} lacks a line such as \"// Beginner: 2.5 attempts. Middling: 2.7 moves left.\" at its top.");
            return new(Number(found.Groups[1]), Number(found.Groups[2]));
        }

        private static double Number(Group digits) => double.Parse(digits.Value, CultureInfo.InvariantCulture);

        [GeneratedRegex(@"// Beginner: ([\d.]+) attempts?\. Middling: ([\d.]+) moves? left\.")]
        private static partial Regex Pattern();
    }
}
