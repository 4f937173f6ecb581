namespace orvel.game;

/// <summary>
/// A loose part of somebody, such as a thing he has put down. It is as much to be seen as he is, but has its own place in the
/// order.
/// </summary>
public sealed class CharactorComponent : MapSortingOrderItem
{
    private Renderer _renderer = null!;

    /// <summary>Without one it is not seen.</summary>
    public Renderer? target { get; set; }

    public override void SetOrder(int order) => _renderer.Order = order;

    protected override void OnCreated() =>
        _renderer = GetComponent<Renderer>() ?? throw new InvalidOperationException($"{Object.Path} needs its renderer first.");

    protected override void OnLateUpdate(float delta)
    {
        _renderer.Tint = _renderer.Tint.WithAlpha(target.Exists() && target.Object.IsActive ? target.Tint.A : 0);
        UpdateOrder();
    }
}
