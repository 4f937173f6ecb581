namespace orvel.game;

/// <summary>Two area pieces with colours become one, which reaches two cells and goes off twice.</summary>
public sealed class ElimSquareSquareCmd(ElementModel first, ElementModel second) : ElimSquareCmd(first, 2)
{
    private readonly Vector3 _place = new(first.col, first.row, 0);
    private IElementView? _secondView;

    public override void Start()
    {
        timeLeft = GameConfig.COMPLEX_COMBIN_TIME;
        _secondView = engine.currGridView.GetElement(second);
        _secondView?.Object?.RunAction(new KKScaleTo(timeLeft, 0));
        engine.effects.ShowCommonCombination(_place);
    }

    public override void Done()
    {
        if (isDone) return;
        engine.levelLog.bombExplode++;
        engine.currGridView.DestroyItem(_secondView);
        base.Done();
    }
}
