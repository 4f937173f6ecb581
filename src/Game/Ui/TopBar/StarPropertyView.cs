/*
 * Counts the stars, and shows the number just spent beside them for two seconds. Decrease sets the
 * text and restarts the clock; OnUpdate then drives the fade along dereaseAlphaCurve and hides the
 * label at the end. Counting and arrivals come from IconPropertyView.
 */
namespace orvel.game;

/// <summary>The stars. What is spent falls off beside them.</summary>
public sealed class StarPropertyView : IconPropertyView
{
    private const float DecreaseSeconds = 2;

    private float _dereaseTime;

    /// <summary>The number that was spent.</summary>
    public Label decreaseNumEff { get; set; } = null!;

    /// <summary>Quickly there, long to be read, gently gone.</summary>
    public Curve dereaseAlphaCurve { get; set; } = new(
        new CurveKey(0, 0), new CurveKey(0.1f, 1), new CurveKey(0.6f, 1), new CurveKey(1, 0));

    protected override ModelPropKey Key => ModelPropKey.UserStar;

    protected override int Owned => User!.StarInfo.Base;

    protected override int Digits => 2;

    protected override string Arrival => "star_arrived";

    protected override float BurstSeconds => 1.5f;

    /// <summary>Shows that so many stars were spent.</summary>
    public void Decrease(int n)
    {
        if (n < 1) return;
        // A second call during the fade starts it over with the new number; the amounts don't add
        // up.
        _dereaseTime = 0;
        decreaseNumEff.Text = $"-{n}";
        decreaseNumEff.Tint = decreaseNumEff.Tint.WithAlpha(0);
        decreaseNumEff.Object.SetActive(true);
    }

    protected override void PlaySound() => SoundManager.Instance?.GainStar();

    protected override void OnCreated()
    {
        base.OnCreated();
        decreaseNumEff.Object.SetActive(false);
    }

    protected override void OnUpdate(float delta)
    {
        // The base lands the gains whose time is up, so it has to run before the early return
        // below.
        base.OnUpdate(delta);
        if (!decreaseNumEff.Object.IsActive) return;
        _dereaseTime += delta;
        // After 1.2 seconds the curve is read at 0.6, where the label begins to fade out; after 2
        // seconds it is down to 0.
        decreaseNumEff.Tint = decreaseNumEff.Tint.WithAlpha(dereaseAlphaCurve.At(_dereaseTime / DecreaseSeconds));
        if (_dereaseTime >= DecreaseSeconds) decreaseNumEff.Object.SetActive(false);
    }
}
