namespace orvel.game;

/// <summary>A startled mouse runs to the box beside it and hides there, or runs on if the box is gone by then.</summary>
public sealed class MouseMoveCmd(MouseModel mouse, MiceHelper miceHelper) : BaseCommand
{
    /// <summary>Seconds until the mouse reaches the box, at a cell a second.</summary>
    private const float ReachTime = 8 / 15f;

    private const float CellTime = 1;
    private const float EnterTime = 1 / 6f;
    private const float BoxTime = 0.7f;

    private readonly CellModel from = mouse.fromCell;
    private readonly CellModel to = mouse.toCell!;
    private float time;
    private bool isHiding;
    private bool isInside;

    public override string ToString() => "MouseMoveCmd";

    public override void Start()
    {
        from.MouseState = to.MouseState = MouseState.MouseMoving;
        engine.currGridView.ShowMouseRun(mouse.collectionModel, from, to);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        var before = time;
        time += deltaTime;
        if (isHiding) Hide();
        else if (before <= ReachTime && time > ReachTime && to.CanHideMice) ReachBox();
        else if (time > CellTime) RunOn();
    }

    private void ReachBox()
    {
        MoveMouse();
        miceHelper.RemoveWildMouse(mouse);
        (isHiding, time) = (true, 0);
        var side = to.col > from.col ? "r" : to.col < from.col ? "l" : to.row > from.row ? "u" : "d";
        var box = engine.currGridView.GetElement(to.element);
        box?.UpdateView();
        box?.ShowAnim($"MiceBox_move_{side}");
        if (from.CanHideMice) engine.currGridView.GetElement(from.element)?.UpdateView();
    }

    private void Hide()
    {
        if (!isInside && time > EnterTime)
        {
            isInside = true;
            engine.currGridView.HideCollection(mouse.collectionModel, to);
        }

        if (time > BoxTime) Done();
    }

    private void RunOn()
    {
        MoveMouse();
        miceHelper.KeepWild(mouse, to);
        Done();
    }

    private void MoveMouse()
    {
        from.MouseState = to.MouseState = MouseState.Empty;
        if (from.collectionModel == mouse.collectionModel) from.collectionModel = null;
        to.collectionModel = mouse.collectionModel;
        mouse.collectionModel.MoveTo(to.pos);
    }
}
