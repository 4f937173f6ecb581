/*
 * Plays one run between two neighbouring cells, both marked as moving from Start until MoveMouse
 * clears them. If the box can hide a mouse at the reach time, ReachBox moves the model and Hide
 * ends the command after the box animation. Otherwise RunOn moves it after a full second and hands
 * it back to the helper for another search.
 */
namespace orvel.game;

/// <summary>A startled mouse runs to the box beside it and hides there, or runs on if the box is gone by then.</summary>
public sealed class MouseMoveCmd(MouseModel mouse, MiceHelper miceHelper) : BaseCommand
{
    /// <summary>Seconds until the mouse reaches the box, at a cell a second.</summary>
    private const float ReachTime = 8 / 15f;

    private const float CellTime = 1;
    private const float EnterTime = 1 / 6f;
    private const float BoxTime = 0.7f;

    private readonly CellModel _from = mouse.fromCell;
    private readonly CellModel _to = mouse.toCell!;
    private float _time;
    private bool _isHiding;
    private bool _isInside;

    public override string ToString() => "MouseMoveCmd";

    public override void Start()
    {
        _from.MouseState = _to.MouseState = MouseState.MouseMoving;
        engine.currGridView.ShowMouseRun(mouse.collectionModel, _from, _to);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        var before = _time;
        _time += deltaTime;
        if (_isHiding) Hide();
        else if (before <= ReachTime && _time > ReachTime && _to.CanHideMice) ReachBox();
        else if (_time > CellTime) RunOn();
    }

    public override void Done()
    {
        if (isDone) return;
        // The mouse stays listed until here, so a new startle while it hides can still find it and
        // clear isValid.
        miceHelper.RemoveWildMouse(mouse);
        base.Done();
    }

    private void ReachBox()
    {
        MoveMouse();
        _isHiding = true;
        _time = 0;
        // Columns decide first; a box one row higher gives (0, 1) and so "u".
        var side = (_to.col - _from.col, _to.row - _from.row) switch
        {
            (> 0, _) => "r",
            (< 0, _) => "l",
            (_, > 0) => "u",
            _ => "d",
        };
        var box = engine.currGridView.GetElement(_to.element);
        box?.UpdateView();
        box?.ShowMouseMoveAnim($"_{side}");
        if (_from.CanHideMice) engine.currGridView.GetElement(_from.element)?.UpdateView();
    }

    private void Hide()
    {
        if (!_isInside && _time > EnterTime)
        {
            _isInside = true;

            // Startled again at the door, it runs already.
            if (mouse.isValid) engine.currGridView.HideCollection(mouse.collectionModel, _to);
        }

        if (_time > BoxTime) Done();
    }

    private void RunOn()
    {
        MoveMouse();
        miceHelper.KeepWild(mouse, _to);
        Done();
    }

    private void MoveMouse()
    {
        _from.MouseState = _to.MouseState = MouseState.Empty;
        // Clears the old cell only while it still holds this mouse, so another collection there
        // survives.
        if (_from.collectionModel == mouse.collectionModel) _from.collectionModel = null;
        _to.collectionModel = mouse.collectionModel;
        mouse.collectionModel.row = _to.row;
        mouse.collectionModel.col = _to.col;
        mouse.collectionModel.RefreshName();
    }
}
