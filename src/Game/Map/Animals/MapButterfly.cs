/*
 * Lets a butterfly rest and flutter between flowers. Step draws the next action whenever none is
 * running; a rest ends when its animation completes, and a flight is followed by StepFlight, which
 * fits the animation to its phase and direction. The field _isV links the two, since the last
 * direction flown also picks the resting pose.
 */
namespace orvel.game;

/// <summary>A butterfly: it rests on a flower, and half the time flutters on to another.</summary>
public sealed class MapButterfly : MapFlyingAnimal
{
    private const float FlyTimeRate = 0.5f;

    private static readonly string[] Skins = ["hudie_1", "hudie_2", "hudie_3", "hudie_4"];

    // Each for a way that leads rather up or down the screen, and rather across it.
    private static readonly (string V, string H) IdelAnim = ("moren_0", "moren_90"),
        QuicklyFlyAnim = ("qiluo_0", "qiluo_90"), FlyAnim = ("fei_0", "fei_90");

    private MapAnimalArea _mapAnimalArea = null!;
    private MapButterflyPoint _currPoint = null!;
    private bool _isV;

    public void Init(MapAnimalArea mapAnimalArea)
    {
        _mapAnimalArea = mapAnimalArea;
        skeleton.Skin = Skins[GenerateSkinIndex()];
        _isV = Chance.Int(0, 100) % 2 == 0;
        // Never null here, because AddMapButterfly needs more points than butterflies.
        Settle(_currPoint = mapAnimalArea.GetRandomMapButterflyPoint(null)!);
    }

    public void Step()
    {
        if (!IsAction) RandomAction();
        else if (IsInAir) StepFlight();
    }

    public override Vector3 CheckPositon() => GroundPosition;

    protected override void OnComplete(SkeletonPlay play)
    {
        // The name still matches at the end of a rest, since _isV changes only in flight.
        if (!IsInAir && play.Animation == Variant(IdelAnim)) SetAction(false);
    }

    protected override void Fly()
    {
        _currPoint = _mapAnimalArea.GetRandomMapButterflyPoint(_currPoint)!;
        var way = TakeOff(_currPoint.GetRandomPosition());
        var takeOff = Chance.Float(0.2f, 0.5f);
        var fall = Chance.Float(0.2f, 0.5f);
        var between = way.Length() * FlyTimeRate;
        // For 4 units with 0.3 seconds of take-off and 0.4 of fall, the phases are (0.3, 2.3) and
        // the flight lasts 2.7 seconds.
        Phases = (takeOff, takeOff + between);
        PlayAnim(Variant(QuicklyFlyAnim));
        Glide("Butterfly_Glide_2d", way, takeOff + between + fall, 0.3f, 1.2f);
    }

    private string Variant((string V, string H) anim) => _isV ? anim.V : anim.H;

    /// <summary>The colours are dealt in turn, over all areas.</summary>
    private int GenerateSkinIndex()
    {
        var dealt = World.Single<Dealt>();
        // The first butterfly draws a skin by chance and later ones count on from it, so after 3
        // comes 0.
        return dealt.Index = dealt.Index < 0 ? Chance.Int(0, Skins.Length) : (dealt.Index + 1) % Skins.Length;
    }

    private void RandomAction()
    {
        if (Chance.Int(0, 50) < 25)
        {
            Fly();
            return;
        }

        UpdateOrder();
        SetAction(true);
        PlayAnim(Variant(IdelAnim));
    }

    private void StepFlight()
    {
        if (TakeMovement() is var moved && moved == Vector2.Zero) return;
        HeadAlong(moved);
        // Set before Variant reads it: a movement of (0.3, -0.5) counts as vertical, and equal
        // parts count as across.
        _isV = Math.Abs(moved.X) < Math.Abs(moved.Y);
        var anim = Variant(FlightTime < Phases.TakeOffEnds || FlightTime > Phases.FallBegins ? QuicklyFlyAnim : FlyAnim);
        if (skeleton.CurrentAnimation != anim) PlayAnim(anim);
    }

    private sealed class Dealt
    {
        /// <summary>
        /// Below zero means that no skin has been dealt yet.
        /// </summary>
        public int Index { get; set; } = -1;
    }
}
