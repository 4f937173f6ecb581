namespace orvel.game;

/// <summary>
/// Shows everything on the board that lasts only a moment. Effects are templates, taken by path and given back as they were.
/// This part shows and removes them; others hold the catalogue of the board's effects and the flights to the counters.
/// </summary>
public sealed partial class EffectController : Component, IBoardEffects
{
    private const float HolderDepth = -15;

    /// <summary>The effects of the scene that is open.</summary>
    public static EffectController? Current =>
        World.CurrentOrNull is { } world && world.TryGetSingle<EffectController>(out var effects) ? effects : null;

    /// <summary>Lies over the level's interface.</summary>
    public required SceneObject uiEffectsHolder { get; set; }

    /// <summary>Lies over the board, in its cells.</summary>
    public required SceneObject gridEffectsHolder { get; set; }

    /// <summary>Lets explosions be felt.</summary>
    public CameraShake? cameraShake { get; set; }

    /// <summary>Something is shown or flies.</summary>
    public bool isRunning => uiEffectsHolder.Children.Count > 0 || gridEffectsHolder.Children.Count > 0;

    /// <summary>
    /// Shows the effect of a template at a place in cells, after a delay, and removes it after its duration. Without a duration
    /// the caller gives it back with <see cref="DestroyEffect"/>. With a delay there is nothing to return yet.
    /// </summary>
    public SceneObject? ShowEffectAndDestroy(
        string path, Vector3 position, float delay = 0, float duration = 0, float scale = 1,
        SceneObject? parent = null, string? sortingLayer = null, float? rotation = null)
    {
        if (delay <= 0) return DoShowEffectAndDestroy(path, position, duration, scale, parent, sortingLayer, rotation);
        StartRoutine(DelayShowEffectAndDestroy(path, position, delay, duration, scale, parent, sortingLayer, rotation));
        return null;
    }

    /// <summary>Gives an effect back, at the size that it had before it was shown.</summary>
    public void DestroyEffect(SceneObject? effect, float scale = 1)
    {
        if (!effect.Exists()) return;
        effect.LocalScale /= scale;
        AssetUtility.PoolDestroy(effect);
    }

    protected override void OnCreated()
    {
        World.SetSingle(this);
        gridEffectsHolder.LocalPosition = new(0, 0, HolderDepth);
    }

    protected override void OnDestroyed()
    {
        if (Current == this) World.RemoveSingle<EffectController>();
    }

    private IEnumerator<Wait?> DelayShowEffectAndDestroy(
        string path, Vector3 position, float delay, float duration, float scale, SceneObject? parent, string? sortingLayer,
        float? rotation)
    {
        yield return Wait.Seconds(delay);
        DoShowEffectAndDestroy(path, position, duration, scale, parent, sortingLayer, rotation);
    }

    private SceneObject? DoShowEffectAndDestroy(
        string path, Vector3 position, float duration, float scale, SceneObject? parent, string? sortingLayer, float? rotation)
    {
        if (!gridEffectsHolder.Exists() || AssetUtility.InstantiatePrefab(path) is not { } effect) return null;
        effect.SetParent(parent.Exists() ? parent : gridEffectsHolder, false);
        effect.LocalPosition = position;
        if (rotation is { } angle) effect.LocalAngle = angle;
        if (sortingLayer != null) effect.SetSortingLayer(sortingLayer);

        // Particles grow with their object, and a pool hands every copy out at the size of its template.
        effect.LocalScale *= scale;
        if (duration > 0) effect.RunActions(new KDelayTime(duration), new KDestroy());
        return effect;
    }
}
