/*
 * Runs one bird from perch to perch. After Init the area calls Step, which starts an action when
 * the bird is free and otherwise keeps animation, facing and drawing order in line with the
 * running one. A peck ends in OnComplete, a hop in MoveFinish and a flight in FlyFinish, and the
 * next Step then chooses again. A perch set in NextMapBirdPoint goes before any choice by chance.
 */
namespace orvel.game;

/// <summary>A bird: it pecks, hops about its perch, and flies to another when it likes or is startled.</summary>
public sealed class MapBird : MapFlyingAnimal
{
    public const string FallAnim = "luo", TakeOffAnim = "qifei", GlideAnim = "fei", MoveAnim = "di_yidong";

    /// <summary>A way shorter than this may be one jump.</summary>
    private const float IgnoreGlideLength = 5;

    private static readonly string[] PerchedAnims = ["di_1", "di_2", "di_3"];

    /// <summary>Each curve with its seconds for a unit of the way, and how far aside it may go.</summary>
    private static readonly (string Path, float TimeRate, float MinRate, float MaxRate)[] Glides =
    [
        ("Bird_Glide_2d", 0.25f, 0.3f, 1.2f), ("Bird_Glide_2d_8", 2, 0.9f, 1.1f),
        ("Bird_Glide_2d_o", 1.5f, 0.8f, 1.2f), ("Bird_Glide_2d_c", 0.5f, 0.3f, 1.2f),
    ];

    private MapAnimalArea _mapAnimalArea = null!;
    /// <summary>
    /// The perch it sits on or, once Fly has chosen, the one it is heading for.
    /// </summary>
    private MapBirdPoint _currPoint = null!;

    public BirdType birdType { get; private set; }

    public MapAnimalGenerateSource MapAnimalGenerateSource { get; private set; }

    /// <summary>Where it flies as soon as it has done what it is doing.</summary>
    public MapBirdPoint? NextMapBirdPoint { private get; set; }

    /// <summary>Whoever is being welcomed stays where he has landed, in the middle of the picture.</summary>
    private bool IsGreeted => CutsceneManager.IsBlocking && BonusDataManager.Newcomer == this;

    public void Init(MapAnimalArea mapAnimalArea, BirdType type, MapAnimalGenerateSource source)
    {
        _mapAnimalArea = mapAnimalArea;
        birdType = type;
        MapAnimalGenerateSource = source;
        Object.Name = type.ToString();
        // The draw gives null when southPoint is the only perch for this kind, so the bird then
        // starts there.
        Settle(_currPoint = mapAnimalArea.GetRandomMapBirdPoint(null, type) ?? mapAnimalArea.southPoint!);
    }

    public void Step(bool pause)
    {
        // Birds are stepped even in a pause, unlike the other animals: one that is active keeps
        // its drawing order, but starts nothing new.
        if (pause)
        {
            if (Object.ActiveSelf) UpdateOrder();
        }
        else if (!IsAction && NextMapBirdPoint != null) Fly();
        else if (!IsAction) RandomAction();
        else if (IsInAir) StepFlight();
        else StepOnGround();
    }

    /// <summary>Lets it come flying to where it stands, from so far away.</summary>
    public void Arrive(Vector2 from)
    {
        Object.Position = GroundPosition + new Vector3(from, 0);
        Fly(TakeOff(GroundPosition), Glides[0]);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // This rests on the order of BirdType, whose first three are the sparrows. Only real taps
        // sound, because a fright calls OnPointerDown without passing through the listener.
        EventTriggerListener.Get(Object).onDown += _ =>
            SoundManager.Instance?.PlaySound(birdType <= BirdType.YellowSparrow ? "House_Sparrow" : "House_Bird");
    }

    protected override bool Fears(FloorBody body) => base.Fears(body) || body.Tag == DuckMomAnimal.Tag;

    protected override void OnComplete(SkeletonPlay play)
    {
        // Flight and hop animations also complete, but must not free the bird in the middle of its
        // way.
        if (!IsInAir && PerchedAnims.Contains(play.Animation)) SetAction(false);
    }

