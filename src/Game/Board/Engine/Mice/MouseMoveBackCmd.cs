namespace orvel.game;

/// <summary>A startled mouse without a box beside it waits and goes back into its own, or looks again if that is gone.</summary>
public sealed class MouseMoveBackCmd(MouseModel mouse, MiceHelper miceHelper) : BaseCommand
{
    private const float WaitTime = 1;
    private const float BoxTime = 0.7f;

    private float _time;
    private bool _isBack;

    public override string ToString() => "MouseMoveBackCmd";

    public override void Start() => mouse.fromCell.MouseState = MouseState.MouseMoving;

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _time += deltaTime;
        if (_isBack && _time > BoxTime) Done();
        if (_isBack || _time <= WaitTime) return;

        mouse.fromCell.MouseState = MouseState.Empty;
        if (!mouse.fromCell.CanHideMice)
        {
            miceHelper.KeepWild(mouse, mouse.fromCell);
            Done();
            return;
        }

        miceHelper.RemoveWildMouse(mouse);
        _isBack = true;
        _time = 0;
        var box = engine.currGridView.GetElement(mouse.fromCell.element);
        box?.UpdateView();
        box?.ShowMouseMoveAnim("_l");
    }
}
