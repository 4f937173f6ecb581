/*
 * Moves the things in one list, each by its own time count, so that those which set off at
 * different moments can share the same curves. AddInfo puts a thing on the list, OnUpdate advances
 * it and either poses it or takes it off, and Pose turns its progress into turn, place, size and
 * alpha.
 */
namespace orvel.game;

/// <summary>A flight that any number of things take at the same time. Its curves run from 0 to 1.</summary>
[RunsIn(UpdatePhase.Curves)]
public sealed class AnimCurveTemplate : Component
{
    private readonly List<AnimCurveInfo> _curveInfos = [];

    public Curve animX { get; set; } = Curve.None;

    public Curve animY { get; set; } = Curve.None;

    public Curve animScaleX { get; set; } = Curve.None;

    public Curve animScaleY { get; set; } = Curve.None;

    public Curve animRotationZ { get; set; } = Curve.None;

    /// <summary>Added to everybody's way.</summary>
    public Vector2 targetOffset { get; set; }

    public void AddInfo(AnimCurveInfo info) => _curveInfos.Add(info);

    protected override void OnUpdate(float delta)
    {
        // Goes backwards so that RemoveAt skips nobody, and an info added by an end call lands
        // behind i and waits for the next update.
        for (var i = _curveInfos.Count - 1; i >= 0; i--)
        {
            var info = _curveInfos[i];
            info.timeCount += delta;
            var at = info.timeCount / info.duration;
            if (at < 1 && info.curveObj.Exists())
            {
                Pose(info, at);
                continue;
            }

            _curveInfos.RemoveAt(i);
            // The end call comes even if the thing vanished in the meantime; one lost before its
            // time is up gets none.
            if (at >= 1) info.endCallBack?.Invoke();
            else if (GameManager.IsInstantiated && GameManager.Instance.IsCheat())
                GameDebug.LogError($"{info.name} was lost on its flight.");
        }
    }

    protected override void OnCopied() => _curveInfos.Clear();

    private void Pose(AnimCurveInfo info, float at)
    {
        var thing = info.curveObj;
        if (animRotationZ.HasKeys) CurveTemplate.Turn(thing, animRotationZ.At(at) * info.rotationZ);
        var position = thing.LocalPosition;
        if (animX.HasKeys) position.X = info.startPos.X + (animX.At(at) * (info.distanceX + targetOffset.X));
        if (animY.HasKeys) position.Y = info.startPos.Y + (animY.At(at) * (info.distanceY + targetOffset.Y));
        var size = thing.LocalScale;
        if (animScaleX.HasKeys) size.X = info.startScale.X + (animScaleX.At(at) * info.scaleX);
        if (animScaleY.HasKeys) size.Y = info.startScale.Y + (animScaleY.At(at) * info.scaleY);
        thing.LocalPosition = position;
        thing.LocalScale = size;

        var left = 1 - at;
        // With a share of 0.25, progress 0.9 leaves 0.1 and gives alpha 0.4; a share of 0 never
        // gets here, as left stays above 0.
        if (left < info.fadeOutTimePercentage) thing.SetAlpha(left / info.fadeOutTimePercentage);
    }
}
