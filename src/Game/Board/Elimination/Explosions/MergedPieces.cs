namespace orvel.game;

/// <summary>The look of two special pieces that become one before they go off.</summary>
internal static class MergedPieces
{
    private const float Time = GameConfig.COMPLEX_COMBIN_TIME;

    public static void Show(Engine engine, IElementView? vanishing, GridPosition place)
    {
        if (vanishing?.Object is { } piece)
        {
            var middle = new Vector3(place.col, place.row, piece.LocalPosition.Z);
            piece.RunActions(new KKEaseSineIn(new KKSpawn(new KKScaleTo(Time, 0), new KKMoveTo(Time, middle))));
        }

        engine.effects.ShowCommonCombination(new(place.col, place.row, 0));
    }
}
