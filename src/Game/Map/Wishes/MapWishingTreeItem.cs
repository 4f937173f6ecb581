namespace orvel.game;

/// <summary>One stage of a wishing tree, with the ribbons that it has room for.</summary>
public class MapWishingTreeItem : Component
{
    /// <summary>The angle at which a ribbon sets off.</summary>
    public const int ROTATION_FORM_ANIM = 60;

    private const float FadeSeconds = 0.2f;

    /// <summary>What must be on the screen, round the tree's foot, for it to count as seen.</summary>
    public static readonly Vector2 Size = new(5, 6);

    /// <summary>In the order in which they are hung.</summary>
    public required SceneObject[] ribbons { get; init; }

    public required SceneObject flyNode { get; init; }

    public required SkeletonRenderer flyRibbonAnim { get; init; }

    /// <summary>What the running flight ends in.</summary>
    public SceneObject? ribbonNeadToShow { get; set; }

    /// <summary>The last one stands for all that it has no room for.</summary>
    public SceneObject? GetRibbon(int index) =>
        index < 0 || ribbons.Length == 0 ? null : ribbons[Math.Min(index, ribbons.Length - 1)];

    public void SetFlyNodeVisiable(bool visible) => flyNode.SetActive(visible);

    public void SetRibbonIndex(int index)
    {
        for (var i = 0; i < ribbons.Length; i++) ribbons[i].SetActive(i <= index);
    }

    public void ResetFlyRibbonTrans(bool ribbonFliped)
    {
        flyNode.LocalPosition = Vector3.Zero;
        flyNode.LocalScale = Vector3.One;
        flyRibbonAnim.Object.LocalScale = new(ribbonFliped ? 1 : -1, 1, 1);
        flyRibbonAnim.Object.LocalAngle = ROTATION_FORM_ANIM;
    }

    public void ShowRibbon()
    {
        if (ribbonNeadToShow is not { } ribbon) return;
        var picture = ribbon.GetComponentInChildren<SpriteRenderer>(true)!;
        picture.Tint = picture.Tint with { A = 0 };
        ribbon.SetActive(true);
        picture.Object.RunAction(new KKFadeIn(FadeSeconds));
    }

    public virtual void SetFlyRibbonAnimation(string skinName) => Play(skinName, "flying");

    protected SkeletonPlay Play(string skin, string animation)
    {
        flyRibbonAnim.Skin = skin;
        flyRibbonAnim.ClearTracks();
        return flyRibbonAnim.Play(animation);
    }
}
