/*
 * Reuses the run of KKScaleTo with EndScale read as a factor per axis, applied to the size the
 * object has at the start.
 */
namespace Velkit.Actions;

/// <summary>Scales an object by a factor.</summary>
public sealed class KKScaleBy(float duration, Vector3 scale) : KKScaleTo(duration, scale)
{
    public KKScaleBy(float duration, float scale)
        : this(duration, new Vector3(scale))
    {
    }

    public KKScaleBy(float duration, float scaleX, float scaleY, float scaleZ)
        : this(duration, new Vector3(scaleX, scaleY, scaleZ))
    {
    }

    /// <summary>
    /// The reciprocal undoes the factor: 2 becomes 0.5.
    /// </summary>
    public override KKFiniteTimeAction Reverse() => new KKScaleBy(Duration, Vector3.One / EndScale);

    protected override Vector3 EndFrom(Vector3 start) => start * EndScale;
}
