namespace orvel.game;

/// <summary>Sand: whoever walks on it leaves prints behind. Floors, planks and water hide them.</summary>
public static class SoftGround
{
    private const float SecondsSeen = 9;

    private static readonly string[] OnPaws = ["C4", "C9"];

    /// <summary>The name of somebody's prints among the things of the map.</summary>
    public static string IdOf(string person) => person + "Prints";

    /// <summary>Where the sand of a map lies.</summary>
    public static List<Rect> Plots(string map) =>
        [.. HomePlan.Current.Areas.Where(area => area.Map == map && area.Root["sandy"]?.Flag == true).Select(area => area.Plot)];

    /// <param name="people">Where the prints lie, so that they don't walk on with their owner.</param>
    internal static SceneObject Follow(MapCharactorObject person, IReadOnlyList<Rect> sand, SceneObject people)
    {
        var prints = new SceneObject(IdOf(person.id), people);
        var pattern = new SceneObject("Print", prints) { LocalEuler = new(90, 0, 0) };
        pattern.AddComponent(new SkeletonRenderer
        {
            Skeleton = "people/print",
            Skin = OnPaws.Contains(person.id) ? "paw" : "shoe",
            FirstAnimation = "still",
            FirstLoops = false,
            SortingLayer = "Background",
        });
        pattern.SetActive(false);

        var feet = person.Object.AddComponent(new FigureFeet
        {
            Person = person,
            Sand = sand,
            Left = new("LeftFoot", person.Object),
            Right = new("RightFoot", person.Object),
        });
        prints.AddComponent(new MapFootPrint
        {
            footReference = prints,
            lFoots = [feet.Left],
            rFoots = [feet.Right],
            lFootPrint = pattern,
            actives = [true],
            minActiveIndex = 0,
            footPrintStandTimeLength = SecondsSeen,
        }).RecoverSkin();
        return prints;
    }
}
