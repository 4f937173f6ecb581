/*
 * Builds the ready-made sequences in code. All lists them; a builder for each movement puts them
 * together from small step makers such as Fade, Scale, Move and Turn, with At for steps that run
 * beside others. GameActionManager registers the results by name and description, so both must be
 * unique. Movements that only react are made of relative steps that add up to zero, so the object
 * ends as it began; keep that sum when changing a number.
 */
namespace orvel.game;

/// <summary>
/// How windows and their parts come, go and react. Windows choose by the description. Distances are in canvas units.
/// Sequences that end a window remove it themselves: their names end in "and close".
/// </summary>
public static class GameActionLibrary
{
    /// <summary>
    /// How far from its resting place a slide starts or ends, sideways here and upright below; the
    /// moves are relative, so it counts from where the object stands.
    /// </summary>
    private const float Across = 2200;
    private const float Up = 1300;

    /// <summary>Shoots a little past its end and settles.</summary>
    private static readonly Curve Arrive =
        new(new CurveKey(0, 0, 0, 4.2f), new CurveKey(0.55f, 1.02f), new CurveKey(0.78f, 0.994f), new CurveKey(1, 1));

    /// <summary>Leans back before it goes.</summary>
    private static readonly Curve Leave = new(new CurveKey(0, 0), new CurveKey(0.28f, -0.02f), new CurveKey(1, 1, 3.6f));

    /// <summary>
    /// Steps are built anew on each call, while the two curves are shared. The order here is the
    /// order in which descriptions are listed.
    /// </summary>
    public static IEnumerable<GameAction> All() =>
    [
        new("Window_PopIn", "Pop in", PopIn(0)),
        new("Window_PopInLate", "Pop in, second", PopIn(0.08f)),
        new("Window_PopInLater", "Pop in, third", PopIn(0.16f)),
        new("Window_PopOut", "Pop out", PopOut()),
        new("Window_PopOutClose", "Pop out and close", Closing(PopOut())),
        new("Window_FadeIn", "Fade in", Sequence(Fade(0, 0.25f, from: true))),
        new("Window_FadeOut", "Fade out", Sequence(Fade(0, 0.2f))),
        new("Window_FadeOutClose", "Fade out and close", Closing(Sequence(Fade(0, 0.2f)))),
        .. Slides("left", new(-Across, 0, 0)),
        .. Slides("right", new(Across, 0, 0)),
        .. Slides("above", new(0, Up, 0)),
        .. Slides("below", new(0, -Up, 0)),
        new("Element_DropIn", "Drop in", DropIn()),
        new("Element_SwingIn", "Swing in", SwingIn()),
        new("Element_Breathe", "Breathe", Breathe()),
        new("Element_Nudge", "Nudge", Nudge()),
        new("Editor_Shake", "Shake", Shake()),
    ];

    /// <summary>
    /// Makes three actions for a side: "left" gives Window_SlideInLeft, Window_SlideOutLeft and
    /// Window_SlideOutCloseLeft. The side must not be empty, as its first letter is read.
    /// </summary>
    private static IEnumerable<GameAction> Slides(string side, Vector3 offset)
    {
        var sideName = char.ToUpperInvariant(side[0]) + side[1..];
        var leave = Sequence(Move(offset, 0.35f, Leave));
        yield return new("Window_SlideIn" + sideName, "Slide in from " + side, Sequence(Move(offset, 0.55f, Arrive, from: true)));
        yield return new("Window_SlideOut" + sideName, "Slide out to " + side, leave);
        yield return new("Window_SlideOutClose" + sideName, $"Slide out to {side} and close", Closing(leave));
    }

    /// <summary>Grows past its size, then sits down with a little squash.</summary>
    private static ActionSequence PopIn(float delay) => Sequence(
        Fade(0, 0.12f, from: true, delay: delay),
        At(0, Scale(new(0.45f, 0.45f, 1), 0.24f, Ease.OutBack, from: true, delay: delay)),
        ScaleBy(0.03f, -0.035f, 0.07f, Ease.OutSine),
        ScaleBy(-0.03f, 0.035f, 0.16f, Ease.OutBack));

    /// <summary>
    /// Shrinking runs from 0.08 to 0.24 s. The fade starts at 0.13 s and lasts 0.11 s, so both end
    /// together; change one time and the other has to follow.
    /// </summary>
    private static ActionSequence PopOut() => Sequence(
        ScaleBy(0.04f, 0.04f, 0.08f, Ease.OutSine),
        Scale(new(0.5f, 0.5f, 1), 0.16f, Ease.InBack),
        At(0.13f, Fade(0, 0.11f)));

    /// <summary>Falls from above, is squashed by the landing and springs back.</summary>
    private static ActionSequence DropIn() => Sequence(
        Fade(0, 0.1f, from: true),
        At(0, new Action_Transform_Move { position_ = new(0, 260, 0), duration_ = 0.28f, from_ = true, easeType_ = Ease.InQuad }),
        ScaleBy(0.1f, -0.14f, 0.06f, Ease.OutQuad),
        ScaleBy(-0.14f, 0.2f, 0.1f, Ease.InOutSine),
        ScaleBy(0.04f, -0.06f, 0.12f, Ease.InOutSine));

