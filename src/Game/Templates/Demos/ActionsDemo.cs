/*
 * Shows the actions in a grid, one sweet with a caption to each. Build makes the sweets and gives
 * each a Restarter with a delegate that makes its action. The Restarter hides its own sweet and
 * uses it as a pattern: round after round it copies the sweet, runs a new action on the copy and
 * lets the copy remove itself.
 */
namespace orvel.game;

/// <summary>Every kind of movement and look that actions can change, each on a sweet, over and over.</summary>
public sealed class ActionsDemo : Demo
{
    private const float Seconds = 1.2f;
    private const int Columns = 7;

    /// <summary>
    /// Holds delegates rather than actions, so that each round gets an action of its own that has
    /// not run before.
    /// </summary>
    private static readonly (string Name, Func<KKFiniteTimeAction> Make)[] Actions =
    [
        ("KKMoveBy", () => new KKMoveBy(Seconds, new(1.2f, 0, 0))),
        ("KKJumpBy", () => new KKJumpBy(Seconds, new(1.2f, 0, 0), 0.6f, 3)),
        ("VaxoBezierBy", () => new VaxoBezierBy(Seconds, new(new(0, 1.2f, 0), new(1.2f, 1.2f, 0), new(1.2f, 0, 0)))),
        ("KKRotateBy", () => new KKRotateBy(Seconds, 0, 0, 270)),
        ("KKRotateTo", () => new KKRotateTo(Seconds, 0, 0, 90)),
        ("KKRotateRoundTo", () => new KKRotateRoundTo(Seconds, 0.6f, new(0.6f, 0, 0), 180, -360)),
        ("KKRotateMoveRoundTo", () => new KKRotateMoveRoundTo(Seconds, 0.1f, 0.6f, new(0.6f, 0, 0), 180, -500)),
        ("KKScaleTo", () => new KKEaseBackOut(new KKScaleTo(Seconds, 0.55f))),
        ("KKScaleBy", () => new KKScaleBy(Seconds, 1.6f, 0.6f, 1)),
        ("KKFadeOut", () => new KKFadeOut(Seconds)),
        ("KKFadeTo", () => new KKFadeTo(Seconds, 0.3f)),
        ("KKTintTo", () => new KKTintTo(Seconds, 0.4f, 0.5f, 1)),
        ("CCBlink", () => new CCBlink(Seconds, 4)),
        ("KKSpawn", () => new KKSpawn(new KKJumpBy(Seconds, new(1.2f, 0, 0), 0.8f, 1), new KKRotateBy(Seconds, 0, 0, -360))),
    ];

    public override float ViewSize => 3.4f;

    public override void Build()
    {
        for (var i = 0; i < Actions.Length; i++)
        {
            var (name, make) = Actions[i];
            // Fills rows of seven from the left, then goes down. Number 8 stands in column 1 of
            // row 1: x = -5.75 + 1.7 = -4.05 and y = 1.4 - 2.6 = -1.2.
            var place = Place(name, -5.75f + (i % Columns * 1.7f), 1.4f - (i / Columns * 2.6f));
            var caption = new SceneObject("caption", place) { LocalPosition = new(0.5f, -0.65f, 0), LocalScale = new(0.007f, 0.007f, 1) };
            caption.AddComponent(new Label { Text = name, Size = 17, Color = Color.White, Wraps = false });
            var sweet = FlightMarks.Sweet(place, "pieces/" + (i % 2 == 0 ? "red" : "green"));
            sweet.AddComponent<Restarter>().Make = make;
        }
    }

    /// <summary>Runs the action on a fresh copy each time, so that every round begins alike.</summary>
    private sealed class Restarter : Component
    {
        public Func<KKFiniteTimeAction>? Make { get; set; }

        protected override void OnFirstFrame()
        {
            if (Make is { } make) StartRoutine(Run(make));
        }

        private IEnumerator<Wait?> Run(Func<KKFiniteTimeAction> make)
        {
            GetComponent<SpriteRenderer>()!.Enabled = false;
            // Must come before the first copy. A copy brings its own Restarter along, and with
            // Make empty that one starts nothing in OnFirstFrame; otherwise copies would go on
            // making copies.
            Make = null;
            while (true)
            {
                var runner = Object.Copy(Object.Parent);
                runner.GetComponent<SpriteRenderer>()!.Enabled = true;
                runner.RunActions(new KDelayTime(0.2f), make(), new KDelayTime(0.4f), new KKRemoveSelf());
                // A round takes 0.2 + 1.2 + 0.4 = 1.8 seconds and the wait is 1.9, so the old copy
                // is gone shortly before the next appears. A change to the delays above has to
                // keep the wait the longer one.
                yield return Wait.Seconds(Seconds + 0.7);
            }
        }
    }
}