    protected override void Fly()
    {
        _currPoint = NextMapBirdPoint ?? _mapAnimalArea.GetRandomMapBirdPoint(_currPoint, birdType)!;
        // Used up here, or Step would send it to the same perch again after landing.
        NextMapBirdPoint = null;
        var way = TakeOff(_currPoint.GetRandomPosition());
        // From 5 units on it always glides; below that an odd draw, 50 of 100, still makes it a
        // glide.
        if (way.Length() >= IgnoreGlideLength || Chance.Int(0, 100) % 2 == 1)
        {
            Fly(way, OneOf(Glides));
            return;
        }

        var (path, timeRate, minRate, maxRate) = Glides[0];
        var seconds = way.Length() * timeRate;
        // These limits keep one animation for the whole jump. A way of 4 units takes 1 second:
        // downwards the fall begins at -1, so at once, and otherwise the take-off would end at 2,
        // which is never reached.
        Phases = way.Y < 0 ? (-1, -1) : (seconds + 1, seconds + 1);
        PlayAnim(way.Y < 0 ? FallAnim : TakeOffAnim);
        Glide(path, way, seconds, minRate, maxRate);
    }

    protected override void FlyFinish()
    {
        base.FlyFinish();
        skeleton.Object.LocalAngle = 0;
        // Draws pass over southPoint, so a bird that lands there has been sent off the map and is
        // removed for good.
        if (_currPoint == _mapAnimalArea.southPoint) _mapAnimalArea.RemoveMapBird(this);
    }

    private void Fly(Vector3 way, (string Path, float TimeRate, float MinRate, float MaxRate) glide)
    {
        var takeOff = Chance.Float(0.5f, 1);
        var fall = Chance.Float(0.5f, 1);
        var between = way.Length() * glide.TimeRate;
        // With 0.75 seconds of take-off, 0.5 of fall and 8 units at 0.25, the phases are (0.75,
        // 2.75) and the flight lasts 3.25 seconds.
        Phases = (takeOff, takeOff + between);
        PlayAnim(TakeOffAnim);
        Glide(glide.Path, way, takeOff + between + fall, glide.MinRate, glide.MaxRate);
    }

    private void RandomAction()
    {
        // Flying, hopping and pecking get 25 draws each. A bonus bird does not fly off by itself,
        // so its low draws fall through to hopping, or to pecking where it cannot hop.
        var draw = Chance.Int(0, 75);
        if (draw < 25 && MapAnimalGenerateSource != MapAnimalGenerateSource.BonusLevel) Fly();
        else if (draw < 50 && _currPoint.Jumpable && !IsGreeted) Move();
        else Idel();
    }

    private void Idel()
    {
        SetAction(true);
        PlayAnim(OneOf(PerchedAnims));
        // Only one draw in a hundred makes it look right.
        Mirror(Chance.Int(0, 100) == 2, SkeletonScale);
    }

    private void Move()
    {
        SetAction(true);
        PlayAnim(MoveAnim);
        var way = _currPoint.GetRandomPosition() - Object.Position;
        CreateCurveTemplate("Bird_Jump", way, Object, way.Length() * Chance.Float(1, 1.2f), MoveFinish).isExecute = true;
    }

    private void MoveFinish()
    {
        GroundPosition = Object.Position;
        SetAction(false);
    }

    private void StepFlight()
    {
        var anim = GlideAnim;
        if (FlightTime < Phases.TakeOffEnds) anim = TakeOffAnim;
        else if (FlightTime > Phases.FallBegins) anim = FallAnim;
        if (skeleton.CurrentAnimation != anim)
        {
            PlayAnim(anim);
            skeleton.Object.LocalAngle = 0;
        }

        PassBehindPeople();
        // No movement gives no direction, so the last heading stays.
        if (TakeMovement() is var moved && moved == Vector2.Zero) return;
        if (anim == GlideAnim) HeadAlong(moved);
        else Mirror(moved.X > 0, SkeletonScale);
    }

    private void StepOnGround()
    {
        UpdateOrder();
        if (skeleton.CurrentAnimation != MoveAnim) return;
        // GroundPosition still holds the place of the last step, so the facing must be read before
        // it is updated.
        Mirror(Object.Position.X > GroundPosition.X, SkeletonScale);
        GroundPosition = Object.Position;
    }
}
