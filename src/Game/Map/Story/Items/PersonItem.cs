namespace orvel.game;

/// <summary>An item that does something with a person at once. With any other actor it does nothing.</summary>
public abstract class PersonItem : TimelineItem
{
    public sealed override void Trigger()
    {
        if (Actor.OrNull()?.GetComponent<MapCharactorObject>() is { } person) Trigger(person);
    }

    protected abstract void Trigger(MapCharactorObject person);
}
