namespace orvel.game;

/// <summary>
/// The dark of a tutorial step, and the holes in it: cells of the board, and an oval over the moves or the targets.
/// </summary>
public sealed class TutorMaskHelper : Component
{
    private const float FadeSeconds = 0.3f;

    private static readonly Vector2 RoundMoves = new(1.16f), RoundTargets = new(1.22f, 1.1f);

    /// <summary>The dark beside the board.</summary>
    public required ImageFade maskedMain { get; init; }

    /// <summary>The dark over the board, which has a mark of its own in the stencil.</summary>
    public required Image maskedBoard { get; init; }

    public required ImageFade maskMoves { get; init; }

    public required ImageFade maskTargets { get; init; }

    public TOTUR_UNMASKED_OBJECT unmaskedObj { get; private set; } = TOTUR_UNMASKED_OBJECT.Other;

    public static void CreateMaskHoles(IEnumerable<GridPosition> highlightPoses) =>
        LevelController.Current?.board?.gridMaskForUseProp.Mark(highlightPoses);

    public static void ClearMaskHolder() => LevelController.Current?.board.OrNull()?.gridMaskForUseProp.Hide();

    public static Vector2 GetCellWorldPos(int row, int col) =>
        LevelController.Current!.currGridView!.Object.LocalToWorld(new(col, row, 0)).AsVector2();

    /// <summary>Grows dark from nothing.</summary>
    public void SetMaskedMainAlpha(float alpha, float seconds = 0)
    {
        maskedMain.fadeInTime = Math.Max(FadeSeconds, seconds);
        FadeIn(maskedMain, alpha);
    }

    public void ResetUIMask()
    {
        maskMoves.Object.SetActive(false);
        maskTargets.Object.SetActive(false);
        unmaskedObj = TOTUR_UNMASKED_OBJECT.Other;
    }

    /// <summary>
    /// Opens one of the two ovals and shuts the other. The sign moves with the window, so the oval is laid round its part.
    /// </summary>
    public void CreateMaskEllipseHole(SceneObject? centreObj, TOTUR_UNMASKED_OBJECT objType)
    {
        ResetUIMask();
        if (objType == TOTUR_UNMASKED_OBJECT.Other) return;
        unmaskedObj = objType;
        var (hole, room) = objType == TOTUR_UNMASKED_OBJECT.Moves ? (maskMoves, RoundMoves) : (maskTargets, RoundTargets);
        if (centreObj?.UiRect is { } part)
        {
            var area = AreaOf(part);
            var middle = Object.WorldToLocal(new(area.Center, 0));
            var size = area.Size * room / Object.WorldScale.X;
            hole.Object.GetUiRect().Place(middle.X, middle.Y, size.X, size.Y);
        }

        hole.Object.SetActive(true);
        FadeIn(hole, 1);
    }

    protected override void OnLateUpdate(float delta) => maskedBoard.Tint = maskedMain.image!.Tint;

    /// <summary>Where the targets have a row to themselves, their field is much wider than what stands in it.</summary>
    private static Rect AreaOf(UiRect part)
    {
        var area = part.WorldRect;
        var shown = part.Object.GetComponentsInChildren<Require>()
            .SelectMany(target => new[] { target.itemRender.WorldRect, target.numLabel?.Rect.WorldRect ?? area }).ToList();
        if (shown.Count == 0 || area.Width < area.Height) return area;
        var left = shown.Min(rect => rect.X);
        return area with { X = left, Width = shown.Max(rect => rect.Right) - left };
    }

    private static void FadeIn(ImageFade fade, float alpha)
    {
        fade.StopActionAnim();
        fade.AlpValue = alpha;
        fade.FadeInAnim(null, true);
    }
}
