namespace orvel.game;

/// <summary>A startled mouse without a box beside it waits and goes back into its own, or looks again if that is gone.</summary>
public sealed class MouseMoveBackCmd(MouseModel mouse, MiceHelper miceHelper) : BaseCommand
{
    private const float WaitTime = 1;
    private const float BoxTime = 0.7f;

    private float time;
    private bool isBack;

    public override string ToString() => "MouseMoveBackCmd";

    public override void Start() => mouse.fromCell.MouseState = MouseState.MouseMoving;

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        time += deltaTime;
        if (isBack && time > BoxTime) Done();
        if (isBack || time <= WaitTime) return;

        mouse.fromCell.MouseState = MouseState.Empty;
        if (!mouse.fromCell.CanHideMice)
        {
            miceHelper.KeepWild(mouse, mouse.fromCell);
            Done();
            return;
        }

        miceHelper.RemoveWildMouse(mouse);
        (isBack, time) = (true, 0);
        var box = engine.currGridView.GetElement(mouse.fromCell.element);
        box?.UpdateView();
        box?.ShowAnim("MiceBox_move_l");
    }
}
