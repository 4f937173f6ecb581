namespace orvel.game;

/// <summary>
/// Tells the mother duck who comes near. It goes about with her, while she herself is a part of the event's map object.
/// </summary>
public sealed class DuckMomCollider : Component
{
    public DuckMomAnimal? duckMomAnim { get; set; }

    protected override void OnCreated() => GetComponent<FloorTrigger>()!.Entered += body => duckMomAnim?.OnTriggerEnter(body);
}
