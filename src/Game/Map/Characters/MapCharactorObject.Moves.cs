namespace orvel.game;

/// <content>Walking, and the turn at the end of a walk.</content>
public sealed partial class MapCharactorObject
{
    private const float DegreesASecond = 360;

    private Stance? _moveTarget;
    private Action<MapCharactorObject, bool>? _onMoveFinish;
    private CharactorMoveAnimConfigItem? _moveItem;
    private float _moveAnimatorSpeed = 1;
    private (float Facing, float Seconds, float Passed)? _turn;

    private bool IsInMoveAnim => CharactorMoveAnimConfig.Current.GetAnimItem(id, figure.State) != null;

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

    public bool IsMovingStatus() => _moveTarget != null || _turn != null;

    /// <summary>Chooses how he walks this time, by the name of an animation.</summary>
    public void SetCurrCharactorMoveAnimConfigItem(string moveAnim)
    {
        if (CharactorMoveAnimConfig.Current.GetAnimItem(id, moveAnim) is not { } item || item == _moveItem) return;
        _moveItem = item;
        SetSpeed(0);
    }

    /// <param name="value">World units a second; never below that of the walk. From the speed of the run on he runs.</param>
    /// <param name="checkAnim">True leaves somebody who is not walking as he is.</param>
    public void SetSpeed(float value, bool checkAnim = true)
    {
        if (_moveItem == null) SetCurrCharactorMoveAnimConfigItem(CharactorConfig.Current.GetWalkAnim(id, MapManager.Current!.User));
        if (_moveItem is not { } item) return;
        var speed = walker.Speed = Math.Max(item.walkSpeed, value);
        var runs = item.runSpeed >= item.walkSpeed && speed >= item.runSpeed;
        _moveAnimatorSpeed = speed / (runs ? item.runSpeed : item.walkSpeed);
        if (!checkAnim || IsInMoveAnim) PlayAnim(runs ? item.runAnim : item.walkAnim, false, 0);
    }

    public override void Step()
    {
        if (IsPuase()) return;
        if (_justChangeAnim) _justChangeAnim = false;
        else if (IsInMoveAnim) Walk();
        else if (_moveTarget != null && figure.State == Figure.Sit) PlayAnim(Figure.StandUp, false, 0);
        else if (_moveTarget != null && figure.State == Figure.Stand) SetSpeed(walker.Speed, false);
        Turn();
    }

    private void Walk()
    {
        if (_moveTarget is not { } target)
        {
            MoveFinish(true);
            PlayAnim(Figure.Stand, false, 0);
            return;
        }

        if (!walker.IsWalking) walker.WalkTo(target.Place);
        walker.Advance(World.Clock.Delta);
        figure.Skeleton.Speed = walker.IsWalking ? _moveAnimatorSpeed : 1;
        if (walker.IsWalking) return;
        _turn = (target.Facing, Math.Max(Math.Abs(Angles.Wrap(target.Facing - walker.Facing)) / DegreesASecond, 0.01f), 0);
        _moveTarget = null;
        PlayAnim(Figure.Stand, false, 0);
    }

    private void Turn()
    {
        if (_turn is not var (facing, seconds, passed)) return;
        passed += World.Clock.Delta;
        _turn = (facing, seconds, passed);
        walker.Facing += Angles.Wrap(facing - walker.Facing) * Math.Min(1, passed / seconds);
        if (passed > seconds) MoveFinish(false);
    }

    private void MoveFinish(bool interrupt)
    {
        var finished = _onMoveFinish;
        (_turn, _moveItem, _moveTarget, _onMoveFinish, figure.Skeleton.Speed) = (null, null, null, null, 1);
        walker.Stop();
        finished?.Invoke(this, interrupt);
    }
}
