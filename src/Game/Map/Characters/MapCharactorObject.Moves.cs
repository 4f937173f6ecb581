namespace orvel.game;

/// <content>Walking, running, stairs and turns.</content>
public sealed partial class MapCharactorObject
{
    private const float DegreesASecond = 360;

    /// <summary>Degrees of slope from which he takes steps.</summary>
    private const float StairsAngle = 30;

    private const float StairsFlow = 0.2f;

    private Stance? _moveTarget;
    private Action<MapCharactorObject, bool>? _onMoveFinish;
    private CharactorMoveAnimConfigItem? _moveItem;
    private float _moveAnimatorSpeed = 1;
    private Turning? _turn;

    /// <summary>The way he walks now; between two walks, that which the story gives him.</summary>
    public CharactorMoveAnimConfigItem? CurrCharactorMoveAnimConfigItem
    {
        get
        {
            if (_moveItem == null) SetCurrCharactorMoveAnimConfigItem(CharactorConfig.Current.GetItem(id)?.GetWalkAnim(MapManager.Current?.User) ?? "");
            return _moveItem;
        }
    }

    /// <summary>Where he is going to stand.</summary>
    public Vector2 Destination => _moveTarget?.Place ?? walker.Place;

    private bool IsInMoveAnim => CharactorMoveAnimConfig.Current.IsMove(id, figure.State);

    /// <param name="target">None stops him.</param>
    /// <param name="onMoveFinish">Told after the last turn, or with true where the walk was cut short.</param>
    public void MoveTo(Stance? target, Action<MapCharactorObject, bool>? onMoveFinish)
    {
        MoveFinish(true);
        (_moveTarget, _onMoveFinish) = (target, onMoveFinish);
    }

    /// <summary>Ends the walk without telling anybody.</summary>
    public void StopMoving()
    {
        _onMoveFinish = null;
        MoveTo(null, null);
    }

    public bool IsMovingStatus() => _moveTarget != null || IsMoveRoate();

    /// <summary>He is in the turn with which a walk ends.</summary>
    public bool IsMoveRoate() => _turn is { EndsMove: true };

    /// <summary>A half turn takes half a second.</summary>
    public void RotateTo(float facing, Action<MapCharactorObject, bool>? onRotateFinish) => StartTurn(facing, onRotateFinish, false);

    public void RotateFinish(bool interrupt)
    {
        if (_turn is not { } turn) return;
        _turn = null;
        if (turn.EndsMove) MoveFinish(interrupt);
        turn.Finished?.Invoke(this, interrupt);
    }

    /// <summary>Chooses how he walks this time, by the name of an animation.</summary>
    public void SetCurrCharactorMoveAnimConfigItem(string moveAnim)
    {
        if (CharactorMoveAnimConfig.Current.GetAnimItem(id, moveAnim) is not { } item || item == _moveItem) return;
        _moveItem = item;
        SetSpeed(0);
    }

    /// <param name="value">World units a second; never below that of the walk. From the speed of the run on he runs. It lasts into later walks.</param>
    /// <param name="checkAnim">True leaves somebody who is not walking as he is.</param>
    public void SetSpeed(float value, bool checkAnim = true)
    {
        if (CurrCharactorMoveAnimConfigItem is not { } item) return;
        var speed = walker.Speed = Math.Max(item.walkSpeed, value);
        var runs = item.runSpeed >= item.walkSpeed && speed >= item.runSpeed;
        _moveAnimatorSpeed = speed / (runs ? item.runSpeed : item.walkSpeed);
        if (!checkAnim || IsInMoveAnim) PlayAnim(runs ? item.runAnim : item.walkAnim, false, 0);
    }

    public override void Step()
    {
        if (IsPuase()) return;
        if (_justChangeAnim) _justChangeAnim = false;
        else if (IsInMoveAnim) Walk(figure.State);
        else if (_moveTarget != null && figure.State == Figure.Sit) PlayAnim(Figure.StandUp, false, 0);
        else if (_moveTarget != null && figure.State == Figure.Stand) StartWalk();
        Turn();
    }

    /// <summary>Who has no way to walk is simply there, so that no scene waits for him.</summary>
    private void StartWalk()
    {
        SetSpeed(walker.Speed, false);
        if (_moveItem == null) Arrive(_moveTarget!.Value);
    }

    private void Walk(string moveAnim)
    {
        if (_moveTarget is not { } target)
        {
            MoveFinish(true);
            PlayAnim(Figure.Stand, false, 0);
            return;
        }

        RefixWalkAnim(moveAnim);
        SetCurrCharactorMoveAnimConfigItem(moveAnim);
        if (!walker.IsWalking) walker.WalkTo(target.Place);
        walker.Advance(World.Clock.Delta);
        figure.Skeleton.Speed = _moveAnimatorSpeed;
        if (!walker.IsWalking) Arrive(target);
    }

    /// <summary>Changes between walking and taking steps. Who runs, runs up stairs too.</summary>
    private void RefixWalkAnim(string moveAnim)
    {
        if (CurrCharactorMoveAnimConfigItem is not { } item || moveAnim == item.runAnim) return;
        var onStairs = walker.Climb switch { <= -StairsAngle => item.DecenStairsAnim, >= StairsAngle => item.ClimbStairsAnim, _ => "" };
        figure.Play(onStairs.Length > 0 ? onStairs : item.walkAnim, StairsFlow);
    }

    private void Arrive(Stance target)
    {
        (walker.Place, figure.Skeleton.Speed) = (target.Place, 1);
        StartTurn(target.Facing, null, true);
        _moveTarget = null;
        PlayAnim(Figure.Stand, false, 0);
    }

    private void StartTurn(float facing, Action<MapCharactorObject, bool>? finished, bool endsMove)
    {
        RotateFinish(true);
        _turn = new(facing, Math.Max(Math.Abs(Angles.Wrap(facing - walker.Facing)) / DegreesASecond, 0.01f), finished, endsMove);
    }

    private void Turn()
    {
        if (_turn is not { } turn) return;
        turn.Passed += World.Clock.Delta;
        _turn = turn;
        walker.Facing += Angles.Wrap(turn.Facing - walker.Facing) * Math.Min(1, turn.Passed / turn.Seconds);
        if (turn.Passed > turn.Seconds) RotateFinish(false);
    }

    private void MoveFinish(bool interrupt)
    {
        if (IsMoveRoate()) _turn = null;
        var finished = _onMoveFinish;
        (_moveItem, _moveTarget, _onMoveFinish, figure.Skeleton.Speed) = (null, null, null, 1);
        walker.Stop();
        finished?.Invoke(this, interrupt);
    }

    private record struct Turning(float Facing, float Seconds, Action<MapCharactorObject, bool>? Finished, bool EndsMove, float Passed = 0);
}
