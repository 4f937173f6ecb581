/*
 * Drives a door through its states with a timer: Enter sets the state, its animation and its
 * seconds, and OnUpdate picks the next step when they run out. A hit that leaves locks leads
 * through OpenLock back to Still. The last hit leads to OpenDoor, and from there to a flight if
 * ShowCollectAnim has set an index, or else to Eliminate and the door's end. The index must
 * therefore be set before the opening is over.
 */
namespace orvel.game;

/// <summary>A door with a lock for each hit point. Open, it flies to its target, or goes where it counts for none.</summary>
public sealed class ElementDoor : Element
{
    private const string Effects = "Effects/Particle/Door/door_";

    /// <summary>
    /// The target it counts for; a negative value means none.
    /// </summary>
    private int _collectIndex = -1;
    private float _timeLeft;

    internal override ElementLook Look => new(Pool: PoolGroup.Door, PoolIsCounted: false);

    public enum State
    {
        Still,
        Click,
        OpenLock,
        OpenDoor,
        ShowForCollect,
        FlyingToTarget,
        Eliminate,
    }

    public State state { get; private set; }

    protected override bool KeepsPose => true;

    protected override CollectFlight WayToCounter => new(EffectController.CURVE_DOOR_FLY, Trail: CollectFlight.Sparks);

    /// <summary>
    /// With endless time, OnUpdate leaves the door at rest until a click or a hit enters another
    /// state.
    /// </summary>
    public override void ShowStillAnim() => Enter(State.Still, "still_" + model!.hp, float.PositiveInfinity);

    public override void ShowClickAnim()
    {
        if (model!.isDead) return;
        Enter(State.Click, "click", 1);
        // Locks are numbered from 0, so a door with 2 hit points shows lock0 and lock1.
        for (var i = 0; i < model.hp; i++) anim?.Show("lock" + i, "lock" + i);
    }

    /// <summary>It flies once it has opened.</summary>
    public override bool ShowCollectAnim(int index) => (_collectIndex = index) >= 0;

    public override void OnHPChange()
    {
        // Only a loss of hit points opens anything.
        if (model!.hp >= model.lastHp) return;
        SoundManager.Instance?.PlaySoundDoorAndKey(SoundManager.DoorAndKeySoundType.ClearLock);
        if (!model.isDead)
        {
            // Named by the count before the hit: from 3 to 2 plays break_3.
            Enter(State.OpenLock, "break_" + model.lastHp, 1.167f);
            return;
        }

        SoundManager.Instance?.PlaySoundDoorAndKey(SoundManager.DoorAndKeySoundType.OpenDoor, 0.5f);
        grid?.SetBetweenItemTopAndEffect(Object);
        // It leaves the map as soon as it starts to open, while its object lives on for the
        // remaining states.
        grid?.RemoveFromMap(this);
        grid?.scene?.effects.ShowAt(this, Effects + "break_1", 2.5f);
        Enter(State.OpenDoor, "break_1", 1.233f);
    }

    protected override void OnUpdate(float delta)
    {
        _timeLeft -= delta;
        if (_timeLeft >= 0 || model == null) return;
        switch (state)
        {
            case State.OpenDoor when _collectIndex >= 0:
                Enter(State.ShowForCollect, "show", 0.6f);
                break;
            case State.OpenDoor:
                grid?.scene?.effects.ShowAt(this, Effects + "eliminate", 2.5f);
                Enter(State.Eliminate, "eliminate", 0.333f);
                break;
            case State.ShowForCollect:
                Fly();
                break;
            case State.Eliminate:
                DestroySelf();
                break;
            // Click and OpenLock end here, and the still animation is chosen by the hit points
            // left.
            default:
                ShowStillAnim();
                break;
        }
    }

    private void Enter(State next, string animation, float seconds)
    {
        state = next;
        _timeLeft = seconds;
        ShowAnim(animation);
    }

    private void Fly()
    {
        state = State.FlyingToTarget;
        // Keeps OnUpdate from moving the state on during the flight.
        _timeLeft = float.PositiveInfinity;
        if (grid?.scene?.effects is not { } effects) return;

        // Its middle, not its lower left cell, is to meet the counter.
        Object.LocalPosition += childNodeInitLocalPos;
        // The object has just moved by the child's offset, so clearing that offset leaves the
        // picture where it was.
        childNode!.LocalPosition = Vector3.Zero;
        effects.ItemFlyToTargetByAnimCurve(Object, _collectIndex, curveIndex: EffectController.CURVE_DOOR_FLY, inform: true);
        ShowCollectFlyEffect(Object, _collectIndex, EffectController.CURVE_DOOR_FLY, effects);
    }
}
