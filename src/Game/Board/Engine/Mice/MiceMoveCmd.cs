/*
 * Counts down a fixed time: the target box starts its animation partway, and at the end the
 * mouse's collection model passes from the origin cell to the target.
 */
namespace orvel.game;

/// <summary>A mouse changes its box unseen, once the old one has broken.</summary>
public sealed class MiceMoveCmd(CellModel originCell, CellModel targetCell) : TimedCommand(ArriveTime)
{
    private const float BrokeTime = 0.933f, ArriveTime = 1.666f;

    private bool _isComing;

    public override void Update(float deltaTime)
    {
        base.Update(deltaTime);
        // Starts once, when 1.666 - 0.933 = 0.733 s or less remain.
        if (_isComing || timeLeft > ArriveTime - BrokeTime) return;
        _isComing = true;
        if (targetCell.CanHideMice) engine.currGridView.GetElement(targetCell.element)?.ShowMouseMoveAnim("_l");
    }

    protected override void Finish()
    {
        // Equal cells skip the handover, since clearing the origin would then erase the mouse just
        // stored.
        if (originCell != targetCell && originCell.collectionModel is { } mouse)
        {
            mouse.row = targetCell.row;
            mouse.col = targetCell.col;
            targetCell.collectionModel = mouse;
            originCell.collectionModel = null;
            engine.currGridView.HideCollection(mouse, targetCell);
            engine.currGridView.GetElement(originCell.element)?.UpdateView();
        }

        engine.currGridView.GetElement(targetCell.element)?.UpdateView();
    }
}
