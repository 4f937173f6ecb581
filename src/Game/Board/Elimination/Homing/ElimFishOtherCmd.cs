namespace orvel.game;

/// <summary>A fish takes in its partner of a swap: two fish make five, and a line or area piece is carried along.</summary>
public sealed class ElimFishOtherCmd(ElementModel fish, ElementModel other)
    : ElimFishCmd(fish, other.isFish ? 5 : 2, other.isStripedBomb || other.isSquareBomb ? (BombType)other.subType : BombType.None)
{
    private float _mergeLeft = GameConfig.COMPLEX_COMBIN_TIME;

    public override void Start()
    {
        base.Start();
        engine.SetCellRecvDelayTime(other.range, _mergeLeft);
        engine.currGridView.GetElement(other)?.Object?.RunAction(new KKScaleTo(_mergeLeft, 0));
    }

    public override void Update(float deltaTime)
    {
        _mergeLeft -= deltaTime;
        if (_mergeLeft > 0) return;
        engine.currGridView.DestroyItem(engine.currGridView.GetElement(other));
        base.Update(deltaTime);
    }
}
