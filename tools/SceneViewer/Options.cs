/*
 * Turns the command line into one settings object that the viewer reads before it builds a world.
 * Parse walks the words once, and an option with a value takes the next word too; a repeated
 * option keeps its last value. Unknown words and missing or misshapen values throw
 * ArgumentException or FormatException, which the viewer answers with the message and the help
 * text.
 */
using System.Globalization;

namespace SceneViewer;

/// <summary>What the command line asks for.</summary>
internal sealed class Options
{
    public const string Help = """
        Usage: ./view --list
               ./view DEMO [--size WxH]
               ./view DEMO --shot FILE.png [--at SECONDS] [--size WxH] [--zoom N] [--look X,Y]
               ./view DEMO --strip FILE.png [--from SECONDS] [--to SECONDS] [--step SECONDS] and the rest as above
        DEMO     a name of the list, or content: art/FOLDER, skeletons/NAME, particles/NAME, levels/NUMBER,
                 or a scene of the story: scenes/Entrance/Sweep
                 or of everyday life: scenes/ThePuppyFetches
        --list   prints the names of all demos
        --shot   saves a picture of a moment
        --strip  saves a sheet of moments, row by row, to judge a motion
        --zoom N shows the middle N times as large
        --look X,Y  looks so many units of the world aside of the middle, such as 2.5,-3
        --language CODE  shows its texts in that language, such as de or zh-CN
        """;

    public string? Demo { get; private set; }

    public bool Lists { get; private set; }

    public string? Shot { get; private set; }

    public string? Strip { get; private set; }

    /// <summary>
    /// Seconds on the world's clock, used only with --shot.
    /// </summary>
    public double At { get; private set; } = 1;

    public double From { get; private set; }

    /// <summary>
    /// The end is included: the defaults, 0 to 1 by 0.05, give 21 pictures.
    /// </summary>
    public double To { get; private set; } = 1;

    public double Step { get; private set; } = 0.05;

    public float Zoom { get; private set; } = 1;

    public (float X, float Y) Look { get; private set; }

    public string Language { get; private set; } = "en";

    /// <summary>
    /// Null lets the viewer choose: 320 by 180 for a strip, 1280 by 720 otherwise.
    /// </summary>
    public (int Width, int Height)? Size { get; private set; }

    public static Options Parse(string[] words)
    {
        var options = new Options();
        for (var i = 0; i < words.Length; i++)
        {
            // Moves the loop's own index, so the value isn't read again as an option and may begin
            // with a minus, as in --look -1,2. Past the last word, i - 1 is the option that lacks
            // its value.
            string Next() => ++i < words.Length ? words[i] : throw new ArgumentException($"{words[i - 1]} needs a value.");
            // The invariant culture reads 2.5 alike on systems that write a decimal comma.
            double Number() => double.Parse(Next(), CultureInfo.InvariantCulture);
            switch (words[i])
            {
                // Drops what was read so far: with no demo and no list set, the viewer prints the
                // help and returns 2.
                case "--help" or "-h": return new();
                case "--list":
                    options.Lists = true;
                    break;
                case "--shot":
                    options.Shot = Next();
                    break;
                case "--strip":
                    options.Strip = Next();
                    break;
                case "--at":
                    options.At = Number();
                    break;
                case "--from":
                    options.From = Number();
                    break;
                case "--to":
                    options.To = Number();
                    break;
                case "--step":
                    options.Step = Number();
                    break;
                case "--zoom":
                    options.Zoom = (float)Number();
                    break;
                case "--look":
                    options.Look = Next().Split(',') is [var x, var y]
                        ? (float.Parse(x, CultureInfo.InvariantCulture), float.Parse(y, CultureInfo.InvariantCulture))
                        : throw new ArgumentException("A place is written like 2.5,-3.");
                    break;
                case "--language":
                    options.Language = Next();
                    break;
                case "--size":
                    options.Size = Next().Split('x') is [var width, var height]
                        ? (int.Parse(width), int.Parse(height))
                        : throw new ArgumentException("A size is written like 640x360.");
                    break;
                // Only the first bare word becomes the demo; a second one, or an unknown option,
                // falls to the default case.
                case var name when !name.StartsWith('-') && options.Demo == null:
                    options.Demo = name;
                    break;
                default:
                    throw new ArgumentException($"{words[i]} means nothing here.");
            }
        }

        return options;
    }
}
