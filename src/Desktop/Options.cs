/*
 * Turns the command line into one Options object that the start of the program reads. Parse goes
 * through the arguments once, fills the properties through their private setters and throws a
 * FormatException at the first thing it can't read. Properties that no argument names keep the
 * defaults given here, and null stands for "not asked for" where the program must tell the
 * difference.
 */
using System.Globalization;
using orvel.game;

namespace Kestrand;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    /// <summary>
    /// The steps of a script are described by the classes that own them and put in here, so a new
    /// step needs no change in this text. The defaults in brackets are typed by hand and have to
    /// follow the properties below.
    /// </summary>
    public static string Help => $"""
        Options:
          --data DIR         keep the player's files here
          --seed N           repeat a run: the same number gives the same game; with --offscreen also
                             on any day and machine: it then begins at noon of 1 January 2026, in English
          --size WxH         size of the window, such as 1280x720; without it the last one
          --speed X          run so many times faster
          --offscreen        draw without a screen
          --script FILE      play the steps in a file, one a line
          --only-levels      play without the house and its story
          --strict           end with 1 where an error was logged
          --link URL         follow a link that has opened the game, such as kestrand://support/?faqid=1
          --slow-frames MS   tell which frames kept a processor busy for longer than so many milliseconds, and what with
          --heard FILE       write down which sounds were played, and when, in place of playing them
          --shot FILE.png    save a picture and end
          --at SECONDS       when to take that picture (1), counted from the end of the script if there is one
          --robot 1-30       let the robot play these levels unseen, and tell how they went; with --data
                             as the level editor saved them there
          --times N          how many players try each until they win (20)
          --player KIND      who it plays like: careful, middling, beginner or random (careful)

        Steps of a script ("#" begins a remark; names with blanks stand in quotes):
        {Stage.Script.Help}
        {ScriptStepBook.HelpOfAll}
        A target is X,Y in a picture of 1920x1080, counted from its upper left corner, the name of an
        object such as Btn_Play, or enough of its path to be the only one. A script that fails says in
        which line, and the program ends with 1.
        """;

    /// <summary>
    /// DoNotVerify gives the path even where the folder does not exist yet. Without it the answer
    /// would be empty, and the files would land in a folder relative to the current one.
    /// </summary>
    public string Data { get; private set; } = Path.Combine(
        Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Kestrand");

    public bool AsksForHelp { get; private set; }

    /// <summary>
    /// Null lets the program draw a seed by chance. Together with Offscreen a given seed also makes
    /// the run a repeatable one, with a calendar of its own.
    /// </summary>
    public ulong? Seed { get; private set; }

    /// <summary>Null for the size that the player gave the window last.</summary>
    public (int Width, int Height)? Size { get; private set; }

    public double Speed { get; private set; } = 1;

    public bool Offscreen { get; private set; }

    public bool OnlyLevels { get; private set; }

    public bool IsStrict { get; private set; }

    public string? Script { get; private set; }

    public string? Link { get; private set; }

    /// <summary>Takes the names of all sounds.</summary>
    public string? Heard { get; private set; }

    /// <summary>Milliseconds that a frame may take before it is told of.</summary>
    public double? SlowFrames { get; private set; }

    public string? Shot { get; private set; }

    /// <summary>The same where the command line names it. The robot plays what the level editor saved only then.</summary>
    public string? NamedData { get; private set; }

    /// <summary>The levels that the robot plays; none for an ordinary game.</summary>
    public IReadOnlyList<int>? RobotLevels { get; private set; }

    public int RobotTimes { get; private set; } = 20;

    /// <summary>
    /// Without --player this is the enum's zero value, which has to be the careful player for the
    /// help text to hold.
    /// </summary>
    public RobotSkill RobotSkill { get; private set; }

    public double ShotAt { get; private set; } = 1;

    /// <summary>Throws a <see cref="FormatException"/> that says what is wrong.</summary>
    public static Options Parse(string[] arguments)
    {
        var options = new Options();
        // The index is shared with Value below, which moves it past the value of an option. An
        // option given twice keeps the last value.
        for (var i = 0; i < arguments.Length; i++)
        {
            var name = arguments[i];
            // Steps on to the next argument and returns it, so the loop does not take it for an
            // option. A missing or empty one throws. One that begins with dashes is taken as it
            // stands: after "--script --strict" the script is called "--strict".
            string Value() =>
                ++i < arguments.Length && arguments[i] != "" ? arguments[i] : throw new FormatException($"{name} needs a value.");
            // Reads a decimal point whatever the language of the machine. NaN fails the comparison
            // with 0 and infinity the test after it. Value has moved the index by the time the
            // message is built, so it quotes the refused text.
            double Number() => double.TryParse(Value(), CultureInfo.InvariantCulture, out var number) && number > 0
                && double.IsFinite(number)
                ? number
                : throw new FormatException($"{name} needs a number above 0, not \"{arguments[i]}\".");
            switch (name)
            {
                // Data has a value in any case, so NamedData is set beside it to show that the
                // player chose the folder.
                case "--data": options.Data = options.NamedData = Value(); break;
                case "--seed":
                    // Being unsigned, the seed can't be negative; "-1" and "1.5" both end in the
                    // exception.
                    options.Seed = ulong.TryParse(Value(), out var seed)
                        ? seed
                        : throw new FormatException("--seed needs a whole number.");
                    break;
                case "--size": options.Size = ParseSize(Value()); break;
                case "--speed": options.Speed = Number(); break;
                case "--offscreen": options.Offscreen = true; break;
                case "--only-levels": options.OnlyLevels = true; break;
                case "--strict": options.IsStrict = true; break;
                case "--script": options.Script = Value(); break;
                case "--link": options.Link = Value(); break;
                case "--slow-frames": options.SlowFrames = Number(); break;
                case "--heard": options.Heard = Value(); break;
                case "--shot": options.Shot = Value(); break;
                case "--at": options.ShotAt = Number(); break;
                case "--robot": options.RobotLevels = ParseLevels(Value()); break;
                // Rounded up, so that a fraction never becomes no players at all: 0.2 gives 1 and
                // 2.5 gives 3.
                case "--times": options.RobotTimes = (int)Math.Ceiling(Number()); break;
                case "--player": options.RobotSkill = ParseSkill(Value()); break;
                // Parsing goes on after this, so a wrong option further along still throws and no
                // help is shown by this way.
                case "--help" or "-h": options.AsksForHelp = true; break;
                default: throw new FormatException($"There is no option \"{name}\".");
            }
        }

        return options;
    }

    /// <summary>
    /// Case does not matter. TryParse also accepts plain numbers, even ones that no member has, and
    /// IsDefined refuses those.
    /// </summary>
    private static RobotSkill ParseSkill(string text) =>
        Enum.TryParse<RobotSkill>(text, true, out var skill) && Enum.IsDefined(skill)
            ? skill
            : throw new FormatException($"--player needs careful, middling, beginner or random, not \"{text}\".");

    /// <summary>
    /// Commas part the pieces, and a piece is one level or a range with both ends: "1-3,7" gives 1,
    /// 2, 3, 7. Order and repeats are kept. A range that runs backwards, such as "3-1", or an empty
    /// piece throws for the whole text.
    /// </summary>
    private static int[] ParseLevels(string text) =>
        [.. text.Split(',').SelectMany(part => part.Split('-') switch
        {
            [var one] when int.TryParse(one, out var level) => [level],
            [var from, var to] when int.TryParse(from, out var first)
                && int.TryParse(to, out var last)
                && last >= first => Enumerable.Range(first, last - first + 1),
            _ => throw new FormatException($"--robot needs levels such as 1-30, not \"{text}\"."),
        })];

    /// <summary>
    /// Needs exactly two whole numbers with a small x between them, each from 1 to 8192; "1280X720"
    /// or a third number throws.
    /// </summary>
    private static (int Width, int Height) ParseSize(string text)
    {
        // Graphics cards draw on nothing larger.
        const int Largest = 8192;
        var parts = text.Split('x');
        return parts.Length == 2 && int.TryParse(parts[0], out var width) && int.TryParse(parts[1], out var height)
            && width is > 0 and <= Largest && height is > 0 and <= Largest
            ? (width, height)
            : throw new FormatException($"--size needs something like 1280x720, at most {Largest} each way, not \"{text}\".");
    }
}
