/*
 * Follow puts the thing at the place that PlaceOn finds on the person's skeleton, then takes over
 * his sorting order and whether he is seen. It runs in each late update and can be called directly
 * to place the thing at once.
 */
namespace orvel.game;

/// <summary>Keeps a thing of a scene on somebody, wherever he goes and whatever he does.</summary>
public sealed class CarriedProp : Component
{
    private const string Hand = "toolNear", Head = "head";
    private const float UnitsOfAFigure = 100;

    public required MapCharactorObject Person { get; init; }

    /// <summary>True for his hand, false for the top of his head.</summary>
    public required bool IsInHand { get; init; }

    /// <summary>Animals carry everything on their heads.</summary>
    public static Vector3 PlaceOn(MapCharactorObject person, bool isInHand)
    {
        var body = person.figure.Skeleton;
        if (isInHand && body.TryGetBone(Hand, out var hand)) return hand.Translation;
        if (!body.TryGetBone(Head, out var head)) return person.headRoot.Position;
        // The head root's height is turned into the skeleton's units, less what the bones reach at
        // rest: 2 at scale 0.5 gives 400, and with 300 at rest the thing sits 100 along the head
        // bone's own Y.
        var height = person.headRoot.LocalPosition.Y / body.Object.LocalScale.Y * UnitsOfAFigure;
        return Vector3.Transform(new(0, height - HeightAtRest(body), 0), head);
    }

    public void Follow()
    {
        if (!Person.Exists()) return;
        Object.Position = PlaceOn(Person, IsInHand);
        var picture = GetComponent<SpriteRenderer>()!;
        // A thing in the hand is drawn behind him when the X and Y of his direction add up to more
        // than 0.
        var isBehind = IsInHand && Vector2.Dot(Ground.Towards(Person.Stance.Facing), Vector2.One) > 0;
        picture.Order = Person.GetComponent<SortingGroup>()!.Order + (isBehind ? -1 : 1);
        picture.Enabled = Person.Object.IsActive;
    }

    protected override void OnLateUpdate(float delta) => Follow();

    private static float HeightAtRest(SkeletonRenderer body)
    {
        var height = 0f;
        for (var bone = body.Data.FindBone(Head); bone >= 0; bone = body.Data.Bones[bone].Parent)
        {
            height += body.Data.Bones[bone].Rest.Y;
        }

        return height;
    }
}
