/*
 * Holds back the base class's blast until _mergeTime has run out, while Start shows the two pieces
 * merging. The base then hits the cells and calls Done, which here also removes the second piece's
 * view.
 */
namespace orvel.game;

/// <summary>Two area pieces swapped together blow up a larger area, after they have merged.</summary>
public sealed class ElimSquareSquareNoColorCmd : ElimSquareNoColorCmd
{
    private readonly IElementView? _view2;
    private float _mergeTime = GameConfig.COMPLEX_COMBIN_TIME;

    /// <summary>
    /// Two crosses ask for power 3 and a corner size of 2, other pairs for 2 and 1.
    /// </summary>
    public ElimSquareSquareNoColorCmd(ElementModel element1, ElementModel element2)
        : base(element1, AreTwoCrosses(element1, element2) ? EXTRA_LARGE_POWER : 2, AreTwoCrosses(element1, element2) ? 2 : 1)
    {
        _view2 = engine.currGridView.GetElement(element2);
    }

    public override string ToString() => "ElimSquareSquareNoColorCmd";

    public override void Start()
    {
        MergedPieces.Show(engine, _view2, Middle);
        engine.sounds.LargePlusLargeCombo();
    }

    public override void Update(float deltaTime)
    {
        if (_mergeTime > 0) _mergeTime -= deltaTime;
        if (_mergeTime <= 0) base.Update(deltaTime);
    }

    public override void Done()
    {
        if (isDone) return;
        // The base adds one more, so both pieces are counted.
        engine.levelLog.bombExplode++;
        engine.currGridView.DestroyItem(_view2);
        base.Done();
    }

    private static bool AreTwoCrosses(ElementModel a, ElementModel b) => a.isCrossBomb && b.isCrossBomb;
}
