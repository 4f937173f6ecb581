using System.Text.RegularExpressions;

namespace Velkit;

/// <summary>
/// Reads subtitle scripts: entries of a number, a line such as 00:00:01,000-->00:00:02,500 and some lines of text, with an
/// empty line between them. What has another form is skipped.
/// </summary>
public static partial class SubRipParser
{
    public static List<Subtitle> Parse(string script) => Entry().Matches(script).Select(entry => new Subtitle(
        ParseTimeSpan(entry.Groups["StartTime"].Value),
        ParseTimeSpan(entry.Groups["EndTime"].Value),
        entry.Groups["Text"].Value)).ToList();

    public static TimeSpan ParseTimeSpan(string time)
    {
        try
        {
            var parts = Time().Match(time).Groups;
            int Part(string name) => int.Parse(parts[name].Value);
            return new TimeSpan(0, Part("Hours"), Part("Minutes"), Part("Seconds"), Part("Milliseconds"));
        }
        catch (FormatException error)
        {
            GameDebug.LogError($"SubRip Parse Error: \"{time}\" doesn't have valid format.\nDetails:\n{error.Message}");
            throw;
        }
    }

    [GeneratedRegex(@"(?<Order>\d+)\r?\n(?<StartTime>(\d\d:){2}\d\d,\d{3})-->(?<EndTime>(\d\d:){2}\d\d,\d{3})\r?\n" +
        @"(?<Text>(.|[\r?\n])+?(?=\r?\n\r?\n|$))")]
    private static partial Regex Entry();

    [GeneratedRegex(@"(?<Hours>\d\d):(?<Minutes>\d\d):(?<Seconds>\d\d),(?<Milliseconds>\d{3})")]
    private static partial Regex Time();
}
