namespace orvel.game;

/// <summary>The look of two special pieces that become one before they go off.</summary>
internal static class MergedPieces
{
    /// <summary>Seconds until they go off.</summary>
    public const float Time = 0.7f;

    public static void Show(Engine engine, IElementView? vanishing, GridPosition place)
    {
        vanishing?.Object?.RunActions(new KKScaleTo(Time, 0));
        engine.effects.ShowCommonCombination(new(place.col, place.row, 0));
    }
}
