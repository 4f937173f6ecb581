namespace orvel.game;

/// <summary>The picture of a target on an interface: the very piece that is collected, in the state in which it counts.</summary>
internal static class TargetIcon
{
    /// <summary>A piece's art is larger than its cell by so much.</summary>
    private const float ArtPixels = 164;

    public static SceneObject Create(TargetModel target, SceneObject parent, float size)
    {
        var icon = new SceneObject("Icon", parent);
        icon.GetUiRect().Place(0, 0, size, size);
        var sample = CreateSample(target);
        if (sample?.GetComponentInChildren<SkeletonRenderer>(true) is { } piece)
        {
            var art = new SceneObject("Art", icon);
            art.LocalScale = new(size / ArtPixels, size / ArtPixels, 1);
            art.AddComponent(new SkeletonRenderer { Skeleton = piece.Skeleton, Skin = piece.Skin, FirstAnimation = piece.Has("still") ? "still" : "" });
        }
        else
        {
            icon.AddImage("Sign", AssetStore.Current.Sprite("board/sign"), 0, 0, size, size);
            icon.AddText("Text", target.resource, 0, 0, size * 0.85f, size * 0.6f, size * 0.25f);
        }

        sample?.DestroyNow();
        return icon;
    }

    private static SceneObject? CreateSample(TargetModel target) => target.type switch
    {
        ItemType.Element => AssetUtility.CreateFlyingTargetByTargetModel(target, null)
            ?? AssetUtility.CreateElement(new((ElementType)target.subType, color: target.color), false)?.Object,
        ItemType.Addition when AdditionModel.Create((AdditionType)target.subType, 1, 1, 1) is { } layer =>
            AssetUtility.CreateAddition(layer, false)?.Object,
        ItemType.Obstacle => AssetUtility.CreateObstacle(
            new((ObstacleType)target.subType, 1, 1, 1, ElementColor.None), false)?.Object,
        ItemType.Collection => AssetUtility.InstantiatePrefab("Level/Collections/" + (CollectionType)target.subType),
        ItemType.Jam => CreateJam(),
        _ => null,
    };

    private static SceneObject? CreateJam()
    {
        var jam = AssetUtility.InstantiatePrefab("Level/Additions/SpineAddition");
        jam?.InitSpineAnim("Jam_1", "", false);
        return jam;
    }
}
