using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Tests.Level;

/// <summary>
/// Tells when a change of the rules or of a board has made a level plainly easier or harder than planned. So few games only show
/// large shifts; "./play --robot" measures closely.
/// </summary>
public sealed class DifficultyTests
{
    private const int Games = 40, Taught = 10, Eased = 20;

    [Fact]
    public void The_careful_robot_wins_about_as_often_as_is_written_above_each_level() =>
        Assert.All(Play(RobotSkill.Careful, level => level > Taught), result => AssertBand(result, "Robot"));

    [Fact]
    public void The_second_ten_are_a_slope_for_a_beginner() =>
        Assert.All(Play(RobotSkill.Beginner, level => level is > Taught and <= Eased), result => AssertBand(result, "Beginner"));

    [Fact]
    public void A_beginner_wins_the_first_ten() =>
        Assert.All(Play(RobotSkill.Beginner, level => level <= Taught), result => AssertShare(result.Won, 0.995, 1));

    [Fact]
    public void Moves_made_at_random_seldom_win_after_the_slope() =>
        Assert.All(Play(RobotSkill.Random, level => level > Eased), result => AssertShare(result.Won, 0, 0.1));

    private static void AssertBand((int Level, double Won) result, string player)
    {
        var band = Regex.Match(File.ReadAllText(Files()[result.Level]), player + @": (\d+)-(\d+) %");
        Assert.True(band.Success, "No band is written above the level.");
        AssertShare(result.Won, Percent(band.Groups[1]), Percent(band.Groups[2]));

        static double Percent(Group number) => double.Parse(number.Value, CultureInfo.InvariantCulture) / 100;
    }

    private static void AssertShare(double won, double least, double most)
    {
        Assert.InRange(won, least - Slack(least), most + Slack(most));

        // Three standard deviations: chance alone hardly ever explains more.
        static double Slack(double share) => 3 * Math.Sqrt(share * (1 - share) / Games);
    }

    private static List<(int Level, double Won)> Play(RobotSkill skill, Func<int, bool> isMeant)
    {
        using var folders = new AppFolders();
        var (games, errors) = RobotRun.PlayAll([.. Files().Keys.Where(isMeant)], Games, 1, folders.Content, skill);
        Assert.Empty(errors);
        Assert.NotEmpty(games);
        Assert.DoesNotContain(games, game => game.IsStuck || !game.HadMoveAtStart);
        return [.. games.GroupBy(game => game.Level, (level, own) => (level, own.Average(game => game.IsWon ? 1.0 : 0)))];
    }

    private static Dictionary<int, string> Files()
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(root.FullName, "Kestrand.slnx"))) root = root.Parent!;
        return Directory.GetFiles(Path.Combine(root.FullName, "content", "levels"), "*.json").Order()
            .ToDictionary(file => int.Parse(Path.GetFileNameWithoutExtension(file), CultureInfo.InvariantCulture));
    }
}
