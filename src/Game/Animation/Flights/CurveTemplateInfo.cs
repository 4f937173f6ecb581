using System.Globalization;

namespace orvel.game;

/// <summary>How far, how large and how long one run of a flight goes along its curves.</summary>
[Copied]
public sealed class CurveTemplateInfo
{
    /// <summary>How fast its time runs.</summary>
    public float scale { get; set; } = 1;

    /// <summary>
    /// True follows the curves from the place at the start; false adds their changes to wherever the target is.
    /// </summary>
    public bool moveTo { get; set; } = true;

    /// <summary>-1 for the curves of the axes; else a way aside in the plane XY (0), XZ (1) or YZ (2).</summary>
    public int path { get; set; } = -1;

    /// <summary>How far it goes aside.</summary>
    public float pathRate { get; set; } = 1;

    /// <summary>Seconds before it begins.</summary>
    public float delay { get; set; }

    /// <summary>Seconds that the curves are stretched to; their own length unless above 0.</summary>
    public float duration { get; set; } = -1;

    public float distanceX { get; set; }

    public float distanceY { get; set; }

    public float distanceZ { get; set; }

    public float scaleX { get; set; } = 1;

    public float scaleY { get; set; } = 1;

    /// <summary>Degrees where the curve of the turn is 1.</summary>
    public int rotationZ { get; set; }

    /// <summary>True repeats it until it is stopped.</summary>
    public bool loop { get; set; }

    /// <summary>True gives the template back once it has stopped.</summary>
    public bool autoDestroy { get; set; } = true;

    public void Reset()
    {
        SetInfo(new());
        pathRate = 1;
    }

    /// <summary>Takes over everything but the path rate.</summary>
    public void SetInfo(CurveTemplateInfo other)
    {
        scale = other.scale;
        moveTo = other.moveTo;
        path = other.path;
        delay = other.delay;
        duration = other.duration;
        distanceX = other.distanceX;
        distanceY = other.distanceY;
        distanceZ = other.distanceZ;
        scaleX = other.scaleX;
        scaleY = other.scaleY;
        rotationZ = other.rotationZ;
        loop = other.loop;
        autoDestroy = other.autoDestroy;
    }

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"[CurveTemplateInfo] scale = {scale} moveTo = {moveTo} path = {path} delay = {delay} duration = {duration}" +
        $" distanceX = {distanceX} distanceY = {distanceY} distanceZ = {distanceZ} scaleX = {scaleX} scaleY = {scaleY}" +
        $" rotationZ = {rotationZ} loop = {loop} autoDestroy = {autoDestroy}");
}
