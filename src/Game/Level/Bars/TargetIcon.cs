namespace orvel.game;

/// <summary>The picture of a target on an interface: the very piece that is collected, in the state in which it counts.</summary>
internal static class TargetIcon
{
    /// <summary>One cell of a piece's art, and of the art of what hides in the board.</summary>
    private const float ArtPixels = 164, HiddenPixels = 100;

    /// <summary>
    /// The skin or the animation of a piece that is drawn otherwise as an icon. Where several kinds share a skeleton, the skin
    /// bears the kind's name too, such as "IceLayer_icon".
    /// </summary>
    private const string Own = "icon";

    public static SceneObject CreateTargetSpine(TargetModel target, SceneObject parent, float size)
    {
        var icon = new SceneObject("Icon", parent);
        icon.GetUiRect().Place(0, 0, size, size);
        var sample = CreateSample(target);
        if (sample?.GetComponentInChildren<SkeletonRenderer>(true) is { } piece)
        {
            var art = new SceneObject("Art", icon);
            var pixels = PixelsOf(target);
            art.LocalScale = new(size / pixels, size / pixels, 1);
            var ofKind = $"{piece.Skin.Split('_')[0]}_{Own}";
            var shown = art.AddComponent(new SkeletonRenderer
            {
                Skeleton = piece.Skeleton,
                Skin = piece.Skins.Select(skin => skin.Name).FirstOrDefault(name => name == Own || name == ofKind) ?? piece.Skin,
                FirstAnimation = piece.Has("still") ? "still" : "",
            });

            // On a track of its own it lasts whatever the icon plays.
            if (piece.Has(Own)) shown.Play(Own, track: 1);
        }
        else
        {
            icon.AddImage("Sign", AssetStore.Current.Sprite("board/sign"), 0, 0, size, size);
            icon.AddText("Text", target.resource, 0, 0, size * 0.85f, size * 0.6f, size * 0.25f);
        }

        sample?.DestroyNow();
        return icon;
    }

    public static TargetType TypeOf(TargetModel target) => target.type switch
    {
        ItemType.Addition => TargetType.Tile,
        ItemType.Collection => TypeOf((CollectionType)target.subType),
        ItemType.Element => TypeOf((ElementType)target.subType),
        _ => TargetType.None,
    };

    private static TargetType TypeOf(CollectionType hidden) => hidden switch
    {
        CollectionType.Antique => TargetType.Antique,
        CollectionType.ToyUnicorn => TargetType.Envelope,
        CollectionType.Mice => TargetType.Mice,
        _ => TargetType.None,
    };

    /// <summary>Most bear the name of the kind.</summary>
    private static TargetType TypeOf(ElementType piece) => piece switch
    {
        ElementType.EndlessWell => TargetType.EndlessWall,
        ElementType.Jelly or ElementType.Bomb => TargetType.None,
        _ => Enum.TryParse<TargetType>(piece.ToString(), out var namesake) ? namesake : TargetType.None,
    };

    private static float PixelsOf(TargetModel target) => (target.type, target.subType) switch
    {
        (ItemType.Collection, (int)CollectionType.Bear) => HiddenPixels * 2,
        (ItemType.Collection, _) => HiddenPixels,
        (ItemType.Element, var kind) => ArtPixels * CellsOf((ElementType)kind),
        _ => ArtPixels,
    };

    private static float CellsOf(ElementType piece) =>
        ElementKinds.Of(piece).IconCells ?? Math.Max(1, ElementRules.Of(piece).Span);

    private static SceneObject? CreateSample(TargetModel target) => target.type switch
    {
        // What flies is not what the player must hit.
        ItemType.Element when ElementKinds.Of((ElementType)target.subType).FlyingArt != null => AssetUtility.CreateElement(
            new((ElementType)target.subType), false)?.Object,
        ItemType.Element => AssetUtility.CreateFlyingTargetByTargetModel(target, null)
            ?? AssetUtility.CreateElement(new((ElementType)target.subType, color: target.color), false)?.Object,
        ItemType.Addition => CreateLayer((AdditionType)target.subType),
        ItemType.Obstacle => AssetUtility.CreateObstacle(
            new((ObstacleType)target.subType, GameConfig.GetMaxHP((ObstacleType)target.subType), 1, 1, ElementColor.Red),
            false)?.Object,
        ItemType.Collection => AssetUtility.InstantiatePrefab("Level/Collections/" + (CollectionType)target.subType),
        ItemType.Jam => CreateJam(),
        _ => null,
    };

    private static SceneObject? CreateLayer(AdditionType type) =>
        AdditionModel.Factory.Create(type, GameConfig.GetMaxHP(type), 1, 1) is { } layer
            ? AssetUtility.CreateAddition(layer, false)?.Object
            : null;

    private static SceneObject? CreateJam()
    {
        var jam = AssetUtility.InstantiatePrefab("Level/Additions/SpineAddition");
        jam?.InitSpineAnim("Jam_1", "", false);
        return jam;
    }
}
