namespace orvel.game;

/// <summary>
/// An animal that comes out of its burrow, walks its path to the end and back, and hides again. A tap sends it home at a run.
/// </summary>
public sealed class MapTerrestrialAnimal : MapAnimal
{
    /// <summary>Within so many units of its burrow it grows out of the ground, or shrinks into it.</summary>
    private const float BurrowMouth = 0.35f;

    private MapTerrestrialPath? _currPath;
    private KKSpeedState? _moveActionState;
    private bool _outMove;
    private bool _quicklyMove;
    private int _targetPointIndex;
    private float _hideTimeLeft;
    private int _idleRate;

    /// <summary>It came to a point while the map was not on the screen.</summary>
    private bool _isArrivalDue;

    /// <summary>Each with at least two points.</summary>
    public required IReadOnlyList<MapTerrestrialPath> pathes { get; init; }

    /// <summary>A step takes the square of its length, divided by this, in seconds.</summary>
    public float moveSpeed { get; init; } = 1;

    public IReadOnlyList<string> skins { get; init; } = [""];

    public IReadOnlyList<string> idelAnims { get; init; } = ["sniff", "look"];

    public string upMoveAnim { get; init; } = "up";

    public string downMoveAnin { get; init; } = "down";

    public bool IsHide => _hideTimeLeft > 0;

    private float Pace => _quicklyMove ? 2 : 1;

    public void Step()
    {
        if (IsHide)
        {
            _hideTimeLeft -= World.Clock.Delta;
            if (_hideTimeLeft <= 0) OutAction();
        }
        else if (_isArrivalDue)
        {
            MoveActionFinish();
        }
        else if (_moveActionState != null)
        {
            ShowOnTheWay();
        }
    }

    public void PauseOrResume(bool pause) => Object.SetActive(!pause && !IsHide);

    public override void OnPointerDown()
    {
        if (IsHide || _currPath == null) return;
        _outMove = false;
        _quicklyMove = true;
        if (_moveActionState != null) _moveActionState.Speed = skeleton.Speed = Pace;
        else if (!_isArrivalDue) MoveAction();
    }

    protected override void OnFirstFrame() => HideAction();

    protected override void OnComplete(SkeletonPlay play)
    {
        if (idelAnims.Contains(play.Animation)) PointRandomAction();
    }

    private void HideAction()
    {
        _hideTimeLeft = Chance.Int(1, 3);
        Object.SetActive(false);
    }

    private void OutAction()
    {
        _hideTimeLeft = -1;
        _targetPointIndex = 0;
        _quicklyMove = false;
        _outMove = true;
        skeleton.Skin = OneOf(skins);
        Object.SetActive(true);
        var seen = MapManager.Current?.mapCamera.Place ?? default;
        _currPath = pathes.MinBy(path => Vector2.DistanceSquared(path.cameraPos, seen))!;
        Object.Position = _currPath.points[0].pos;
        MoveAction();
        ShowOnTheWay();
    }

    private void ShowOnTheWay()
    {
        UpdateOrder();
        var size = Math.Clamp(Vector3.Distance(Object.Position, _currPath!.points[0].pos) / BurrowMouth, 0.01f, 1);
        Object.LocalScale = new(size, size, 1);
    }

    private void MoveAction()
    {
        if (_targetPointIndex == _currPath!.points.Count - 1) _outMove = false;
        _targetPointIndex += _outMove ? 1 : -1;
        var target = _currPath.points[_targetPointIndex].pos;
        var way = target - Object.Position;
        var move = new KKSequence(new KKMoveTo(way.LengthSquared() / moveSpeed, target), new VaxoCallFunc(MoveActionFinish));
        _moveActionState = (KKSpeedState?)Object.RunAction(new KKSpeed(move, Pace));
        skeleton.Speed = Pace;
        Mirror(way.X > 0);
        if ((way.Y > 0 ? upMoveAnim : downMoveAnin) is var anim && anim != skeleton.CurrentAnimation) PlayAnim(anim);
    }

    private void MoveActionFinish()
    {
        _moveActionState = null;
        _isArrivalDue = !MapAnimalArea.IsOnScreen;
        _idleRate = 70;
        if (_isArrivalDue) return;
        if (_targetPointIndex == 0) HideAction();
        else if (!_quicklyMove && _currPath!.points[_targetPointIndex].canIdel) PointRandomAction();
        else MoveAction();
    }

    /// <summary>Each further round of idling is less likely.</summary>
    private void PointRandomAction()
    {
        if (Chance.Int(0, 100) >= _idleRate)
        {
            MoveAction();
            return;
        }

        _idleRate -= 10;
        Mirror(Chance.Int(0, 100) < 50);
        PlayAnim(OneOf(idelAnims));
    }
}
