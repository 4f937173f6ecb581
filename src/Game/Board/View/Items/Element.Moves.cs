namespace orvel.game;

/// <content>The looks of a piece that moves, waits to be moved, is born or charges.</content>
public partial class Element
{
    public const string ANIM_NAME_MOVE_INTO_PREFIX = "Cart_suck";
    public const string ANIM_NAME_MOVE_INTO_LAWNMOWER_UP = "Cart_suck_s";
    public const string ANIM_NAME_MOVE_INTO_LAWNMOWER_DOWN = "Cart_suck_x";
    public const string ANIM_NAME_MOVE_INTO_LAWNMOWER_LEFT = "Cart_suck_z";
    public const string ANIM_NAME_MOVE_INTO_LAWNMOWER_RIGHT = "Cart_suck_y";

    public bool isElementShaking { get; private set; }

    /// <summary>Leans towards where it should be swapped; without a direction it only draws attention.</summary>
    public void ShowHintAnim(Vector2 direction) =>
        ShowAnim(HintPrefix + "hint" + GetDirectionalName(direction, false), true);

    /// <summary>Changes places with its neighbour, as the one that was dragged or the other.</summary>
    public void ShowMoveAnim(bool active, Vector2 direction, float startTime = 0) =>
        ShowAnim((active ? "move0" : "move1") + MoveMood + GetDirectionalName(direction, !active), startTime: startTime);

    /// <summary>Bumps against a wall that blocks the swap.</summary>
    public void ShowBorderBlockAnim(Vector2 direction) => ShowAnim("move3" + GetDirectionalName(direction, false));

    /// <summary>Takes in the special piece that it was swapped with.</summary>
    public void ShowCombineAnim(Vector2 direction) => ShowAnim("move_combination" + GetDirectionalName(direction, false));

    public virtual void ShowFallingAnim(Vector2 direction)
    {
        if (CanShowFallingOrDroppedAnim()) ShowAnim(FallingPrefix + "falling" + GetDirectionalName(direction, false));
    }

    /// <summary>Lands, and presses on what lies below.</summary>
    public void ShowDroppedAnim(Vector2 direction)
    {
        if (!CanShowFallingOrDroppedAnim()) return;
        ShowAnim(AnimPrefix + "dropped" + GetDirectionalName(direction, false));
        var below = direction.Y < 0 ? grid?.GetElement(grid.model?.GetCellAt(row - 1, col)?.element) : null;
        if (below is { IsResting: true }) below.ShowPressed();
    }

    /// <summary>Another piece lands on it.</summary>
    protected virtual void ShowPressed()
    {
    }

    /// <summary>False while something has claimed the piece for its own show.</summary>
    public bool CanShowFallingOrDroppedAnim() => element is not { isElimLocked: true };

    public void ShowBubbleMove(Vector2 direction, float startTime) => ShowAnim("Balloon_fly_up", startTime: startTime);

    /// <summary>A mouse runs through its box towards a side, such as "_l".</summary>
    public void ShowMouseMoveAnim(string suffix)
    {
        StopUpdateLater();
        ShowAnim("MiceBox_move" + suffix);
    }

    /// <summary>A little monster takes the place of this index on its platform.</summary>
    public virtual void ShowInPlatform(int index)
    {
    }

    /// <summary>A routine that plays an animation after so many seconds.</summary>
    public IEnumerator<Wait?> DelayShowAnim(float time, string name, bool loop, float startTime)
    {
        yield return Wait.Seconds(time);
        ShowAnim(name, loop, startTime);
    }

    /// <summary>Is drawn in by a lawnmower that faces this way.</summary>
    public void ShowMoveToLawnmowerAnim(Direction direction)
    {
        if (element is not { isSupportMoveToLawnmower: true }) return;
        var name = direction switch
        {
            Direction.Up => ANIM_NAME_MOVE_INTO_LAWNMOWER_DOWN,
            Direction.Down => ANIM_NAME_MOVE_INTO_LAWNMOWER_UP,
            Direction.Left => ANIM_NAME_MOVE_INTO_LAWNMOWER_RIGHT,
            Direction.Right => ANIM_NAME_MOVE_INTO_LAWNMOWER_LEFT,
            _ => null,
        };
        if (name != null) ShowAnim(name);
    }

    /// <summary>A special piece is born.</summary>
    public virtual void ShowBombAnim() => ShowAnim("bomb");

    public void ShowExplodeColor() => ShowAnim("explode_color", true);

    public void ShowSecondrySquare() => ShowAnim("explode_square_2", true);

    public void ShowShakeAnim() => ShowAnim("shake", true);

    /// <summary>Joins others to become a special piece.</summary>
    public void ShowGroup() => ShowAnim("group");

    /// <summary>Shows for a moment that it is alive.</summary>
    public virtual void ShowIdleAnim() => ShowAnim("idle");

    /// <summary>Is pushed about by something that explodes near it. The pushes should add up to nothing.</summary>
    public void ShakeSlightly(IReadOnlyList<ElementShakeInfo> steps)
    {
        if (isElementShaking || steps.Count == 0 || childNode is not { } art) return;
        isElementShaking = true;
        var moves = new KKFiniteTimeAction[steps.Count + 1];
        for (var i = 0; i < steps.Count; i++)
            moves[i] = new KKEaseSineOut(new KKMoveBy(steps[i].time, new(steps[i].direction, 0)));
        moves[^1] = new VaxoCallFunc(() => isElementShaking = false);
        art.RunActions(moves);
    }
}
