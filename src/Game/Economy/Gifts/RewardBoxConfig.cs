namespace orvel.game;

/// <summary>
/// A gift box: a still picture until it moves. It rests in the animation "still1"; "shou" opens it, and has to raise an event as
/// it does.
/// </summary>
public sealed class RewardBoxConfig : Component
{
    /// <summary>A box without one always shows its animation.</summary>
    public Image? image { get; init; }

    public required SkeletonRenderer anim { get; init; }

    /// <summary>Where the rewards come out.</summary>
    public required SceneObject rewardItemMoveBeginPos { get; init; }

    /// <summary>
    /// How it flies to the middle of the gift view: its object's own where none is given. Without any it pops up with the view.
    /// </summary>
    public CurveTemplate? curve { get; set; }

    public RewardBoxSourceType sourceType { get; init; }

    public void ShowImage() => Show(false);

    public void ShowAnimation() => Show(true);

    /// <summary>Takes away the glow that it was given while it was being earned.</summary>
    public void UseDefaultMat() => anim.Highlight = 0;

    /// <summary>Lets it fly to the middle of its parent.</summary>
    public void SetupCurveAndExcude()
    {
        if (curve == null) return;
        curve.target = Object;
        curve.info.autoDestroy = false;
        curve.info.distanceX = -Object.LocalPosition.X;
        curve.info.distanceY = -Object.LocalPosition.Y;
        curve.isExecute = true;
    }

    protected override void OnCreated()
    {
        curve ??= GetComponent<CurveTemplate>();
        ShowImage();
    }

    private void Show(bool moves)
    {
        if (image == null) return;
        image.Object.SetActive(!moves);
        anim.Object.SetActive(moves);
    }
}
