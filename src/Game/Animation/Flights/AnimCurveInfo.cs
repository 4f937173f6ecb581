namespace orvel.game;

/// <summary>One thing flying along a shared flight.</summary>
/// <param name="obj">What flies.</param>
/// <param name="dX">How far it goes where the curve of x is 1.</param>
/// <param name="dY">The same for y.</param>
/// <param name="sX">How much its width changes where the curve of the width is 1.</param>
/// <param name="sY">The same for its height.</param>
/// <param name="durationTime">Seconds.</param>
public sealed class AnimCurveInfo(SceneObject obj, float dX, float dY, float sX, float sY, float durationTime)
{
    public float timeCount { get; internal set; }

    public float duration { get; } = durationTime;

    public Action? endCallBack { get; set; }

    public SceneObject curveObj { get; } = obj;

    public Vector2 startPos { get; } = new(obj.LocalPosition.X, obj.LocalPosition.Y);

    public float distanceX { get; } = dX;

    public float distanceY { get; } = dY;

    /// <summary>What the curves of the size add to. While it is 0 the size is curve times <see cref="scaleX"/>.</summary>
    public Vector2 startScale { get; set; }

    public float scaleX { get; } = sX;

    public float scaleY { get; } = sY;

    /// <summary>Degrees where the curve of the turn is 1.</summary>
    public int rotationZ { get; set; }

    public string name { get; } = obj.Name;

    /// <summary>Over which last share of the flight it fades out; 0 for not at all.</summary>
    public float fadeOutTimePercentage { get; set; }
}
