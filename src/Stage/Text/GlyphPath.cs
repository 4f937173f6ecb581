/*
 * Turns the text of a letter's path into polylines, each paired with how much thinner its pen is.
 * Read takes the text apart and hands each command with its numbers to Run, which appends points
 * to the line being drawn and flattens curves and ovals on the way. EndLine moves that line to the
 * results, so it has to run before a new line starts, before the pen changes and once after the
 * last command.
 */
using System.Globalization;
using System.Numerics;

namespace Stage;

/// <summary>
/// Reads the path of a letter: the commands M, L, H, V, C, S and Z known from SVG, with y upward. Besides, "O x y rx ry" is a
/// softly squared ellipse round a middle, "." a dot where the pen stands, and "P n" makes the pen thinner by n from here on.
/// </summary>
internal sealed class GlyphPath
{
    private const int StepsPerCurve = 14;

    /// <summary>How far the handles of an O reach; 0.5523 would be a true ellipse.</summary>
    private const float Roundness = 0.585f;

    /// <summary>
    /// Runs parallel to _thinner: EndLine adds to both at once, so one index serves the two.
    /// </summary>
    private readonly List<Vector2[]> _lines = [];
    private readonly List<float> _thinner = [];
    private readonly List<Vector2> _line = [];
    private float _pen;
    private Vector2 _handle;

    public static (Vector2[][] Lines, float[] Thinner) Read(string text)
    {
        var path = new GlyphPath();
        var numbers = new List<float>();
        var command = ' ';
        foreach (var part in Split(text))
        {
            if (part.Length == 1 && (char.IsLetter(part[0]) || part[0] == '.'))
            {
                // Only the next command shows that the numbers are complete, so each command runs
                // one step late and the last one after the loop. The first call runs the blank,
                // which draws nothing but rejects numbers that stand before any command.
                path.Run(command, numbers);
                command = part[0];
            }
            else
            {
                numbers.Add(float.Parse(part, CultureInfo.InvariantCulture));
            }
        }

        path.Run(command, numbers);
        path.EndLine();
        return ([.. path._lines], [.. path._thinner]);
    }

    /// <summary>
    /// Parts a letter from the number written against it: "M10 20" gives "M", "10" and "20".
    /// </summary>
    private static IEnumerable<string> Split(string text)
    {
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!char.IsLetter(word[0]))
            {
                yield return word;
                continue;
            }

            yield return word[..1];
            if (word.Length > 1) yield return word[1..];
        }
    }

    private void Run(char command, List<float> numbers)
    {
        var at = _line.Count > 0 ? _line[^1] : default;
        var needed = command switch
        {
            ' ' or '.' or 'Z' => 0,
            'H' or 'V' or 'P' => 1,
            'M' or 'L' => 2,
            'S' or 'O' => 4,
            'C' => 6,
            _ => -1,
        };
        if (needed < 0) throw new FormatException($"\"{command}\" is no command of a letter's path.");
        if (needed == 0 ? numbers.Count > 0 : numbers.Count == 0 || numbers.Count % needed != 0)
            throw new FormatException($"{command} wants {needed} numbers, not {numbers.Count}.");

        // Repeats the command for each group of numbers: "L 1 2 3 4" adds two points. The maxima
        // let a command without numbers run once.
        for (var i = 0; i < Math.Max(numbers.Count, 1); i += Math.Max(needed, 1))
        {
            Vector2 Point(int offset) => new(numbers[i + offset], numbers[i + offset + 1]);
            switch (command)
            {
                case 'M':
                    EndLine();
                    _line.Add(Point(0));
                    break;
                case 'L':
                    _line.Add(Point(0));
                    break;
                case 'H':
                    _line.Add(at with { X = numbers[i] });
                    break;
                case 'V':
                    _line.Add(at with { Y = numbers[i] });
                    break;
                case 'C':
                    Curve(Point(0), Point(2), Point(4));
                    break;
                case 'S':
                    // The last handle mirrored through the current point keeps the joint smooth:
                    // from handle (4, 0) and point (6, 2) comes (8, 4).
                    Curve(_line[^1] + (_line[^1] - _handle), Point(0), Point(2));
                    break;
                case 'O':
                    Oval(Point(0), Point(2));
                    break;
                case 'Z':
                    _line.Add(_line[0]);
                    break;
                case 'P':
                    // What is drawn so far keeps its old pen. The number replaces the earlier one:
                    // P 3 after P 2 means 3, not 5.
                    EndLine();
                    _pen = numbers[i];
                    break;
            }

            // The doubled point gives the dot a second entry, without which EndLine would drop it.
            if (command == '.') _line.Add(_line[^1]);
        }

        numbers.Clear();
    }

    private void Curve(Vector2 first, Vector2 second, Vector2 end)
    {
        var start = _line[^1];
        // Begins at 1 because the start is already in the line; the last step has t = 1 and lands
        // exactly on the end.
        for (var step = 1; step <= StepsPerCurve; step++)
        {
            var t = step / (float)StepsPerCurve;
            var u = 1 - t;
            _line.Add((start * u * u * u) + (first * 3 * u * u * t) + (second * 3 * u * t * t) + (end * t * t * t));
        }

        _handle = second;
    }

    private void Oval(Vector2 middle, Vector2 radius)
    {
        EndLine();
        _line.Add(middle + (radius * Vector2.UnitX));
        Vector2 from = Vector2.UnitX;
        for (var quarter = 0; quarter < 4; quarter++)
        {
            // A quarter turn to the left: (1, 0), (0, 1), (-1, 0), (0, -1) and back. With radius
            // (10, 20) round zero, the first quarter has the handles (10, 11.7) and (5.85, 20).
            var to = new Vector2(-from.Y, from.X);
            Curve(middle + (radius * (from + (to * Roundness))),
                middle + (radius * (to + (from * Roundness))), middle + (radius * to));
            from = to;
        }

        EndLine();
    }

    private void EndLine()
    {
        // A single point, as a lone M leaves it, is no line and is dropped. The copy matters
        // because _line is cleared and used again.
        if (_line.Count > 1)
        {
            _lines.Add([.. _line]);
            _thinner.Add(_pen);
        }

        _line.Clear();
    }
}
