/*
 * Plays a climb in three phases, moved on by the list's update: the player's row rises while the
 * rows below close its old gap, a new gap opens at its new place, and last the list scrolls there.
 * Show must have set the old scroll and row position before BeginPromotion measures the way. The
 * grid stands still until Scrolling, which the sums of the first two phases rely on.
 */
namespace orvel.game;

/// <content>A climb since the list was last seen: the player's row rises, those it passed make room, and the list
/// follows.</content>
public sealed partial class BalloonActivityRankUI
{
    // Speeds are canvas units in a sixtieth of a second.
    private const float FramesASecond = 60;
    private const float FastSpeed = 18;
    private const float ShortWaySpeed = 12;
    private const float MinSpeed = 1.5f;
    private const float MoveSpeedDelta = 0.92f;

    /// <summary>A movement slows down over its last so many units.</summary>
    private const float Near = 200;

    private Phase _phase;
    private float _startMoveSpeed;
    private float _curMoveSpeed;
    private float _gridTarget;
    private float _selfTarget;
    private float _itemsMovDistBehindSelfItem;

    private enum Phase
    {
        None,
        Rising,
        MakingRoom,
        Scrolling,
    }

    private bool IsGridThere => GridY == _gridTarget;

    private void BeginPromotion()
    {
        _gridTarget = ScrollFor(Self.index);
        _selfTarget = CalculateSelfItemAnchoredPos(Self.index);
        // A long way starts at 2.25 for each place climbed, but at least 18: 20 places give 45, 3
        // give 18. A way of 200 units or less starts at 12.
        _startMoveSpeed = _selfTarget - selfRankItem.Y > Near
            ? Math.Max((_selfIndexInList - Self.index) * FastSpeed * 0.125f, FastSpeed)
            : ShortWaySpeed;
        _itemsMovDistBehindSelfItem = 0;
        Begin(Phase.Rising);
    }

    private void Begin(Phase phase)
    {
        _phase = phase;
        _curMoveSpeed = _startMoveSpeed;
    }

    private void StepPromotion(float frames)
    {
        if (_phase == Phase.Rising) Rise(frames);
        else if (_phase == Phase.MakingRoom) MakeRoom(frames);
        else if (_phase == Phase.Scrolling) Scroll(frames);
    }

    /// <summary>
    /// The loss is raised to the frames passed, so a slow frame brakes as much as several quick
    /// ones: two leave 0.92 * 0.92 = 0.8464. MinSpeed makes sure that the movement arrives.
    /// </summary>
    private void SlowDown(float frames) =>
        _curMoveSpeed = Math.Max(Math.Min(_curMoveSpeed, FastSpeed) * MathF.Pow(MoveSpeedDelta, frames), MinSpeed);

    private void Rise(float frames)
    {
        if (_selfTarget - selfRankItem.Y < Near)
        {
            _curMoveSpeed = Math.Min(_curMoveSpeed, FastSpeed);
            // No braking where the row halts at the view's upper edge and the list has still to
            // scroll.
            if (IsGridThere || _selfTarget < HighestSelfY) SlowDown(frames);
        }

        var y = selfRankItem.Y = Math.Min(selfRankItem.Y + (_curMoveSpeed * frames), _selfTarget);

        // The rows below follow until they have closed the gap: any further, and they would cover those that were passed.
        foreach (var (index, item) in _listItemUIDic)
        {
            if (index > _selfIndexInList)
            {
                item.Y = Math.Min(y - GridY - (ItemHeight * (index - _selfIndexInList)), -(index - 1) * ItemHeight);
            }
        }

        if (y < _selfTarget) return;
        _selfIndexInList = Self.index;
        Begin(Phase.MakingRoom);
    }

    private void MakeRoom(float frames)
    {
        if (IsGridThere) SlowDown(frames);
        _itemsMovDistBehindSelfItem = Math.Min(_itemsMovDistBehindSelfItem + (_curMoveSpeed * frames), ItemHeight);
        foreach (var (index, item) in _listItemUIDic)
        {
            // Starts one slot too high, where Rise left the row, and ends in its own: with the
            // player at 4, row 5 goes from -536 to -670.
            if (index > Self.index) item.Y = CalculateNPCItemPos(index) + ItemHeight - _itemsMovDistBehindSelfItem;
        }

        if (_itemsMovDistBehindSelfItem == ItemHeight) Begin(Phase.Scrolling);
    }

    private void Scroll(float frames)
    {
        if (GridY - _gridTarget < Near) SlowDown(frames);
        // Max returns the target itself at the end, so the exact comparison below comes true.
        var y = GridY = Math.Max(_gridTarget, GridY - (_curMoveSpeed * frames));
        if (y == _gridTarget)
        {
            _phase = Phase.None;
            scrollRect.IsVertical = true;
        }
    }
}
