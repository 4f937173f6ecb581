namespace Stage;

/// <content>What the interface keeps on objects, so that it need not search for it.</content>
public sealed partial class SceneObject
{
    /// <summary>Its rectangle, where it is part of an interface.</summary>
    public UiRect? UiRect { get; private set; }

    /// <summary>Its own canvas group, not a parent's.</summary>
    internal CanvasGroup? CanvasGroup { get; private set; }

    /// <summary>Its own mask, not a parent's.</summary>
    internal Mask? Mask { get; private set; }

    /// <summary>The rectangle of this object; it gets one if it had none.</summary>
    public UiRect GetUiRect() => UiRect ?? AddComponent<UiRect>();

    partial void PrepareFor(Component component)
    {
        if (component is UiRect && UiRect != null)
            throw new InvalidOperationException($"{Path} has its rectangle already. Read it with GetUiRect().");
        if (component is IUsesUiRect && UiRect == null) AddComponent<UiRect>();
    }

    partial void ComponentsChanged(Component component)
    {
        switch (component)
        {
            case UiRect rect:
                UiRect = rect.IsDestroyed ? null : rect;
                break;
            case CanvasGroup group:
                CanvasGroup = group.IsDestroyed ? null : group;
                break;
            case Mask mask:
                Mask = mask.IsDestroyed ? null : mask;
                break;
        }
    }

    partial void LocalPositionSet() => UiRect?.FollowObject();

    partial void ParentChanged(bool keptWorld)
    {
        if (UiRect is not { } rect) return;
        if (keptWorld) rect.FollowObject();
        rect.Refresh();
    }

    partial void ChildrenChanged() => UiRect?.ContentChanged();
}