    /// <summary>
    /// Comes in from 22 degrees off to its own angle, then stands at -7, 4 and 0 degrees from it,
    /// because -7 + 11 - 4 = 0.
    /// </summary>
    private static ActionSequence SwingIn() => Sequence(
        Fade(0, 0.1f, from: true),
        At(0, Turn(22, 0.22f, Ease.InOutSine, from: true)),
        Turn(-7, 0.14f, Ease.OutSine),
        Turn(11, 0.22f, Ease.InOutSine),
        Turn(-4, 0.18f, Ease.InOutSine));

    private static ActionSequence Breathe()
    {
        // One step is enough, since every second round plays it backwards: 0.9 s to grow and 0.9 s
        // to shrink again.
        var breath = Sequence(ScaleBy(0.035f, 0.045f, 0.9f, Ease.InOutSine));
        // Makes it endless; TweenSequence.Insert throws for an endless action, so this can't be
        // nested in another sequence.
        breath.loopTime_ = -1;
        breath.loopType_ = LoopType.Yoyo;
        return breath;
    }

    /// <summary>Asks to be looked at.</summary>
    private static ActionSequence Nudge() => Sequence(
        ScaleBy(0.08f, -0.08f, 0.08f, Ease.OutSine),
        ScaleBy(-0.14f, 0.16f, 0.12f, Ease.InOutSine),
        ScaleBy(0.09f, -0.11f, 0.12f, Ease.InOutSine),
        ScaleBy(-0.03f, 0.03f, 0.14f, Ease.InOutSine));

    /// <summary>
    /// The relative moves put it at -14, 12, -10, 6, -2 and 0: ever smaller swings that end where
    /// they began, after 6 * 0.055 = 0.33 s.
    /// </summary>
    private static ActionSequence Shake() => Sequence(
        [.. new[] { -14, 26, -22, 16, -8, 2 }.Select(x =>
            new Action_Transform_Move { position_ = new(x, 0, 0), duration_ = 0.055f, easeType_ = Ease.InOutSine })]);

    private static ActionSequence Closing(ActionSequence leave)
    {
        // The remove step goes onto a clone because Slides also uses the same sequence without it.
        // It is added last, so that the window stays until the movement is over.
        var closing = (ActionSequence)leave.Clone();
        closing.tweenList_.Add(new Action_Common_RemoveWindow());
        return closing;
    }

    private static ActionSequence Sequence(params ActionBase[] steps) => new() { tweenList_ = [.. steps] };

    /// <summary>
    /// Changes the step it is given and returns that same object, so pass a newly made one. The
    /// time counts from the start of the sequence.
    /// </summary>
    private static ActionBase At(float time, ActionBase step)
    {
        step.isParallel_ = true;
        step.parallelTime_ = time;
        return step;
    }

    /// <summary>
    /// The opacity is absolute: with from set, Fade(0, ...) starts unseen and ends at the opacity
    /// the object has; without it, it ends unseen.
    /// </summary>
    private static Action_CanvasGroup_Fade Fade(float opacity, float seconds, bool from = false, float delay = 0) => new()
    {
        opacity_ = opacity, duration_ = seconds, relative_ = false, from_ = from, delayTime_ = delay, easeType_ = Ease.OutQuad,
    };

    private static ActionScale Scale(Vector3 size, float seconds, Ease ease, bool from = false, float delay = 0) =>
        new() { scale_ = size, duration_ = seconds, relative_ = false, from_ = from, delayTime_ = delay, easeType_ = ease };

    /// <summary>
    /// The numbers are changes to the present scale, which is why z is 0 here but 1 in the sizes
    /// given to Scale.
    /// </summary>
    private static ActionScale ScaleBy(float x, float y, float seconds, Ease ease) =>
        new() { scale_ = new(x, y, 0), duration_ = seconds, easeType_ = ease };

    /// <summary>
    /// Leaves relative_ at its default of true, so a slide in starts at the offset and ends where
    /// the object stands. The ease type is set along with the curve.
    /// </summary>
    private static Action_Transform_Move Move(Vector3 offset, float seconds, Curve curve, bool from = false) => new()
    {
        position_ = offset, duration_ = seconds, from_ = from,
        actionEaseType_ = ActionEaseType.eAnimationCurve, easeAnimationCurve_ = curve,
    };

    /// <summary>
    /// Always passes from_, because the rotate step has true as its default and would otherwise run
    /// towards the present angle.
    /// </summary>
    private static Action_Transform_Rotate Turn(float degrees, float seconds, Ease ease, bool from = false) =>
        new() { rotation_ = new(0, 0, degrees), duration_ = seconds, from_ = from, easeType_ = ease };
}
