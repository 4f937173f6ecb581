namespace orvel.game;

/// <summary>Keeps its object's place in the drawing order up to date, wherever others put it.</summary>
public sealed class SetSortingOrder : MapSortingOrderItem
{
    protected override void OnLateUpdate(float delta) => UpdateOrder();
}
