/*
 * Shows a bubble with one skin whatever its hit points, and sends a new bubble to the counter when
 * it is collected.
 */
namespace orvel.game;

/// <summary>A bubble that a piece floats in.</summary>
public sealed class ObstacleBubble : Obstacle
{
    public override Burst BurstOf(int hp) => new("Effects/Particle/Bubble/bubble_break");

    public override void PlayHitSound(SoundManager sounds, int hp) => sounds.CollectBubble();

    public override void ShowHintAnim(Vector2 direction) => ShowAnim("hint" + GetDirectionalName(direction, false), true);

    /// <summary>It bursts as if it had been hit.</summary>
    public override void ShowDisappearAnim() => OnHPChange();

    public override bool ShowCollectAnim(int index)
    {
        // The index is tested first, so no bubble is made when there is no counter to fly to.
        // False tells the caller that nothing flies.
        if (index < 0 || grid?.scene is not { } scene || AssetUtility.CreateBubble() is not { } bubble) return false;
        bubble.Position = Object.Position;
        scene.effects.ItemFlyToTarget(bubble, index, scene.effects.uiEffectsHolder, 0.4f);
        return true;
    }

    protected override string SkinOf(ObstacleModel cover) => "Bubble";
}
