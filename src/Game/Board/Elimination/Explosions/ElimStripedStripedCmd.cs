namespace orvel.game;

/// <summary>
/// Two line pieces, or a line and an area piece, swapped together clear a row and a column once they have merged.
/// </summary>
public sealed class ElimStripedStripedCmd : ElimStripedCmd
{
    private readonly IElementView? _view2;
    private float _mergeTime = GameConfig.COMPLEX_COMBIN_TIME;

    public ElimStripedStripedCmd(ElementModel element1, ElementModel element2)
        : base(element1, BombType.Cross)
    {
        _view2 = engine.currGridView.GetElement(element2);
        hColor = (element2.isHorizontalBomb ? element2 : element1).color;
        vColor = (element1.isVerticalBomb ? element1 : element2).color;
    }

    public override string ToString() => "ElimStripedStripedCmd";

    public override void Start()
    {
        MergedPieces.Show(engine, _view2, origin);
        engine.sounds.LinePlusSmallCombo();
    }

    public override void Update(float deltaTime)
    {
        if (_mergeTime <= 0)
        {
            base.Update(deltaTime);
            return;
        }

        _mergeTime -= deltaTime;
        if (_mergeTime <= 0) base.Start();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode++;
        engine.currGridView.DestroyItem(_view2);
        base.Done();
    }
}
