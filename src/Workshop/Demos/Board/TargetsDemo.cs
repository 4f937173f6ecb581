/*
 * Lays out one icon with its name for each kind of target, in rows of thirteen. Targets gathers
 * the kinds from the enums through Kinds, leaves out a few, and adds the jam, which has no enum of
 * kinds here. Build places them in that order, so a new enum value appears without further work.
 */
namespace orvel.game;

/// <summary>The icons of everything that a level can ask for, as large as in the top bar.</summary>
public sealed class TargetsDemo : Demo
{
    private const int Columns = 13;
    private const float Step = 138, IconSize = 94;

    /// <summary>All kinds of targets, each in one colour where it has colours.</summary>
    public static IEnumerable<TargetModel> Targets =>
    [
        .. Kinds<ElementType>(ItemType.Element).Where(
            target => target.subType is not ((int)ElementType.Bomb or (int)ElementType.Mob)),
        .. Kinds<AdditionType>(ItemType.Addition).Where(target => target.subType != (int)AdditionType.Cloud),
        .. Kinds<ObstacleType>(ItemType.Obstacle),
        .. Kinds<CollectionType>(ItemType.Collection),
        new(new(ItemType.Jam, 0, 1, ElementColor.None)),
    ];

    public override void Build()
    {
        var canvas = new SceneObject("UI").AddComponent<Canvas>().Object;
        canvas.AddPanel("panel", 1860, 1020);
        var i = 0;
        foreach (var target in Targets)
        {
            // Column 0 lies at (0 - 6) * 138 = -828 and column 12 at 828. The row comes from whole
            // division, so the item with index 13 starts the second row at y = 400 - 165 = 235.
            var place = new Vector2(((i % Columns) - ((Columns - 1) / 2f)) * Step, 400 - (i / Columns * 165));
            i++;
            var cell = canvas.AddBox(target.resource, place.X, place.Y, IconSize, IconSize);
            TargetIcon.CreateTargetSpine(target, cell, IconSize);
            cell.AddText("name", NameOf(target), 0, -68, Step, 30, 20);
        }
    }

    /// <summary>
    /// The same number means a different kind under each item type, so the type decides which enum
    /// names it. Jam falls to the last case and shows its type.
    /// </summary>
    private static string NameOf(TargetModel target) => target.type switch
    {
        ItemType.Element => $"{(ElementType)target.subType}",
        ItemType.Addition => $"{(AdditionType)target.subType}",
        ItemType.Obstacle => $"{(ObstacleType)target.subType}",
        ItemType.Collection => $"{(CollectionType)target.subType}",
        _ => $"{target.type}",
    };

    /// <summary>
    /// Zero is left out, and the kinds become plain numbers because TargetModel holds all enums in
    /// one subType.
    /// </summary>
    private static IEnumerable<TargetModel> Kinds<T>(ItemType type) where T : struct, Enum =>
        Enum.GetValues<T>().Select(kind => Convert.ToInt32(kind)).Where(kind => kind != 0)
            .Select(kind => new TargetModel(new(type, kind, 1, HasColor(type, kind) ? ElementColor.Blue : ElementColor.None)));

    /// <summary>
    /// The whole list belongs to the one pattern, so the test for Element covers each kind in it. A
    /// kind not listed gets no colour.
    /// </summary>
    private static bool HasColor(ItemType type, int kind) =>
        type == ItemType.Element && (ElementType)kind is ElementType.Jelly or ElementType.Climber
        or ElementType.Lock or ElementType.Key or ElementType.Clock or ElementType.MarkedJelly or ElementType.Gift
        or ElementType.Fish or ElementType.FlyMob or ElementType.Lawnmower or ElementType.WaterPot or ElementType.Book;
}
