namespace orvel.game;

/// <summary>
/// Base of birds and butterflies. For a flight the root goes to the world's origin and the skeleton is flown along a curve, flat
/// to the camera and before everything; on landing both come back to the floor.
/// </summary>
public abstract class MapFlyingAnimal : MapAnimal
{
    protected const float SkeletonScale = 0.9f;

    /// <summary>The depth at which it flies: near the camera, but not behind it.</summary>
    private const float FlyZ = -70;

    /// <summary>World units from somebody's middle at which its wings begin to cover him.</summary>
    private const float Reach = 0.9f;

    private static readonly Vector3 AtRest = new Vector3(0, 0.1f, 0) * SkeletonScale;

    private CurveTemplate? _currCurveTemplate;
    private Vector3 _flyPosition;

    public bool IsInAir { get; private set; }

    /// <summary>Where it stands; in a flight, where it will land.</summary>
    public Vector3 GroundPosition { get; protected set; }

    /// <summary>It rests, walks or flies; otherwise it is about to choose.</summary>
    protected bool IsAction { get; private set; }

    /// <summary>Seconds of the flight at which the take-off ends and the landing begins.</summary>
    protected (float TakeOffEnds, float FallBegins) Phases { get; set; }

    protected float FlightTime => _currCurveTemplate?.TimeCount(false) ?? 0;

    public override void OnPointerDown()
    {
        if (IsAction && !IsInAir) Fly();
    }

    protected abstract void Fly();

    /// <summary>Puts it on the floor for the first time.</summary>
    protected void Settle(MapAnimalPoint point)
    {
        Object.Position = GroundPosition = point.GetRandomPosition();
        skeleton.Object.LocalPosition = AtRest;
        Mirror(false, SkeletonScale);
        UpdateOrder();
    }

    /// <summary>Whatever curve was running stops.</summary>
    protected void SetAction(bool value)
    {
        IsAction = value;
        var curve = _currCurveTemplate.OrNull();
        _currCurveTemplate = null;
        curve?.endCallBack = null;
        curve?.isExecute = false;
    }

    protected CurveTemplate CreateCurveTemplate(string name, Vector3 distance, SceneObject target, float seconds, Action ended)
    {
        var curve = _currCurveTemplate = AssetUtility.CreateCurveTemplate(name)!;
        curve.Object.SetParent(Object, false);
        curve.info.distanceX = distance.X;
        curve.info.distanceY = distance.Y;
        curve.info.distanceZ = distance.Z;
        curve.target = target;
        curve.info.duration = seconds;
        curve.endCallBack = ended;
        return curve;
    }

    /// <summary>Leaves the floor for a place, and returns the way there as the camera sees it.</summary>
    protected Vector3 TakeOff(Vector3 landing)
    {
        SetAction(true);
        var start = Object.Position;
        GroundPosition = landing;
        Object.Position = Vector3.Zero;
        IsInAir = true;
        skeleton.Object.LocalPosition = _flyPosition = (start + AtRest) with { Z = FlyZ };
        SetOrder(HomeTemplates.InFront);
        return (landing - start) with { Z = 0 };
    }

    /// <summary>The way bends to either side, by a share between two rates.</summary>
    protected void Glide(string path, Vector3 way, float seconds, float minRate, float maxRate)
    {
        var curve = CreateCurveTemplate(path, way, skeleton.Object, seconds, FlyFinish);
        curve.info.path = 0;
        curve.info.pathRate = Chance.Float(minRate, maxRate) * (Chance.Int(0, 100) % 2 == 0 ? -1 : 1);
        curve.isExecute = true;
    }

    /// <summary>How far it has flown since it was last asked.</summary>
    protected Vector2 TakeMovement()
    {
        var moved = skeleton.Object.LocalPosition - _flyPosition;
        _flyPosition = skeleton.Object.LocalPosition;
        return new(moved.X, moved.Y);
    }

    /// <summary>It flies before everything but people: nobody has a bird in his face.</summary>
    protected void PassBehindPeople()
    {
        var order = HomeTemplates.InFront;
        var place = skeleton.Object.Position;
        if (MapManager.Current is not { } map) return;
        foreach (var person in map.People.Values)
        {
            if (!person.Object.IsActive) continue;
            var foot = person.Object.Position;
            if (Math.Abs(place.X - foot.X) > Reach || place.Y < foot.Y || place.Y > person.headRoot.Position.Y + Reach) continue;
            order = Math.Min(order, person.GetComponent<SortingGroup>()!.Order - 1);
        }

        SetOrder(order);
    }

    /// <summary>In flight it is drawn from above with its head up.</summary>
    protected void HeadAlong(Vector2 moved) => skeleton.Object.LocalAngle = -Ground.FacingOf(moved);

    protected virtual void FlyFinish()
    {
        Object.Position = GroundPosition;
        skeleton.Object.LocalPosition = AtRest;
        IsInAir = false;
        UpdateOrder();
        SetAction(false);
    }
}
