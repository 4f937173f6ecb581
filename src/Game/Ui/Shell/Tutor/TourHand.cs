namespace OrvelCore;

/// <summary>
/// Points at the hole of a tour from where there is more room, and touches its rim so that the word in it can be read.
/// </summary>
public sealed class TourHand : Component
{
    protected override void OnLateUpdate(float delta)
    {
        if (Object.GetComponentInParent<UI_TutorLayer>() is not { } layer) return;
        var hole = layer.HoleArea;
        var screen = layer.Object.GetUiRect().Size;
        var isLow = hole.Center.Y < -screen.Y / 4;
        var side = hole.Center.X > screen.X / 4 ? -1 : 1;
        Object.LocalPosition =
            new(hole.Center + (hole.Size * (isLow ? new Vector2(0.42f * side, 0) : new(0.25f * side, -0.3f))), 0);
        Object.LocalAngle = isLow ? 70 * side : 0;
        Object.LocalScale = new(side, 1, 1);
    }
}
