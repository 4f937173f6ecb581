/*
 * Pairs a short effect with a picture, both placed by the column and row of the cell, and gives
 * each its own time to live, so a command calls Show once and has nothing to remove later.
 */
namespace orvel.game;

/// <summary>The picture of a booster that comes down on a cell.</summary>
internal static class BoosterLook
{
    private const float Scale = 0.6f;
    private const float EffectTime = 2;

    public static void Show(Engine engine, PropsType propType, CellModel target)
    {
        var (template, effect, depth, seconds) = propType switch
        {
            PropsType.Spoon => ("item0", "Effects/Particle/item0/item0", 0f, 1.5f),
            PropsType.Cross => ("item1", "Effects/Particle/item1/item1", 0f, 1.5f),
            PropsType.ColorBomb => ("item2_a", "Effects/Spine/item2", -5f, 1.7f),
            _ => ("", "", 0f, 0f),
        };
        // Boosters other than the three above, such as Add5Moves, show nothing.
        if (template.Length == 0) return;

        engine.effects.ShowEffectAndDestroy(effect, new(target.col, target.row, -1), duration: EffectTime, scale: Scale);
        // When no picture can be made, the effect started above still plays alone.
        if (engine.currGridView.CreateUsePropAnim(template) is not { } picture) return;
        picture.SetParent(engine.effects.gridEffectsHolder, false);
        picture.LocalPosition = new(target.col, target.row, depth);
        picture.LocalScale = new(Scale);
        picture.Destroy(seconds);
    }
}
