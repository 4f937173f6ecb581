/*
 * Moves the mother duck between waypoints as a state machine timed by _lastTime. OnUpdate carries
 * her along _moveDir until that time is up, sets her on Target and lets RandomNextAction choose
 * between walking on and standing. Taps and people break in with states of their own, and a map
 * change starts her anew. A move needs its order: first the target, then HeadForTarget, then
 * SetState, which measures the way and plays on the look just chosen.
 */
namespace orvel.game;

/// <summary>
/// The mother of the hidden ducklings. She waddles round closed paths, quacks when tapped, and runs from people.
/// </summary>
public sealed partial class DuckMomAnimal : Component
{
    public const string TemplatePath = MapAnimalArea.Templates + "DuckMom";

    /// <summary>The tag of her body, which startles birds.</summary>
    public const string Tag = "Duck";

    private const string FeedBackAnim = "dianji", StillAnim = "moren", WalkAnim = "zou", RunAnim = "xiaopao";
    /// <summary>
    /// SetState divides the way by these speeds and OnUpdate multiplies by them, so both must use
    /// the same one for a state.
    /// </summary>
    private const float Speed = 1, RunSpeed = 2, ChangePathRate = 0.2f;

    private static readonly DuckState[] Whims = [DuckState.Walk, DuckState.Run, DuckState.Still];

    private SkeletonRenderer? _currentAnim;
    private Vector3 _moveDir;
    /// <summary>
    /// Seconds left in the current state, counted down by OnUpdate.
    /// </summary>
    private float _lastTime;
    private bool _isPause;

    public enum DuckState
    {
        Hide = 1,
        ClickFeedBack,
        Walk,
        Run,
        Still,
    }

    /// <summary>What moves, and hears taps.</summary>
    public required SceneObject duckObj { get; init; }

    public required SkeletonRenderer duckLeftUp { get; init; }

    public required SkeletonRenderer duckRightUp { get; init; }

    public required SkeletonRenderer duckRight { get; init; }

    public required SkeletonRenderer duckLeft { get; init; }

    public DuckState CurrentState { get; private set; } = DuckState.Hide;

    /// <summary>The one of the four that is seen. It goes on with what the last one played.</summary>
    public SkeletonRenderer CurrentAnim
    {
        get => _currentAnim ?? duckLeftUp;
        private set
        {
            // The animation is handed over only when the look changes, so choosing the same look
            // again does not restart it.
            if (_currentAnim != value && _currentAnim?.CurrentAnimation is { Length: > 0 } playing) value.Play(playing, true);
            _currentAnim = value;
            foreach (var look in (ReadOnlySpan<SkeletonRenderer>)[duckLeftUp, duckRightUp, duckRight, duckLeft])
            {
                look.Object.SetActive(look == value);
            }
        }
    }

    public void SetPause(bool pause)
    {
        _isPause = pause;
        // Both conditions count, so the end of a pause does not bring her out on a map without
        // paths.
        duckObj.SetActive(!pause && CurrentState != DuckState.Hide);
    }

    public void OnPointerDown() => SetState(DuckState.ClickFeedBack);

    public void OnTriggerEnter(FloorBody body)
    {
        if (body.Tag != MapCharactorObject.Tag) return;
        ChooseRefuge(body.Object.Position - duckObj.Position);
        HeadForTarget();
        SetState(DuckState.Run);
    }

    protected override void OnFirstFrame()
    {
        Subscriptions.Of(this)
            .On<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, status => SetPause(status != BrumeEnvStatus.Normal))
            .On(BrumeEnvController.MapChangeFinishedEvent, InitDuckMom);
        EventTriggerListener.Get(duckObj).onDown += _ => OnPointerDown();
        // A status sent before she subscribed has passed her by, so the present one is read here.
        _isPause = BrumeEnvController.Current is { Status: not BrumeEnvStatus.Normal };
        InitDuckMom();
    }

    protected override void OnUpdate(float delta)
    {
        if (_isPause || CurrentState == DuckState.Hide) return;
        var moves = CurrentState is DuckState.Walk or DuckState.Run;
        if (moves) duckObj.Position += _moveDir * (CurrentState == DuckState.Run ? RunSpeed : Speed) * delta;
        _lastTime -= delta;
        if (_lastTime > 0) return;
        // The last frame may carry her too far: with 0.1 seconds left, a frame of 0.3 takes a run
        // 0.4 units past the waypoint.
        if (moves) duckObj.Position = Target;
        RandomNextAction();
    }

    /// <summary>On a map without paths she stays out of sight.</summary>
    private void InitDuckMom()
    {
        CurrentAnim = duckLeftUp;
        // Old target numbers may not exist in the other set of paths, so they are reset before
        // Target is read. Passing through Hide makes the next SetState count as a change, which
        // gives it a fresh time.
        _target = (0, 0);
        _paths = MapManager.Current?.User.CurrentMap == MapType.Island ? duckIslandPaths : duckHousePaths;
        SetState(DuckState.Hide);
        if (_paths.Count > 0)
        {
            duckObj.Position = Target;
            RandomNextAction();
        }

        SetPause(_isPause);
    }

    /// <summary>She only runs when she is chased: a whim to run is one to stand.</summary>
    private void RandomNextAction()
    {
        if (World.Chance.OtherThan(Whims, CurrentState) != DuckState.Walk)
        {
            SetState(DuckState.Still);
            return;
        }

        ChooseNextWaypoint();
        HeadForTarget();
        SetState(DuckState.Walk);
    }

    private void HeadForTarget()
    {
        // Normalizing a zero vector would give NaN. A direction of (-0.6, 0.8, 0) shows
        // duckLeftUp; zero counts as right and up.
        _moveDir = Target == duckObj.Position ? default : Vector3.Normalize(Target - duckObj.Position);
        var isUp = _moveDir.Y >= 0;
        if (_moveDir.X >= 0) CurrentAnim = isUp ? duckRightUp : duckRight;
        else CurrentAnim = isUp ? duckLeftUp : duckLeft;
    }

    private void SetState(DuckState state)
    {
        if (state == CurrentState) return;
        CurrentState = state;
        if (state == DuckState.Hide) return;
        var anim = state switch
        {
            DuckState.Walk => WalkAnim,
            DuckState.Run => RunAnim,
            DuckState.Still => StillAnim,
            _ => FeedBackAnim,
        };
        var way = Vector3.Distance(Target, duckObj.Position);
        // A way of 3 units takes 3 seconds at a walk and 1.5 at a run. The other states last one
        // length of their animation, read from duckLeftUp whichever look is seen.
        _lastTime = state switch
        {
            DuckState.Walk => way / Speed,
            DuckState.Run => way / RunSpeed,
            _ => duckLeftUp.Duration(anim),
        };
        CurrentAnim.Play(anim, true);
        if (state == DuckState.ClickFeedBack)
        {
            SoundManager.Instance?.PlaySoundBundle("Other/Addon/Activity/DailyEventFindingDucks/Mamma_Duck_Quack_Ver_1.wav");
        }
    }
}
