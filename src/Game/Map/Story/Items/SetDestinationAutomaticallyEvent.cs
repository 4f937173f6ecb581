namespace orvel.game;

/// <summary>
/// Lets somebody walk to a mark, and always holds the scene for it. He is put there only where the walk is not watched.
/// </summary>
public sealed class SetDestinationAutomaticallyEvent : PersonItem
{
    private MapCharactorObject? _walking;

    public Stance at { get; set; }

    public string moveAnim { get; set; } = "";

    public float moveSpeed { get; set; } = -1;

    public override void Skip()
    {
        if (_walking.OrNull() is not { } person) return;
        _walking = null;
        person.StopMoving();
        person.Stance = at;
    }

    public override void Stop() => Skip();

    protected override void Trigger(MapCharactorObject person)
    {
        if (Timeline.State != TimelineState.Playing)
        {
            person.Stance = at;
            return;
        }

        _walking = person;
        SetDestinationEvent.Walk(person, at, moveAnim, moveSpeed, () =>
        {
            _walking = null;
            Timeline.Resume();
        });
        Timeline.Pause();
    }
}
