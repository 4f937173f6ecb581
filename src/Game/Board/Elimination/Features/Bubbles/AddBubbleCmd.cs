namespace orvel.game;

/// <summary>A nozzle on the rim wraps the piece before it. The bubble counts at once and is seen when it has come.</summary>
public sealed class AddBubbleCmd(CellModel cell, OutBubbleNozzleModel nozModel) : TimedCommand(0.4f)
{
    private ObstacleModel? _bubble;

    public override void Start()
    {
        if (!cell.CanBubbled)
        {
            Done();
            return;
        }

        cell.WaitToReceive();
        _bubble = ObstacleModel.CreateBubble();
        _bubble.position = cell.pos;
        cell.AddObstacle(_bubble);
        engine.AskForMore(ItemType.Obstacle, (int)ObstacleType.Bubble);
        engine.currGridView.ShowNozzlePop(nozModel);
    }

    protected override void Finish()
    {
        if (_bubble == null) return;
        cell.ForbidToReceive();
        if (_bubble.isDead) return;
        var view = engine.currGridView.CreateObstacle(_bubble, true);
        engine.currGridView.AddItem(view);
        view?.ShowAnim("bubble_encase");
        engine.currGridView.GetElement(cell.element)?.ShowAnim("bubble_encase");
    }
}
