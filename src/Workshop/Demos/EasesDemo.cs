/*
 * Finds the sealed subclasses of CustomActionEase by reflection, KKEaseCustom aside, and gives
 * each a card on a DemoSheet. In every round the sheet calls Draw with an ease newly made by Make;
 * Draw dots out the whole curve and then sends a sweet along it.
 */
namespace orvel.game;

/// <summary>
/// All eases side by side. A sweet rises by the ease while it goes evenly to the right, and so draws its curve.
/// </summary>
public sealed class EasesDemo : Demo
{
    private const float Seconds = 1.4f;
    private const int Dots = 48;
    private static readonly Vector2 Way = new(150, 110);

    public override void Build()
    {
        var kinds = typeof(CustomActionEase).Assembly.GetTypes()
            .Where(type => type.IsSealed && type.IsSubclassOf(typeof(CustomActionEase)) && type != typeof(KKEaseCustom))
            .OrderBy(type => type.Name).ToList();
        // A round lasts 2 seconds and the move 1.4, so the sweet rests at its goal for a moment.
        var sheet = new DemoSheet(9, kinds.Count, Seconds + 0.6f);
        foreach (var kind in kinds) sheet.Add(kind.Name["KKEase".Length..], stage => Draw(stage, Make(kind)));
    }

    private static CustomActionEase Make(Type kind)
    {
        var rise = new KKMoveBy(Seconds, new(0, Way.Y, 0));
        List<object> arguments = [rise];
        // Activator finds the constructor by these arguments, so their order and their type,
        // float, must fit it.
        if (kind.IsSubclassOf(typeof(KKEaseRateAction))) arguments.Add(2.5f);
        if (kind.IsSubclassOf(typeof(KKEaseElastic))) arguments.Add(0.3f);
        return (CustomActionEase)Activator.CreateInstance(kind, [.. arguments])!;
    }

    private static void Draw(SceneObject stage, CustomActionEase ease)
    {
        for (var i = 0f; i <= Dots; i++)
        {
            // Centres the curve on the stage: x runs from -75 to 75, and an ease of 0 lies at y =
            // -55, an ease of 1 at 55.
            var at = Way * new Vector2((i / Dots) - 0.5f, ease.Ease(i / Dots) - 0.5f);
            DemoSheet.Sweet(stage, "effects/dot", at, 9).setColor(HouseStyle.Ink);
        }

        var sweet = DemoSheet.Sweet(stage, "pieces/green", -Way / 2, 36);
        // Both moves are relative and run at once, so the eased rise and the even way to the right
        // add up to the curve.
        sweet.RunAction(ease);
        sweet.RunAction(new KKMoveBy(Seconds, new(Way.X, 0, 0)));
    }
}
