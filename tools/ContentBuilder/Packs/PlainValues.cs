/*
 * Tells whether a value from a content source fits a kind that refers to no other name, and words
 * the advice where it doesn't. IsKind goes by the first word of a kind, and FaultOf checks the
 * value and returns null where it fits. Numeric kinds carry their bounds in their own text and are
 * handled first; the rest go through one switch. Rewards are read by the game's own
 * SystemAwardItem.
 */
using System.Text.RegularExpressions;
using orvel.game;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Packs;

/// <summary>The kinds of values that name nothing: "whole 0-27", "number", "flag" and so on.</summary>
internal static partial class PlainValues
{
    /// <summary>Coins, or seconds without end of lives: a day has 86400.</summary>
    private const int MostOfAReward = 100_000;

    public static bool IsKind(string kind) => kind.Split(' ')[0] is
        "whole" or "number" or "flag" or "text" or "cell" or "span" or "reward" or "any";

    /// <summary>What is wrong with a value and how to mend it; nothing where it is right.</summary>
    public static string? FaultOf(string kind, DataNode value)
    {
        var written = value.IsText ? $"\"{value.Text}\"" : value.IsNumber ? $"{value.Double}" : "this";
        // Splitting at the hyphen, too, makes "whole 0-27" into "whole", "0" and "27". "whole 1-"
        // leaves an empty second bound, which means no upper limit, and a bare "number" has no
        // bounds at all. Bounds can't be negative, because a minus sign would be split as well.
        if (kind.Split(' ', '-') is ["whole" or "number", .. var bounds])
        {
            // The first letter tells "number" from "whole", and only "whole" refuses 3.5. Both
            // bounds belong to the range.
            var isRight = value.IsNumber && (kind[0] == 'n' || value.Double % 1 == 0)
                && (bounds.Length == 0 || value.Double >= int.Parse(bounds[0]))
                && (bounds is not [_, { Length: > 0 } most] || value.Double <= int.Parse(most));
            var range = bounds switch
            {
                [] => "",
                [var least, ""] => $", {least} or more",
                _ => $" from {bounds[0]} to {bounds[1]}",
            };
            return isRight ? null : $"{written} can't stand here. Write a {(kind[0] == 'w' ? "whole " : "")}number{range}.";
        }

        // A flag is known by being none of the other kinds of node. "any" reaches the last arm,
        // which accepts everything.
        return kind switch
        {
            "flag" => value is { IsNothing: false, IsNumber: false, IsText: false, IsList: false, IsObject: false }
                ? null
                : $"{written} can't stand here. Write true or false.",
            "text" => value.IsText ? null : $"{written} can't stand here. Write a text in quotes.",
            "cell" => value is { IsList: true, Items: [{ IsNumber: true }, { IsNumber: true }] }
                ? null
                : "A cell is written [row, column], both from 0.",
            "span" => value.IsText && Span().IsMatch(value.Text)
                ? null
                : $"{written} can't stand here. Write seconds such as \"60\", or \"60~90\" for any time between them.",
            "reward" when IsReward(value) => Read(value) switch
            {
                { num: > MostOfAReward and var num } => $"Nobody can spend {num} of anything. {MostOfAReward} is the most.",
                { type: (SysteItemType.AutoStartProp or SysteItemType.BeachActivityEnergy) and var type } =>
                    $"A reward of \"type\" {(int)type} has no picture. Write another number, from 1 to 7.",
                _ => null,
            },
            "reward" => $"{written} is no reward. Write one like \"Prop-Spoon-1\" or \"Diamond-0-100\".",
            _ => null,
        };
    }

    // Nobody is told about a reward of nothing.
    private static bool IsReward(DataNode value) => value is { IsText: true, Text: "" } || Read(value) is { num: > 0 };

    /// <summary>
    /// An empty text gives null here, yet IsReward lets it pass, so it counts as "no reward" and
    /// not as a mistake.
    /// </summary>
    private static SystemAwardItem? Read(DataNode value) =>
        value is { IsText: true, Text.Length: > 0 } or { IsObject: true } ? SystemAwardItem.TryRead(ContentJson.Of(value)) : null;

    /// <summary>
    /// Everything is optional, so "" passes like "60" and "60~90", while "60~" and "~90" fail.
    /// </summary>
    [GeneratedRegex(@"^(\d+(~\d+)?)?$")]
    private static partial Regex Span();
}
