namespace orvel.game;

/// <summary>Cotton candy takes the place of a piece at once, and is seen to cover it for a while.</summary>
public abstract class NewCottonCmd(CellModel target, float seconds) : TimedCommand(seconds)
{
    /// <summary>Over the piece that goes.</summary>
    private const float Depth = -0.1f;

    private IElementView? _oldView, _newView;

    protected CellModel targetCell => target;

    /// <summary>Puts it into the cell and gives its view.</summary>
    protected IElementView? Plant()
    {
        var board = engine.currGridView;
        var covered = target.element!;
        _oldView = board.GetElement(covered);
        engine.level.TryReduceReqItemToTargets(ItemType.Element, (int)covered.type, covered.color);
        var cotton = ElementModel.CreateCottonCandy();
        cotton.position = target.pos;
        target.AddElement(cotton);
        engine.AskForMore(ItemType.Element, (int)ElementType.CottonCandy);
        _newView = board.CreateElement(cotton, true);
        board.AddItem(_newView);
        _newView?.Object?.SetActive(true);
        _newView?.Object?.LocalPosition += new Vector3(0, 0, Depth);
        return _newView;
    }

    protected override void Finish()
    {
        engine.currGridView.DestroyItem(_oldView);

        // From now on it is part of the cloud that the board draws.
        engine.currGridView.UpdateCornerItemViews(new GridRange(target.row, target.col, 1, 1));
        _newView?.Object?.SetActive(false);
    }
}
