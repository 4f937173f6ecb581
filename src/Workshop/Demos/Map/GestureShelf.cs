/*
 * Shows sheets of one figure's animations, one column for each animation and three rows, each row
 * at another moment. The names of the shelf are the keys of Sheets, and Create turns the entry
 * into a Sheet by splitting its list of animations at the spaces.
 */
namespace orvel.game;

/// <summary>What people can do, a few at a time, each in several moments.</summary>
public sealed class GestureShelf : DemoShelf
{
    private static readonly Dictionary<string, (string Who, string Animations)> Sheets = new()
    {
        ["people/ways"] = ("c1", "Run Run_back ClimbStairs ClimbStairs_back DescendStairs DescendStairs_back Swim Swim_back"),
        ["people/march"] = ("c7", "Walk Walk_back March March_back"),
        ["people/prowl"] = ("c16", "Walk Walk_back Prowl Prowl_back"),
        ["people/work"] = ("c1", "Hammer Sweep Dig Paint Water Scrub Saw Knock"),
        ["people/workFromBehind"] =
            ("c3", "Hammer_back Sweep_back Dig_back Paint_back Water_back Scrub_back Saw_back Knock_back"),
        ["people/leisure"] = ("c3", "Read Talk Laugh Shrug Clap Dance SitRead SitNap"),
        ["people/acting"] = ("c5", "Hold Pull Lean Lean_back Bow Write Startle"),
        ["people/cat"] = ("c4", "Walk Wave SitNap SitWash Stretch Ponder"),
    };

    public override IEnumerable<string> Names => Sheets.Keys;

    /// <summary>
    /// The name must be a key of Sheets, as an unknown one throws. Single spaces only in the lists:
    /// a double one would give an empty animation name.
    /// </summary>
    public override Demo Create(string name) => new Sheet(Sheets[name].Who, Sheets[name].Animations.Split(' '));

    private sealed class Sheet(string who, string[] animations) : Demo
    {
        private const int Moments = 3;

        public override Color Background => Color.Hex("#e9c690");

        public override void Build()
        {
            for (var i = 0; i < animations.Length * Moments; i++)
            {
                // The quotient is the row and the remainder the column: with 8 animations, i = 10
                // gives moment 1 and column 2, placed at x -3.7 and y -1.2.
                var (moment, column) = Math.DivRem(i, animations.Length);
                var figure = Place(animations[column], (column * 2.3f) - 8.3f, 2.2f - (moment * 3.4f))
                    .AddComponent(new SkeletonRenderer { Skeleton = "people/" + who });
                // The rows start 0, 0.19 and 0.38 into the same animation, so one column shows
                // three poses at once.
                figure.Play(animations[column], true).Time = moment * 0.19f;
            }
        }
    }
}
