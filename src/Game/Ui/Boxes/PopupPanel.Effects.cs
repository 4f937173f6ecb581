/*
 * Plays how a box comes and goes. PlayShowEffect and PlayHideEffect pick a fade, a jelly curve or
 * a slide, and each of these ends in OnShowEffectDone or OnHideEffectDone, at once if there is
 * nothing to play. For DIY nothing is called here, and the box has to report its end itself.
 * Slides start from, or return to, the resting place in _originalPos. StopAnim cuts a running
 * effect short and still makes the call that belongs to its end.
 */
namespace orvel.game;

/// <content>How a box comes and goes.</content>
public abstract partial class PopupPanel
{
    /// <summary>The tag of a slide among the actions of the box.</summary>
    public const int animActionTag = 2000001;

    private const float JellyInTime = 0.85f;
    private const float JellyOutTime = 0.45f;
    private const float SlideInTime = 0.65f;
    private const float SlideOutTime = 0.3f;

    // A slide goes on a little past the place of rest, back a little past it, and settles.
    private const float Overshoot = 100;
    private const float Rebound = 80;

    private CanvasGroupFade? _canvasGroupFade;
    private CurveTemplate? _popupJellyCurve;

    /// <summary>Ends what moves at once, with the calls that belong to its end.</summary>
    public void StopAnim()
    {
        // The field is emptied first, so that calls made while stopping find no running curve. The
        // curve is stopped only if it still moves the content of this box.
        var curve = _popupJellyCurve;
        _popupJellyCurve = null;
        if (curve.Exists() && curve.target == mainContent) curve.isExecute = false;

        _canvasGroupFade.OrNull()?.StopActionAnim();
        _canvasGroupFade.OrNull()?.ResetAlpha();
        if (_canvasGroupFade != null && mainContent.Exists())
        {
            // Stopping the slide by its tag also drops the call at the end of its sequence. The
            // box is put back to its resting place here, and the missing call is made up for
            // below.
            mainContent.StopAction(animActionTag);
            mainContent.LocalPosition = _originalPos;
            mainContent.LocalScale = _originalScale;
        }

        // Goes through a copy, so that an effect may take itself off the list while it is being
        // stopped.
        foreach (var effect in _uiEffects.ToArray()) effect.StopEffect();
        _uiEffects.Clear();
        // The flags decide, not the kind of effect, so DIY boxes are finished too. Showing comes
        // first: if its end makes the box hide, the next line ends that as well.
        if (_showing) OnShowEffectDone();
        if (_hiding) OnHideEffectDone();
    }

    /// <summary>How much further up a box begins that slides down.</summary>
    protected virtual int GetExtraYoffset() => 0;

    private void PlayShowEffect(PopupEffectType type)
    {
        switch (type)
        {
            case PopupEffectType.DIY:
                break;
            case PopupEffectType.FADE:
                _canvasGroupFade!.FadeInAnim(OnShowEffectDone);
                break;
            case PopupEffectType.JELLY:
                PlayJelly("popupJellyCurve_in", JellyInTime, OnShowEffectDone);
                break;
            // Relies on the order of the enum: the four slides must stay next to each other, with
            // SLIDE_UP first and SLIDE_RIGHT last. A value put between them would be played as a
            // slide.
            case >= PopupEffectType.SLIDE_UP and <= PopupEffectType.SLIDE_RIGHT:
                SlideIn(DirectionOf(type));
                break;
            default:
                OnShowEffectDone();
                break;
        }
    }

    private void PlayHideEffect(PopupEffectType type)
    {
        switch (type)
        {
            case PopupEffectType.DIY:
                break;
            case PopupEffectType.FADE:
                _canvasGroupFade!.FadeOutAnim(OnHideEffectDone);
                break;
            case PopupEffectType.JELLY:
                PlayJelly("popupJellyCurve_out", JellyOutTime, OnHideEffectDone);
                break;
            case >= PopupEffectType.SLIDE_UP and <= PopupEffectType.SLIDE_RIGHT:
                SlideOut(DirectionOf(type));
                break;
            default:
                OnHideEffectDone();
                break;
        }
    }

    /// <summary>
    /// Only slides get here, so what remains for the last case is SLIDE_RIGHT.
    /// </summary>
    private static Vector2 DirectionOf(PopupEffectType type) => type switch
    {
        PopupEffectType.SLIDE_UP => new(0, 1),
        PopupEffectType.SLIDE_DOWN => new(0, -1),
        PopupEffectType.SLIDE_LEFT => new(-1, 0),
        _ => new(1, 0),
    };

    private void PlayJelly(string curve, float seconds, Action done)
    {
        _popupJellyCurve = AssetUtility.CreateCurveTemplate(curve);
        if (_popupJellyCurve == null)
        {
            // Without a curve the effect counts as done at once, or the box would stay halfway
            // between shown and hidden.
            done();
            return;
        }

        _popupJellyCurve.info.duration = seconds;
        _popupJellyCurve.target = mainContent;
        _popupJellyCurve.endCallBack = () =>
        {
            // Cleared before the call, because that may start the next effect, whose curve must
            // not be lost.
            _popupJellyCurve = null;
            done();
        };
        _popupJellyCurve.isExecute = true;
    }

    private void SlideIn(Vector2 direction)
    {
        var screen = ScreenSize();
        // Begins a whole screen away, on the side opposite to the movement. With a height of 2000
        // and an extra offset of 100, SLIDE_DOWN begins 2100 above the resting place.
        mainContent.LocalPosition = Beside(-direction * (screen + Extra(direction)));
        var bounce = direction * screen / new Vector2(Screen.Design.Y, Screen.Design.X);
        // The three moves take 0.5, 0.1 and 0.08 units, together 0.68. Dividing by that makes them
        // last SlideInTime in all: about 0.48, 0.10 and 0.08 of the 0.65 seconds. Whoever changes
        // one share must change the divisor, too.
        const float Unit = SlideInTime / 0.68f;
        Slide(
            new KKEaseIn(new KKMoveTo(Unit * 0.5f, Beside(bounce * Overshoot)), 2),
            new KKMoveTo(Unit * 0.1f, Beside(-bounce * Rebound)),
            new KKMoveTo(Unit * 0.08f, _originalPos),
            new VaxoCallFunc(OnShowEffectDone));
    }

    /// <summary>Up and down it goes on as it came; to the sides it goes back.</summary>
    private void SlideOut(Vector2 direction)
    {
        // SLIDE_UP comes from below and leaves at the top, whereas SLIDE_LEFT comes from the right
        // and leaves to the right again.
        var way = direction.X != 0 ? -direction : direction;
        Slide(
            new KKEaseIn(new KKMoveTo(SlideOutTime, Beside(way * (ScreenSize() + Extra(direction)))), 2),
            new VaxoCallFunc(OnHideEffectDone));
    }

    private void Slide(params KKFiniteTimeAction[] steps) => mainContent.RunAction(new KKSequence(steps) { Tag = animActionTag });

    /// <summary>
    /// Counts only for SLIDE_DOWN, on the way in and on the way out.
    /// </summary>
    private Vector2 Extra(Vector2 direction) => new(0, direction.Y < 0 ? GetExtraYoffset() : 0);

    private Vector3 Beside(Vector2 offset) => _originalPos + new Vector3(offset, 0);

    /// <summary>
    /// Measures the parent, since that is the area to be left; without a parent or its rectangle
    /// the design size has to do.
    /// </summary>
    private Vector2 ScreenSize() => Object.Parent?.UiRect?.Size ?? Screen.Design;
}
