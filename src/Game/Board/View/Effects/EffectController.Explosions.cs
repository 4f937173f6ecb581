/*
 * Picks effects, sizes and camera shakes for special pieces that go off, alone or combined. Blasts
 * given by row and column go through ShowCell, which takes the column as x and the row as y; the
 * others take a ready position. A pair of colour bombs has separate calls for its merging and its
 * explosion, and the second works with delays.
 */
namespace orvel.game;

/// <content>Special pieces go off, alone and in pairs.</content>
public sealed partial class EffectController
{
    private const string ColorColor = Particles + "Color_ColorBomb_brume/ColorBomb_ColorBomb_";
    private const string ColorEnd = Particles + "Color_ColorBomb_brume/ColorBomb_end";

    /// <summary>The presets of the camera's shake: the first belongs to the spoon.</summary>
    private const int BlastShake = 1, LargeBlastShake = 2;

    public void ShowHBombEffect(ElementColor color, int row, int col, float scale = 1, bool madeByColorBomb = false) =>
        ShowCell(LinePath(color, "heng", madeByColorBomb), row, col, 2, scale);

    public void ShowVBombEffect(ElementColor color, int row, int col, float scale = 1, bool madeByColorBomb = false) =>
        ShowCell(LinePath(color, "shu", madeByColorBomb), row, col, 2, scale);

    /// <summary>Rockets along the row, the column and both diagonals.</summary>
    public void ShowEightDirectionBombEffect(int row, int col, float scale = 1)
    {
        ReadOnlySpan<string> ways = ["brick2_horizontal", "brick2_vertical", "brick1_northEast", "brick1_northWest"];
        foreach (var way in ways)
            ShowCell($"{Particles}explode_striped/{way}", row, col, 2, scale);
    }

    public void ShowSBombEffect(ElementColor color, int row, int col)
    {
        ShowCell("Effects/Spine/Bomb/SpineZhaShizi", row, col, 2)?.ShowSpineAnim("bomb_square");
        cameraShake.OrNull()?.StartShake(BlastShake);
    }

    /// <summary>An explosion that reaches so many cells from its middle.</summary>
    public void ShowSquareWithSquare(Vector3 position, ElementColor color, int power)
    {
        // Power counts cells on each side of the middle: 1 gives width 3, scale 1 and
        // bomb_cross_3x3; 2 gives width 5, scale 5/3 and bomb_cross_5x5. The animation must exist
        // under that name.
        var width = (2 * power) + 1;
        ShowEffectAndDestroy("Effects/Spine/Bomb/SpineZhaSquare", position, duration: 1.5f, scale: width / 3f)
            ?.ShowSpineAnim($"bomb_cross_{width}x{width}");
        // A shake that already runs is not replaced, so of several blasts at once only the first
        // one's preset plays.
        cameraShake.OrNull()?.StartShake(power > 1 ? LargeBlastShake : BlastShake);
    }

    /// <summary>An explosion in a sweet's colour, half way between two cells.</summary>
    public void ShowSquareWithSquare(int row1, int col1, int row2, int col2, ElementColor color)
    {
        // The colour's number is part of the asset's name, so a blast without colour borrows blue.
        var path = $"{Particles}explode_square/brick{(int)(color == ElementColor.None ? ElementColor.Blue : color)}_square";
        ShowEffectAndDestroy(path, new Vector3(col1 + col2, row1 + row2, 0) / 2, duration: 1, scale: 1.67f);
    }

    /// <summary>Two special pieces become one. The one that stands there swells before all others.</summary>
    public void ShowCommonCombination(Vector3 position)
    {
        ShowEffectAndDestroy(Particles + "move_combination/move_combination_1", position, duration: 3);
        if (LevelBoard.Current?.currGridView is not { } board) return;
        foreach (var view in board.items.Values)
        {
            if (view is not Element { element.isBomb: true } piece) continue;
            // Depth is dropped from the view's place only, and the rest must match exactly. The
            // given position therefore needs Z 0 and the same local space, or no piece swells.
            if (!piece.Exists() || piece.Object.LocalPosition with { Z = 0 } != position) continue;
            board.SetBetweenItemTopAndEffect(piece.Object);
            piece.ShowCombineAnim(Vector2.UnitY);
        }
    }

    public void ShowColorWithColorCombination(Vector3 position)
    {
        ShowEffectAndDestroy(ColorColor + "1_a", position, duration: 2.3f);
        ShowEffectAndDestroy(ColorColor + "1_b", position, duration: 2.1f);
        ShowEffectAndDestroy("Effects/Spine/SpecialEffect/ColorBomb_ColorBomb", position, duration: 2.3f);
    }

    public void ShowColorWithColorExplosion(Vector3 position)
    {
        // The third argument is the delay: this burst waits 2.1 seconds, as long as the merging's
        // second effect lasts, and then shows for 2.
        ShowEffectAndDestroy(ColorColor + "2", position, 2.1f, 2);
        ShowEffectAndDestroy(ColorEnd, position, GameConfig.COLOR_COLOR_EXPLODE_DELAY, 1.6f, 1.8f);
        // Waits as long as the closing burst above, so that both start together; the camera is
        // checked only then.
        After(GameConfig.COLOR_COLOR_EXPLODE_DELAY, () => cameraShake.OrNull()?.StartShake(LargeBlastShake));
    }

    public void ShowColorWithColorExplosionMagicMirror(Vector3 position) =>
        ShowEffectAndDestroy(ColorColor + "2", position, duration: 2);

    private static string LinePath(ElementColor color, string way, bool madeByColorBomb)
    {
        // Only this colour changes the path, and it ignores madeByColorBomb. Any other gives
        // zha_heng, or zha_heng_cai when a colour bomb made the piece.
        if (color == ElementColor.MagicMirror) return $"{Particles}FireworkPillows/FireworkPillows_{way}";
        return $"{Particles}explode_striped_brume/zha_{way}{(madeByColorBomb ? "_cai" : "")}";
    }
}
