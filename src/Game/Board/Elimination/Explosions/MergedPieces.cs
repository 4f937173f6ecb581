namespace orvel.game;

/// <summary>The look of two special pieces that become one before they go off.</summary>
internal static class MergedPieces
{
    private const float Time = GameConfig.COMPLEX_COMBIN_TIME;

    public static void Show(Engine engine, IElementView? vanishing, GridPosition place)
    {
        if (vanishing?.Object is { } piece)
        {
            // It whirls round the other one, ever closer.
            var middle = new Vector3(place.col, place.row, piece.LocalPosition.Z);
            foreach (var art in piece.Children) art.LocalPosition += piece.LocalPosition - middle;
            piece.LocalPosition = middle;
            engine.currGridView.SetBetweenItemTopAndEffect(piece);
            piece.RunActions(new KKSpawn(
                new KKEaseSineIn(new KKRotateBy(Time, 0, 0, 900)),
                new KKSequence(
                    new KKEaseSineOut(new KKScaleTo(Time * 0.35f, 1.3f)), new KKEaseSineIn(new KKScaleTo(Time * 0.65f, 0)))));
        }

        engine.effects.ShowCommonCombination(new(place.col, place.row, 0));
    }
}
