/*
 * Sends a bee from flower to flower. The area calls Init once and then Step, which counts down the
 * stay and calls Fly; the flight runs as actions on the object, and FlyFinish ends it by setting
 * the state for the new stay. A tap or a fright only cuts a stay short.
 */
namespace orvel.game;

/// <summary>A bee: some seconds at a flower, then on to another.</summary>
public sealed class MapBee : MapAnimal
{
    private const float FlyIdleMinTime = 3, FlyIdelMaxTime = 6;

    /// <summary>Seconds for a unit of the way.</summary>
    private const float FlyTimeRate = 1;

    /// <summary>Degrees by which it leans for all its life; it is drawn with its head up.</summary>
    private const float Lean = 75;

    private MapAnimalArea _mapAnimalArea = null!;
    private MapBeeFlyPoint _currPoint = null!;
    /// <summary>
    /// Where it stays or, during a flight, where it will come down; CheckPositon reports the goal
    /// from the start of the flight.
    /// </summary>
    private Vector3 _groudPosition;
    private float _flyRemainTime;

    public enum BeeState
    {
        Idle,
        Fly,
        FlyIdle,
    }

    public BeeState CurrState
    {
        get;
        private set
        {
            field = value;
            PlayAnim(value == BeeState.Idle ? "tingzhi" : "fei");
            // Each stay draws a new time. A flight needs none, since Step does not count while it
            // lasts.
            if (value != BeeState.Fly) _flyRemainTime = Chance.Float(FlyIdleMinTime, FlyIdelMaxTime);
        }
    }

    public void Init(MapAnimalArea mapAnimalArea)
    {
        _mapAnimalArea = mapAnimalArea;
        // Never null here: AddMapBee adds a bee only while there are fewer bees than points.
        _currPoint = mapAnimalArea.GetRandomMapBeePoint(null)!;
        Object.Position = _groudPosition = _currPoint.GetRandomPosition();
        var isMirrored = Chance.Int(0, 2) == 1;
        skeleton.Object.LocalAngle = isMirrored ? Lean : -Lean;
        skeleton.Object.LocalScale = new(isMirrored ? -1 : 1, 1, 1);
        if (_currPoint.isIdlePoint) CurrState = BeeState.FlyIdle;
        else Fly();
    }

    public void Step()
    {
        if (Object.ActiveSelf) UpdateOrder();
        if (CurrState == BeeState.Fly) return;
        _flyRemainTime -= World.Clock.Delta;
        if (_flyRemainTime <= 0) Fly();
    }

    public override void OnPointerDown()
    {
        // A tap in flight is ignored, as it would start a second set of actions towards another
        // flower.
        if (CurrState != BeeState.Fly) Fly();
    }

    public override Vector3 CheckPositon() => _groudPosition;

    private void Fly()
    {
        CurrState = BeeState.Fly;
        // With a single flower the same one comes back, and the bee only changes its place there.
        _currPoint = _mapAnimalArea.GetRandomMapBeePoint(_currPoint)!;
        _groudPosition = _currPoint.GetRandomPosition();
        var seconds = Vector3.Distance(_groudPosition, Object.Position) * FlyTimeRate;
        Object.RunActions(
            new KKEaseSineInOut(new KKMoveTo(seconds, _groudPosition)), new KDelayTime(seconds), new VaxoCallFunc(FlyFinish));
    }

    private void FlyFinish() => CurrState = _currPoint.isIdlePoint ? BeeState.Idle : BeeState.FlyIdle;
}
