namespace orvel.game;

/// <summary>A nozzle on the rim of the board. It faces the cell that it blows at.</summary>
public sealed class OutBubbleNozzle : ItemView
{
    private const float Breath = 0.1f, BlowTime = 0.3f;

    public OutBubbleNozzleModel? nozzle => model as OutBubbleNozzleModel;

    public override void UpdateHolder(Grid grid) => MoveTo(grid, GridHolderType.OutElements);

    public override void UpdateView() => Object.LocalAngle = DirectionUtil.v2ToDir(nozzle!.direction) switch
    {
        Direction.Down => 180,
        Direction.Left => 90,
        Direction.Right => 270,
        _ => 0,
    };

    /// <summary>A bubble grows out of it over the next cell.</summary>
    public void ShowPopAnim()
    {
        ShowAnim("launch");
        if (AssetUtility.CreateBubble() is not { } bubble) return;
        bubble.SetParent(Object, false);
        bubble.LocalScale *= 0.1f;
        bubble.LocalPosition = new(0, 0, -0.01f);
        bubble.RunActions(
            new KDelayTime(Breath),
            new KKSpawn(new KKMoveBy(BlowTime, Vector3.UnitY), new KKScaleBy(BlowTime, 10)),
            new KDestroy());
        grid?.scene?.effects.ShowEffectAndDestroy("Effects/Particle/Bubble/bubble_flying", Vector3.Zero, parent: Object)
            ?.RunActions(new KDelayTime(Breath), new KKMoveBy(BlowTime, Vector3.UnitY), new KDelayTime(Breath), new KDestroy());
    }
}
