namespace orvel.game;

/// <summary>
/// Two feet that rise and fall with those that are drawn, for whoever asks how high they are: on dry sand, and in sight.
/// </summary>
internal sealed class FigureFeet : Component
{
    private const string Near = "footNear", Far = "footFar";

    public required MapCharactorObject Person { get; init; }

    public required IReadOnlyList<Rect> Sand { get; init; }

    public required SceneObject Left { get; init; }

    public required SceneObject Right { get; init; }

    private SkeletonRenderer Figure => Person.figure.Skeleton;

    protected override void OnLateUpdate(float delta)
    {
        // The drawing looks right. Its near foot is then the right one.
        Place(Left, Figure.FlipX ? Near : Far);
        Place(Right, Figure.FlipX ? Far : Near);
    }

    /// <summary>A step ahead leads half as far down the picture as across, or up where one sees the back.</summary>
    private void Place(SceneObject foot, string bone)
    {
        var now = Figure.LocalBone(bone);
        var isAway = Figure.CurrentAnimation.EndsWith("_back", StringComparison.Ordinal);
        var lift = now.Y + (now.X * (isAway ? -0.5f : 0.5f)) - HeightAtRest(bone);
        var ankle = (HeightAtRest(Near) + HeightAtRest(Far)) / 2;
        var drawn = new Vector3(Figure.FlipX ? -now.X : now.X, now.Y - lift - ankle, 0) / 100 * Figure.Object.LocalScale;
        var onGround = Person.Object.Position + drawn;
        foot.Position = Ground.Under(new(onGround.X, onGround.Y)) + (IsOnSand() ? Ground.Up * (lift / 100) : default);
        foot.Rotation = Ground.Rotation * Angles.FromEuler(new(0, Person.walker.Facing, 0));
    }

    private bool IsOnSand()
    {
        if (Person._waterEffect?.ActiveSelf == true || !Figure.Enabled) return false;
        for (var i = 0; i < Sand.Count; i++)
        {
            if (Sand[i].Contains(Person.walker.Place)) return true;
        }

        return false;
    }

    private float HeightAtRest(string bone)
    {
        var rest = Figure.Data.Bones[Figure.Data.FindBone(bone)].Rest;
        return rest.Y + (rest.X / 2);
    }
}
