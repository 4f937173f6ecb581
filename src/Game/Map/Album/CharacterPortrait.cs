namespace orvel.game;

/// <summary>
/// Somebody's picture in a frame: the portrait of his dialogues, or his figure from the map where he has none. So nobody needs a
/// drawing of his own for the album. It stands on the lower edge of a frame that is 700 units high.
/// </summary>
public sealed class CharacterPortrait : Component
{
    private static readonly Color Silhouette = Color.Hex("#04102a");

    public required SkeletonRenderer Body { get; init; }

    /// <summary>For somebody who has not been drawn.</summary>
    public required SceneObject Unknown { get; init; }

    public void Show(string id, bool hide)
    {
        var (portrait, figure) = ("portraits/" + id.ToLowerInvariant(), "people/" + id.ToLowerInvariant());
        var (hasPortrait, hasFigure) = (AssetStore.Current.HasSkeleton(portrait), AssetStore.Current.HasSkeleton(figure));
        Unknown.SetActive(!hasPortrait && !hasFigure);
        Body.Object.SetActive(!Unknown.ActiveSelf);
        if (Unknown.ActiveSelf) return;
        (Body.Skeleton, Body.Tint) = (hasPortrait ? portrait : figure, hide ? Silhouette : Color.White);
        (Body.Object.LocalScale, Body.Object.LocalPosition) = hasPortrait ? (Vector3.One, Vector3.Zero) : (new(5.2f, 5.2f, 1), new Vector3(0, 90, 0));
        Body.Play(hasPortrait ? "still" : Figure.Stand, true);
        Body.Speed = hide ? 0 : 1;
    }
}
