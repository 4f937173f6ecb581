/*
 * Plays short movements on a scene object, either as timed steps of offset and scale or as an
 * animation of the skeletons below it. The rest position and scale are taken on creation, and each
 * step is worked out from them, not from where the last step ended. PlayAnim, GoAway and Land
 * first go through Recover, so a movement that is cut short leaves no offset behind.
 */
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

    /// <summary>It comes loose, and is lifted off.</summary>
    private static readonly (float Seconds, Vector2 Offset, Vector2 Scale)[] GoingAway =
    [
        (0.06f, new(-0.05f, 0), new(1.02f, 0.97f)), (0.06f, new(0.06f, 0.02f), Vector2.One),
        (0.06f, new(-0.07f, 0), new(1.03f, 0.95f)), (0.06f, new(0.07f, 0.04f), Vector2.One),
        (0.08f, default, new(1.08f, 0.86f)), (0.28f, new(0, 0.7f), new(0.94f, 1.08f)),
    ];

    /// <summary>It falls into place, and bounces.</summary>
    private static readonly (float Seconds, Vector2 Offset, Vector2 Scale)[] Landing =
    [
        (0, new(0, 1.1f), new(0.95f, 1.07f)), (0.16f, default, new(0.97f, 1.05f)), (0.07f, default, new(1.1f, 0.84f)),
        (0.11f, new(0, 0.16f), new(0.97f, 1.05f)), (0.1f, default, Vector2.One), (0.06f, default, new(1.04f, 0.94f)),
        (0.1f, default, Vector2.One),
    ];

    private Vector3 _pos;
    private Vector3 _scale;

    public string CurrAnimName { get; private set; } = "";

    public void PlayAnim(string animName, bool loop, float startTime)
    {
        Recover();
        // Set after Recover, which empties it. The name stays when the movement has run out, until
        // the next Recover.
        CurrAnimName = animName;
        if (animName is "shake" or "change")
        {
            Run(animName == "shake" ? Shake : Change);
        }
        else if (animName.Length > 0)
        {
            foreach (var skeleton in Object.GetComponentsInChildren<SkeletonRenderer>())
            {
                skeleton.Play(animName, loop);
                // Only skeletons heed the start time; shake and change run from their first step.
                skeleton.Advance(startTime);
            }
        }
    }

    /// <summary>Takes the old look away before the eyes of the player.</summary>
    public void GoAway()
    {
        Recover();
        // The last step leaves the object 0.7 above its rest, where it stays until Recover or
        // another movement.
        Run(GoingAway);
    }

    public void Land()
    {
        Recover();
        // The first step takes 0 seconds, so the object stands 1.1 above its rest before the fall
        // begins.
        Run(Landing);
    }

    /// <summary>Back to rest.</summary>
    public void Recover()
    {
        // Stopped before the pose is written, or a running step would carry the object off again.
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

    /// <summary>
    /// Move and scale of one step run side by side. With a rest scale of 2 by 2, the first shake
    /// step leads to 2.082 by 1.87; depth keeps its rest value.
    /// </summary>
    private void Run((float Seconds, Vector2 Offset, Vector2 Scale)[] steps) =>
        Object.RunActions([.. steps.Select(step => new KKSpawn(
            new KKMoveTo(step.Seconds, _pos + new Vector3(step.Offset, 0)),
            new KKScaleTo(step.Seconds, _scale.X * step.Scale.X, _scale.Y * step.Scale.Y, _scale.Z)))]);
}
