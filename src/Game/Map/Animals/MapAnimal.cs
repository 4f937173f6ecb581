namespace orvel.game;

/// <summary>
/// Base of the animals of an area: a skeleton that hears taps, and with a <see cref="FloorTrigger"/> also notices who comes near.
/// </summary>
public abstract class MapAnimal : MapSortingOrderItem
{
    /// <summary>A child. It looks left until it is mirrored.</summary>
    public required SkeletonRenderer skeleton { get; init; }

    protected Chance Chance => World.Chance;

    /// <summary>It was tapped.</summary>
    public abstract void OnPointerDown();

    /// <summary>Whether this body frightens it as a tap would.</summary>
    protected virtual bool Fears(FloorBody body) => body.Tag == MapCharactorObject.Tag;

    /// <summary>An animation has run once more.</summary>
    protected virtual void OnComplete(SkeletonPlay play)
    {
    }

    protected void PlayAnim(string name) => skeleton.Play(name, true);

    protected T OneOf<T>(IReadOnlyList<T> choices) => choices[Chance.Int(0, choices.Count)];

    protected void Mirror(bool looksRight, float size = 1) =>
        skeleton.Object.LocalScale = new(looksRight ? -size : size, size, size);

    protected override void OnCreated()
    {
        skeleton.Completed += OnComplete;
        EventTriggerListener.Get(Object).onDown += _ => OnPointerDown();
        GetComponent<FloorTrigger>()?.Entered += body =>
        {
            if (Fears(body)) OnPointerDown();
        };
    }

    protected override void OnDestroyed() => Object.StopAllActions();
}
