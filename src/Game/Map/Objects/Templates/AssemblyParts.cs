namespace orvel.game;

/// <summary>Takes a look apart, so that it can be seen being put together. Nobody has to draw its parts.</summary>
internal static class AssemblyParts
{
    /// <summary>A skeleton that has this animation puts itself together.</summary>
    private const string Assemble = "assemble";

    /// <summary>What is wider than so many world units is a floor or a wall, and is laid strip by strip.</summary>
    private const float WidestFurniture = 4.5f;

    private const int Layers = 4, Strips = 9;

    /// <summary>A copy beside the look, with whatever plays its parts one by one. Without parts it has no such player.</summary>
    public static SceneObject CopyInParts(SceneObject look)
    {
        var copy = look.Copy(look.Parent);
        if (copy.GetComponentInChildren<SpineAnimOneByOne>() != null) return copy;
        if (copy.GetComponent<SpriteRenderer>() is { Sprite: { } sprite } whole)
        {
            // A room is never seen without its floor and walls: they wait in grey for their strips.
            var isWide = sprite.Inner(sprite.Bounds).Width > WidestFurniture;
            whole.Enabled = isWide;
            whole.Grey = 1;
            whole.Order = -1;
            Cut(copy, sprite, whole.SortingLayer, isWide);
        }
        else if (copy.GetComponent<SkeletonRenderer>()?.Has(Assemble) == true)
        {
            copy.AddComponent(new SpineAnimOneByOne { animName = Assemble });
        }

        return copy;
    }

    /// <summary>
    /// The same for a floor or a wall at which somebody works: its strips come within so many seconds, and what it replaces is
    /// seen until then. None for a look that is more than one picture.
    /// </summary>
    public static SceneObject? CopyInStrips(SceneObject look, SceneObject before, float seconds)
    {
        if (look.GetComponent<SpriteRenderer>() is not { Sprite: { } sprite } shown
            || look.GetComponentsInChildren<SkeletonRenderer>(true).Count > 0)
        {
            return null;
        }

        var copy = look.Copy(look.Parent);
        copy.GetComponent<SpriteRenderer>()!.Enabled = false;
        Cut(copy, sprite, shown.SortingLayer, true);
        copy.GetComponent<SpineAnimOneByOne>()!.deltaTime = seconds / Strips;
        before.SetParent(copy, false);
        before.LocalPosition = Vector3.Zero;
        before.GetComponent<Renderer>()?.Order = -1;
        return copy;
    }

    private static void Cut(SceneObject copy, Sprite sprite, string layer, bool isWide)
    {
        var place = sprite.Inner(sprite.Bounds);
        var pixels = sprite.Pixels;
        var count = isWide ? Strips : Layers;
        var share = isWide ? new Vector2(1f / count, 1) : new Vector2(1, 1f / count);
        for (var i = 0; i < count; i++)
        {
            var from = isWide ? new Vector2(i * share.X, 0) : new Vector2(0, i * share.Y);
            var foot = new Vector2(place.X, place.Y) + ((from + new Vector2(share.X / 2, 0)) * place.Size);
            var part = new SceneObject($"Part{i}", copy) { LocalPosition = new(foot, 0) };
            var skeleton =
                part.AddComponent(new SkeletonRenderer { Skeleton = "home/assembly", SortingLayer = layer, Order = count });
            var cut = new Rect(pixels.X + (from.X * pixels.Width),
                pixels.Y + (from.Y * pixels.Height), share.X * pixels.Width, share.Y * pixels.Height);
            var picture = new SceneObject("Picture", part);
            picture.AddComponent(
                new SpriteRenderer(new(sprite.Name, sprite.Texture, cut, new(0.5f, 0), sprite.PixelsPerUnit))
                {
                    SortingLayer = layer,
                    Order = i,
                });
            picture.AddComponent(new BoneFollower { Skeleton = skeleton, Bone = "part", FollowsSize = true });
        }

        copy.AddComponent(new SpineAnimOneByOne { animName = isWide ? "lay" : "stack", deltaTime = isWide ? 0.06f : 0.14f });
    }
}
