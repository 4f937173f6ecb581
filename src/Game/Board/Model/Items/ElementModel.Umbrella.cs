/*
 * Sets up the colours an umbrella has to collect, when the constructor makes one. The sub type
 * decides the set, and its size becomes the umbrella's hit points.
 */
namespace orvel.game;

public sealed partial class ElementModel
{
    /// <summary>
    /// Colours on top of the four basic ones, indexed by sub type.
    /// </summary>
    private static readonly ElementColor[][] UmbrellaExtras =
    [
        [ElementColor.Purple],
        [ElementColor.Brown],
        [ElementColor.Brown, ElementColor.Purple],
        [ElementColor.Brown, ElementColor.Pink],
        [ElementColor.Purple, ElementColor.Brown, ElementColor.Pink],
    ];

    private HashSet<ElementColor>? _colorsToGet;
    private List<ElementColor>? _colorsGot;

    /// <summary>Colours that an umbrella still has to collect. Empty for other pieces.</summary>
    public HashSet<ElementColor> umbrellaColorsToGet => _colorsToGet ??= [];

    /// <summary>Colours it has collected, in order.</summary>
    public List<ElementColor> umbrellaColorsGot => _colorsGot ??= [];

    public int umbrellaColorsNum { get; set; }

    private void InitUmbrellaColors()
    {
        umbrellaColorsToGet.UnionWith([ElementColor.Red, ElementColor.Blue, ElementColor.Yellow, ElementColor.Green]);
        // The cast turns a negative sub type into a huge number, so one comparison covers both
        // ends; outside the table only the basic four remain. Sub type 2 gives 4 + 2 = 6 colours.
        if ((uint)subType < (uint)UmbrellaExtras.Length) umbrellaColorsToGet.UnionWith(UmbrellaExtras[subType]);
        umbrellaColorsNum = umbrellaColorsToGet.Count;
        StartWithHp(umbrellaColorsNum);
        lastHp = umbrellaColorsNum;
    }
}
