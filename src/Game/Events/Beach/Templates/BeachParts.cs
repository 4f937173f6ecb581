/*
 * Gives the beach party's templates their common pictures and two layout helpers. Clam and Castle
 * turn a period into an asset name, so callers deal only in periods counted from 0.
 */
namespace orvel.game;

/// <summary>What the party's templates share.</summary>
internal static class BeachParts
{
    public const string Art = "events/beach/";

    public static Sprite Picture(string name) => AssetStore.Current.Sprite(Art + name);

    /// <summary>
    /// The numbers run backwards: the last period gets clam1, and period 0 the highest number.
    /// </summary>
    public static Sprite Clam(int period) => Picture($"clam{BeachActivityController.PERIOD_AMOUNT - period}");

    /// <summary>
    /// Without a stage it is the finished castle, since the last picture's number equals StagesOf.
    /// </summary>
    public static Sprite Castle(int period, int? stage = null) =>
        AssetStore.Current.Sprite($"home/PartyBeach/castle{Sandcastle.LetterOf(period)}{stage ?? Sandcastle.StagesOf(period)}");

    /// <summary>A picture that keeps its shape within so much room, and lets clicks through.</summary>
    public static Image AddFitted(
        this SceneObject parent, string name, Sprite? sprite, float x, float y, float width, float height)
    {
        var image = parent.AddImage(name, sprite, x, y, width, height);
        image.KeepsAspect = true;
        image.CatchesPointer = false;
        return image;
    }

    /// <summary>
    /// The second shovel stands at x: 150 with a spacing of 170 gives -20, 150 and 320.
    /// </summary>
    public static SkeletonRenderer[] AddShovels(this SceneObject parent, float x, float spacing) =>
        [.. Enumerable.Range(0, BeachActivityController.MAX_ENERGY_COUNT)
            .Select(i => parent.AddFigure($"Shovel{i + 1}", Art + "shovel", "still_1", x + ((i - 1) * spacing), -10, 1))];
}
