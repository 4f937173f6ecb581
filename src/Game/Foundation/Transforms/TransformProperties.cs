namespace orvel.game;

/// <summary>
/// How an object is laid out. It never changes: copy it with <c>with</c>, and switch two by assigning them crosswise.
/// </summary>
public sealed record TransformProperties
{
    public Vector2 pivot { get; init; } = new(0.5f);

    public Vector2 anchorMin { get; init; } = new(0.5f);

    public Vector2 anchorMax { get; init; } = new(0.5f);

    public Vector2 sizeDelta { get; init; }

    public Vector3 anchoredPosition3D { get; init; }

    /// <summary>For objects outside the interface.</summary>
    public Vector3 localPosition { get; init; }

    public Vector3 localScale { get; init; } = Vector3.One;

    public Quaternion localRotation { get; init; } = Quaternion.Identity;

    /// <summary>The layout that an object has now.</summary>
    public static TransformProperties Of(SceneObject thing)
    {
        var pose = new TransformProperties { localScale = thing.LocalScale, localRotation = thing.LocalRotation };
        return thing.UiRect is not { } rect ? pose with { localPosition = thing.LocalPosition } : pose with
        {
            pivot = rect.Pivot,
            anchorMin = rect.AnchorMin,
            anchorMax = rect.AnchorMax,
            sizeDelta = rect.SizeDelta,
            anchoredPosition3D = rect.AnchoredPosition3D,
        };
    }

    /// <summary>Lays an object out this way.</summary>
    public void SetTransformBaseProperties(SceneObject thing)
    {
        thing.LocalScale = localScale;
        thing.LocalRotation = localRotation;
        if (thing.UiRect is not { } rect)
        {
            thing.LocalPosition = localPosition;
            return;
        }

        rect.Pivot = pivot;
        rect.AnchorMin = anchorMin;
        rect.AnchorMax = anchorMax;
        rect.SizeDelta = sizeDelta;
        rect.AnchoredPosition3D = anchoredPosition3D;
    }
}
