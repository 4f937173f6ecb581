namespace orvel.game;

/// <summary>
/// Two line pieces, or a line and an area piece, swapped together clear a row and a column once they have merged.
/// </summary>
public sealed class ElimStripedStripedCmd : ElimStripedCmd
{
    private const float SizeWithArea = 1.6f;

    private readonly IElementView? _view2;
    private readonly bool _hasArea;
    private float _mergeTime = GameConfig.COMPLEX_COMBIN_TIME;

    public ElimStripedStripedCmd(ElementModel element1, ElementModel element2)
        : base(element1, BombType.Cross)
    {
        _view2 = engine.currGridView.GetElement(element2);
        hColor = (element2.isHorizontalBomb ? element2 : element1).color;
        vColor = (element1.isVerticalBomb ? element1 : element2).color;
        _hasArea = element1.isSquareBomb || element2.isSquareBomb;
        if (_hasArea) Size = SizeWithArea;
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
        if (_mergeTime > 0) return;
        base.Start();

        // The area piece gives the two lines its force, and bursts where they cross.
        if (_hasArea) engine.effects.ShowSBombEffect(ElementColor.None, origin.row, origin.col);
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode++;
        engine.currGridView.DestroyItem(_view2);
        base.Done();
    }
}
