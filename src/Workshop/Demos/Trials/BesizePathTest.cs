/*
 * Waits for a touch and flies the target from the start to the touched place, with the start
 * movable by typing "s". The markers are moved to the control points which that flight drew.
 */
namespace orvel.game;

/// <summary>Flies a thing to where one clicks, on a curve with random control points, and shows those.</summary>
public sealed class BesizePathTest : Component
{
    public required SceneObject startTF { get; init; }

    public required SceneObject endTF { get; init; }

    public required SceneObject middleTF { get; init; }

    public required SceneObject middleTF2 { get; init; }

    public required SceneObject targetTF { get; init; }

    public BesizeControlConfig first { get; init; } = new(10, 40, -0.3f, -0.5f);

    public BesizeControlConfig second { get; init; } = new(10, 40, 0.3f, 0.5f);

    public bool twoController { get; init; }

    protected override void OnUpdate(float delta)
    {
        if (World.Input is { Text: "s", Mouse: { } mouse }) startTF.Position = Camera.Main!.ScreenToWorld(mouse);
        // Goes on only for a single touch in the frame it begins; a held finger or a second one
        // starts nothing.
        if (World.Input.Touches is not [{ Phase: TouchPhase.Began } touch]) return;
        endTF.Position = Camera.Main!.ScreenToWorld(touch.Position);
        // Back to the start, as an earlier flight may have left it elsewhere.
        targetTF.Position = startTF.Position;
        var flight =
            EffectUtil.CreateBesizeAction(targetTF, startTF.Position, endTF.Position, 0.8f, first, twoController ? second : null);
        middleTF.LocalPosition = flight.BezierConfig.ControlPoint1;
        if (twoController) middleTF2.LocalPosition = flight.BezierConfig.ControlPoint2;
        // Ends a flight still under way, or two actions would move the target at once.
        targetTF.StopAllActions();
        targetTF.RunAction(flight);
    }
}
