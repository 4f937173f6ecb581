/*
 * Sets up small lawns with animals from the same kind of data that a map area is read from. Most
 * names have their members in Areas, which BuildArea parses and hands to AnimalTemplates; the
 * birds' members are put together in code, and the duck is built directly. Create only wraps the
 * work in a Lawn, and nothing is built until that demo's Build runs.
 */
using System.Text;

namespace orvel.game;

/// <summary>Each kind of animal on a lawn of its own, alive as at home: tap them.</summary>
public sealed class AnimalShelf : DemoShelf
{
    /// <summary>
    /// Members without outer braces, which BuildArea adds. Whatever goes before this must end in a
    /// comma.
    /// </summary>
    private const string Flowers = """ "flowers": [[-1.5, 1], [1, -1.2], { "at": [1, 1], "stays": true }, [-1, -1], [0, 0]]""";

    private static readonly Dictionary<string, string> Areas = new()
    {
        ["animals/sparrows"] =
            """ "birds": 3, "perches": [{ "at": [-2, 1], "radius": 0.8 }, { "at": [1, -2], "radius": 0.8 }, [1, 1], [-1, -1]]""",
        ["animals/butterflies"] = """ "butterflies": 4,""" + Flowers,
        ["animals/bees"] = """ "bees": 3,""" + Flowers,
        ["animals/walkers"] =
            """ "hedgehog": [[[-2, 1], { "at": [1, 1], "stays": true }]], "rabbit": [[[1, -2], { "at": [-1.5, -1], """
                + """ "stays": true }]]""",
        ["animals/crabs"] = """ "crabs": [[[-1, 1], [1, 1]], [[0, -1], [-1, -1], [1, -1]], [[0, 0]]]""",
        ["animals/fish"] = """ "fish": [[-0.6, 0.6], [0.6, -0.6]]""",
    };

    /// <summary>
    /// The last two have no entry in Areas; Create has a case of its own for each.
    /// </summary>
    public override IEnumerable<string> Names => [.. Areas.Keys, "animals/birds", "animals/duck"];

    /// <summary>An area from what would stand in its file.</summary>
    public static MapAnimalArea BuildArea(string members)
    {
        var root = new SceneObject("Lawn");
        // The outer braces become the braces of the object, so "bees": 3 is parsed as { "bees": 3
        // }.
        AnimalTemplates.BuildArea(
            root, new(root.Name, DataNode.Parse(Encoding.UTF8.GetBytes($"{{{members}}}"), root.Name), static _ => Vector2.Zero));
        return root.GetComponent<MapAnimalArea>()!;
    }

    /// <summary>
    /// Areas is read inside the delegate, so an unknown name throws only when the lawn is built,
    /// not here.
    /// </summary>
    public override Demo Create(string name) => name switch
    {
        "animals/birds" => new Lawn(3.4f, "#86c84c", BuildBirds),
        "animals/duck" => new Lawn(2.6f, "#86c84c", static () =>
            AnimalTemplates.BuildDuck(
                new("DuckMom"), [[Ground.At(-1, -1), Ground.At(0.6f, -1), Ground.At(0.6f, 0.6f), Ground.At(-1, 0.6f)]], [])),
        _ => new Lawn(2.6f, GroundOf(name), () => BuildArea(Areas[name])),
    };

    /// <summary>Sand, water or grass.</summary>
    private static string GroundOf(string name) => name switch
    {
        "animals/crabs" => "#f3dca0",
        "animals/fish" => "#49b9d6",
        _ => "#86c84c",
    };

    private static void BuildBirds()
    {
        var kinds = Enum.GetValues<BirdType>();
        // Select also passes the index, from which Perch works out the place. Each kind gets a
        // perch that admits only itself.
        var area = BuildArea($""" "perches": [{string.Join(',', kinds.Select(Perch))}]""");
        area.Object.RunActions(
            new VaxoCallFunc(() => Array.ForEach(kinds, kind => area.AddMapBird(kind, MapAnimalGenerateSource.BonusLevel))));
    }

    /// <summary>They sit in two rows.</summary>
    private static string Perch(BirdType kind, int i)
    {
        // Four columns 2.6 apart, with the first four kinds in the upper row: index 5 lands at
        // -1.1, -2.4. There is room for eight, as index 8 would fall on the place of index 4. The
        // point is then turned into plan coordinates, in which areas are written.
        var place = HomePlan.FromWorld(Ground.Under(new(((i % 4) * 2.6f) - 3.7f, i < 4 ? 1.2f : -2.4f)));
        // Invariant keeps the decimal point; a culture that writes a comma would split one
        // coordinate into two.
        return FormattableString.Invariant(
            $$"""{ "at": [{{place.X}}, {{place.Y}}], "radius": 0.5, "kinds": ["{{kind}}"] }""");
    }

    private sealed class Lawn(float size, string ground, Action build) : Demo
    {
        public override float ViewSize => size;

        public override Color Background => Color.Hex(ground);

        public override void Build() => build();
    }
}
