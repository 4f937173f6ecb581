namespace orvel.game;

/// <summary>
/// Moves whatever look a thing wears: "shake" for a click, "change" for a new style, or an animation of its skeleton.
/// </summary>
public sealed class MapSkinAnim : Component
{
    private static readonly (float Seconds, Vector2 Offset, Vector2 Scale)[] Shake =
        [(8 / 60f, default, new(1.041f, 0.935f)), (11 / 60f, default, Vector2.One)];

    private static readonly (float Seconds, Vector2 Offset, Vector2 Scale)[] Change =
    [
        (8 / 60f, new(0.021f, 0.219f), new(0.983f, 0.972f)), (0.05f, new(0.0065f, 0.219f), new(0.995f, 0.955f)),
        (2 / 60f, new(0.005f, 0.0365f), new(0.996f, 0.929f)), (0.05f, default, Vector2.One),
        (0.1f, new(-0.0045f, -0.158f), new(1.037f, 0.923f)), (0.1f, default, Vector2.One),
    ];

    private Vector3 _pos;
    private Vector3 _scale;

    public string CurrAnimName { get; private set; } = "";

    public void PlayAnim(string animName, bool loop, float startTime)
    {
        Recover();
        CurrAnimName = animName;
        if (animName is "shake" or "change")
        {
            Object.RunActions([.. (animName == "shake" ? Shake : Change).Select(step => new KKSpawn(
                new KKMoveTo(step.Seconds, _pos + new Vector3(step.Offset, 0)),
                new KKScaleTo(step.Seconds, _scale.X * step.Scale.X, _scale.Y * step.Scale.Y, _scale.Z)))]);
        }
        else if (animName.Length > 0)
        {
            foreach (var skeleton in Object.GetComponentsInChildren<SkeletonRenderer>())
            {
                skeleton.Play(animName, loop);
                skeleton.Advance(startTime);
            }
        }
    }

    /// <summary>Back to rest.</summary>
    public void Recover()
    {
        Object.StopAllActions();
        CurrAnimName = "";
        Object.LocalPosition = _pos;
        Object.LocalScale = _scale;
    }

    protected override void OnCreated()
    {
        _pos = Object.LocalPosition;
        _scale = Object.LocalScale;
    }
}
