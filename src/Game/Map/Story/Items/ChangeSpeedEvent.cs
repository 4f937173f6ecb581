namespace orvel.game;

/// <summary>Sets how fast somebody walks.</summary>
public sealed class ChangeSpeedEvent : PersonItem
{
    public float speed { get; set; }

    protected override void Trigger(MapCharactorObject person) => person.SetSpeed(speed);
}
