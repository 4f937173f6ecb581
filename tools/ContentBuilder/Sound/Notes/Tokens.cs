using System.Globalization;
using Stage;

namespace ContentBuilder.Sound.Notes;

/// <summary>
/// Splits a line of music into its signs with their places. Each takes one step, or as many beats as stand behind its colon;
/// "-" makes the sign before it longer, and "|" must stand where a bar ends.
/// </summary>
internal static class Tokens
{
    public readonly record struct Token(string Sign, double Start, double Beats);

    public static List<Token> Read(DataNode node, double step, double bar)
    {
        var lines = node.IsList ? node.Items : [node];
        var tokens = new List<Token>();
        var time = 0.0;
        foreach (var line in lines)
        {
            foreach (var word in line.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (word == "|")
                {
                    var over = time % bar;
                    if (Math.Min(over, bar - over) > 0.01)
                    {
                        throw line.Error(
                            string.Create(CultureInfo.InvariantCulture,
                                $"A bar ends after {time % bar:0.##} of {bar} beats: bar {(int)(time / bar) + 1}."));
                    }
                    continue;
                }

                var colon = word.IndexOf(':');
                var beats = step;
                if (colon >= 0 && !double.TryParse(word.AsSpan(colon + 1), CultureInfo.InvariantCulture, out beats))
                {
                    throw line.Error($"\"{word}\" has no length behind its colon.");
                }
                var sign = colon < 0 ? word : word[..colon];
                if (sign == "-" && tokens.Count > 0) tokens[^1] = tokens[^1] with { Beats = tokens[^1].Beats + beats };
                else tokens.Add(new(sign, time, beats));
                time += beats;
            }
        }

        return tokens;
    }

    public static double Length(List<Token> tokens) => tokens.Count == 0 ? 0 : tokens[^1].Start + tokens[^1].Beats;
}
