/*
 * Swaps a person's walking speed for the configured one and keeps the speed found at that moment,
 * so that Reverse can restore it.
 */
namespace orvel.game;

/// <summary>Sets how fast somebody walks.</summary>
public sealed class ChangeSpeedEvent : PersonItem
{
    private float _recoverSpeed;

    public float speed { get; set; }

    public override void Reverse() => Actor.OrNull()?.GetComponent<MapCharactorObject>()?.SetSpeed(_recoverSpeed);

    protected override void Trigger(MapCharactorObject person)
    {
        _recoverSpeed = person.walker.Speed;
        person.SetSpeed(speed);
    }
}
