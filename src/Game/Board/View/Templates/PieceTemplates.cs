namespace orvel.game;

/// <summary>
/// The art of everything that lies on a board. Sweets and special pieces have skeletons of their own; all else takes
/// "content/skeletons/obstacles" by the name of its kind: "waffle" for a Waffle, "miceBox" for a MiceBox. What nobody has drawn
/// yet shows as a sign with its name.
/// </summary>
public sealed class PieceTemplates : TemplateBook
{
    private const float CellPixels = 164;

    private static readonly ElementType[] Trains = [ElementType.TrainStation, ElementType.TrainCarriage];

    /// <summary>Templates besides pieces: path, skeleton and how many cells it covers.</summary>
    private static readonly (string Path, string Skeleton, int Span)[] Others =
    [
        ("Level/Additions/SpineAddition", "obstacles/addition", 1),
        ("Level/Additions/RedCarpetAddition", "obstacles/redCarpet", 1),
        ("Level/TrainTracks/RoadNodeNormal", "obstacles/roadNormal", 1),
        ("Level/TrainTracks/RoadNodeTurn", "obstacles/roadTurn", 1),
        ("Level/Conveyor/ConveyorForward", "obstacles/conveyorForward", 1),
        ("Level/Conveyor/ConveyorTurn", "obstacles/conveyorTurn", 1),
        ("Level/Elements/BarrierWall", "obstacles/barrierWall", 1),
        ("Level/Elements/SpineCurtain", "obstacles/curtain", 3),
        ("Level/Elements/SpineButtonLine", "obstacles/buttonLine", 1),
        ("Level/Obstacles/ChainLink", "obstacles/chainLink", 1),
        ("Level/Elements/MusicNote", "obstacles/musicNote", 1),
        ("Level/OutElements/SpineOutBubbleNozzle", "obstacles/outBubbleNozzle", 1),
        ("Level/OutElements/Teleporters", "obstacles/teleporters", 1),
        ("Level/OutElements/ArrowDown", "obstacles/exit", 1),
        ("Level/Effect/HoneyExplode", "obstacles/honeyExplode", 1),
    ];

    public override void Register(TemplateSet templates)
    {
        templates.Register("Level/Elements/SpineBrick", root => BoardTemplates.AddSkeleton(root, "pieces/brick"));
        templates.Register("Level/Elements/SpineNewBomb", BuildSpecial);
        templates.Register("Level/Elements/BigBomb2x2", root => BuildArt(root, "obstacles/bigBomb", 2));
        foreach (var type in Enum.GetValues<ElementType>())
        {
            if (type is ElementType.None or ElementType.Jelly or ElementType.Bomb || Trains.Contains(type)) continue;
            var span = type == ElementType.Treasure ? 1 : Math.Max(1, (int)ElementKind.Of(type).Span);
            templates.Register(
                AssetUtility.ElementPath(type), root => BuildArt(root, "obstacles/" + SkeletonOf(type.ToString()), span));
        }

        templates.Extend(AssetUtility.ElementPath(ElementType.FlyMob), static root =>
            root.AddComponent(new FlyMobAnimParticleController { flyParticleHolder = new("flyParticleHolder", root) }));
        foreach (var side in (ReadOnlySpan<string>)["Left", "Up", "Right", "Down"])
            templates.Register(
                ElementModel.PRE_RES_PATH + "TrainStation_" + side, root => BuildArt(root, "obstacles/trainStation", 1));
        foreach (var part in (ReadOnlySpan<string>)["TrainCarriage_Head", "TrainCarriage_Tail"])
            templates.Register(ElementModel.PRE_RES_PATH + part, root => BuildArt(root, "obstacles/" + SkeletonOf(part), 1));
        foreach (var type in Enum.GetValues<ObstacleType>().Where(type => type != ObstacleType.None))
            templates.Register("Level/Obstacles/" + type, root => BuildArt(root, "obstacles/" + SkeletonOf(type.ToString()), 1));
        foreach (var type in Enum.GetValues<CollectionType>().Where(type => type != CollectionType.None))
            templates.Register(
                "Level/Collections/" + type, root => BuildArt(root, "obstacles/" + SkeletonOf(type.ToString()), 1, 100));
        foreach (var (path, skeleton, span) in Others) templates.Register(path, root => BuildArt(root, skeleton, span));
        for (var mask = 1; mask < 16; mask++)
        {
            var corner = mask;
            templates.Register(
                "Level/RedCarpetSmooth/RedCarpetSmooth" + mask, root => BuildCorner(root, "board/carpet" + corner));
            templates.Register("Level/Foam/Foam" + mask, root => BuildCorner(root, "board/foam" + corner));
        }
    }

    /// <summary>Sparks fly from the fuse of the bomb and from the wick of the keg, wherever these swing to.</summary>
    private static void BuildSpecial(SceneObject root)
    {
        var skeleton = BoardTemplates.AddSkeleton(root, "pieces/special");
        foreach (var bone in (ReadOnlySpan<string>)["fuse", "wick"])
        {
            var sparks = new SceneObject(bone, root);
            sparks.SetActive(false);
            sparks.AddComponent(new BoneFollower { Skeleton = skeleton, Bone = bone, FollowsAngle = false });
            sparks.AddComponent(new ParticleSystem { Effect = "board/fuse" });
        }
    }

    private static string SkeletonOf(string kind) => char.ToLowerInvariant(kind[0]) + kind[1..];

    private static void BuildArt(SceneObject root, string skeleton, int span, float cellPixels = CellPixels)
    {
        if (AssetStore.Current.HasSkeleton(skeleton)) BoardTemplates.AddSkeleton(root, skeleton);
        else BuildSign(root, skeleton[(skeleton.IndexOf('/') + 1)..], span * cellPixels / 100);
    }

    /// <summary>A plain sign with a name, so that a level with it opens and can be played.</summary>
    private static void BuildSign(SceneObject root, string name, float size)
    {
        root.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("board/sign")) { Size = new(size, size) });
        var caption = new SceneObject("name", root) { LocalPosition = new(0, 0, -0.000001f), LocalScale = new(0.01f, 0.01f, 1) };
        var label = (Label)caption.AddComponent(new Label { Text = name, Size = 30, Color = Color.Hex("#5a3a1c"), Fits = true });
        label.Rect.SizeDelta = new(size * 88, size * 60);
    }

    /// <summary>What joins over cells has a picture for each point where they meet.</summary>
    private static void BuildCorner(SceneObject root, string sprite) =>
        root.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite(sprite)));
}
