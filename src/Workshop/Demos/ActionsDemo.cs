/*
 * Shows each action on a sweet of its own, under the name it has in the table. Build makes all the
 * actions first, then gives the sheet one callback for each, which creates the sweet, starts the
 * action and traces the path of some of them. Every sequence begins with the shared place action,
 * so that relative moves set out from a known point.
 */
namespace orvel.game;

/// <summary>What actions can change, and how they are put together, each on a sweet.</summary>
public sealed class ActionsDemo : Demo
{
    private const float Seconds = 1.2f;
    private static readonly Vector3 Way = new(140, 0, 0);
    /// <summary>
    /// Way leads from here to x = 70 (-70 + 140), so the path lies evenly about the middle.
    /// </summary>
    private static readonly Vector3 Start = new(-70, -20, 0);

    /// <summary>
    /// Gives a new action on each read: a third of Way in 0.4 seconds, so that three repeats cover
    /// all of Way in 1.2 seconds.
    /// </summary>
    private static KKFiniteTimeAction Hop => new KKJumpBy(Seconds / 3, Way / 3, 50, 1);

    public override void Build()
    {
        var place = new KKPlace(Start);
        (string Name, CustomAction Action)[] actions =
        [
            ("KKMoveBy", new KKSequence(place, new KKMoveBy(Seconds, Way))),
            ("KKMoveTo", new KKSequence(place, new KKMoveTo(Seconds, new(70, 50, 0)))),
            ("KKJumpBy", new KKSequence(place, new KKJumpBy(Seconds, Way, 70, 2))),
            ("VaxoBezierBy", new KKSequence(place, new VaxoBezierBy(Seconds, new(new(0, 150, 0), new(140, -100, 0), Way)))),
            ("KKRotateBy", new KKRotateBy(Seconds, 0, 0, 270)),
            ("KKRotateRoundTo", new KKRotateRoundTo(Seconds, 60, Vector3.Zero, 180, -360)),
            ("KKRotateMoveRoundTo", new KKRotateMoveRoundTo(Seconds, 10, 80, Vector3.Zero, 180, -500)),
            ("KKRotateTo", new KKRotateTo(Seconds, 0, 0, 90)),
            ("KKScaleTo", new KKScaleTo(Seconds, 2)),
            ("KKScaleBy", new KKScaleBy(Seconds, 2, 0.6f, 1)),
            ("KKFadeOut", new KKFadeOut(Seconds)),
            ("KKFadeTo", new KKFadeTo(Seconds, 0.3f)),
            ("KKTintTo", new KKTintTo(Seconds, 0.4f, 0.5f, 1)),
            ("CCBlink", new CCBlink(Seconds, 4)),
            ("KKSequence", new KKSequence(place, new KKMoveBy(0.7f, Way), new KKMoveBy(0.5f, new(0, 80, 0)))),
            ("KKSpawn", new KKSequence(place, new KKSpawn(new KKJumpBy(Seconds, Way, 90, 1), new KKScaleTo(Seconds, 0.5f)))),
            ("KKRepeat", new KKSequence(place, new KKRepeat(Hop, 3))),
            ("KKRepeatForever", new KKRepeatForever(new KKJumpBy(0.5f, Vector3.Zero, 60, 1))),
            ("KKSpeed", new KKSpeed(new KKSequence(place, new KKRepeat(Hop, 3)), 2)),
            ("Reverse", new KKSequence(place, new KKMoveBy(Seconds / 2, Way), new KKJumpBy(Seconds / 2, Way, 70, 1).Reverse())),
            ("KKReverseTime", new KKReverseTime(new KKEaseBounceOut(new KKScaleTo(Seconds, 2)))),
        ];
        var sheet = new DemoSheet(7, actions.Length, Seconds + 0.8f);
        foreach (var (name, action) in actions)
        {
            sheet.Add(name, stage =>
            {
                var sweet = DemoSheet.Sweet(stage, "pieces/red");
                sweet.RunAction(action);
                // The test sees only the outermost action: the hops inside KKSpeed are traced, the
                // jump inside KKRepeatForever is not.
                if (action is KKSequence or KKSpeed or KKRotateRoundTo or KKRotateMoveRoundTo) DemoSheet.Trace(sweet, Seconds);
            });
        }
    }
}
