namespace orvel.game;

/// <summary>
/// The art of everything that lies on a board. Sweets and special pieces have skeletons of their own; all else takes
/// "content/skeletons/obstacles" by the name of its kind: "waffle" for a Waffle, "miceBox" for a MiceBox. The kind Mob has no
/// picture and shows as a sign with its name.
/// </summary>
public sealed class PieceTemplates : TemplateBook
{
    private const float CellPixels = 164;

    private static readonly ElementType[] Trains = [ElementType.TrainStation, ElementType.TrainCarriage];

    /// <summary>Templates besides pieces: path and skeleton.</summary>
    private static readonly (string Path, string Skeleton)[] Others =
    [
        ("Level/Additions/SpineAddition", "obstacles/addition"),
        ("Level/Additions/RedCarpetAddition", "obstacles/redCarpet"),
        ("Level/TrainTracks/RoadNodeNormal", "obstacles/roadNormal"),
        ("Level/TrainTracks/RoadNodeTurn", "obstacles/roadTurn"),
        ("Level/Conveyor/ConveyorForward", "obstacles/conveyorForward"),
        ("Level/Conveyor/ConveyorTurn", "obstacles/conveyorTurn"),
        ("Level/Elements/BarrierWall", "obstacles/barrierWall"),
        ("Level/Elements/SpineCurtain", "obstacles/curtain"),
        ("Level/Elements/SpineButtonLine", "obstacles/buttonLine"),
        ("Level/Obstacles/ChainLink", "obstacles/chainLink"),
        ("Level/Obstacles/ChainLinkUp", "obstacles/chainLinkUp"),
        ("Level/Elements/MusicNote", "obstacles/musicNote"),
        ("Level/OutElements/SpineOutBubbleNozzle", "obstacles/outBubbleNozzle"),
        ("Level/OutElements/Teleporters", "obstacles/teleporters"),
        ("Level/OutElements/ArrowDown", "obstacles/exit"),
        ("Level/Effect/HoneyExplode", "obstacles/honeyExplode"),
    ];

    public override void Register(TemplateSet templates)
    {
        templates.Register("Level/Elements/SpineBrick", root => BoardTemplates.AddSkeleton(root, "pieces/brick"));
        templates.Register("Level/Elements/SpineNewBomb", BuildSpecial);
        templates.Register("Level/Elements/BigBomb2x2", root => BoardTemplates.AddSkeleton(root, "obstacles/bigBomb"));
        templates.Register(
            ElementKinds.ArtOf(ElementType.Mob), root => BuildSign(root, nameof(ElementType.Mob), CellPixels / 100));
        foreach (var type in Enum.GetValues<ElementType>().Where(IsThing).Except(Trains))
            RegisterThing(ElementKinds.ArtOf(type), type.ToString());
        templates.Extend(ElementKinds.ArtOf(ElementType.FlyMob), static root =>
            root.AddComponent(new FlyMobAnimParticleController { flyParticleHolder = new("flyParticleHolder", root) }));
        foreach (var side in (ReadOnlySpan<string>)["Left", "Up", "Right", "Down"])
            RegisterThing(ElementModel.PRE_RES_PATH + "TrainStation_" + side, "TrainStation");
        foreach (var part in (ReadOnlySpan<string>)["TrainCarriage_Head", "TrainCarriage_Tail"])
            RegisterThing(ElementModel.PRE_RES_PATH + part, part);
        foreach (var type in Enum.GetValues<ObstacleType>().Where(type => type != ObstacleType.None))
            RegisterThing("Level/Obstacles/" + type, type.ToString());
        foreach (var type in Enum.GetValues<CollectionType>().Where(type => type != CollectionType.None))
            RegisterThing("Level/Collections/" + type, type.ToString());
        foreach (var (path, skeleton) in Others) templates.Register(path, root => BoardTemplates.AddSkeleton(root, skeleton));
        for (var mask = 1; mask < 16; mask++)
        {
            var corner = mask;
            templates.Register(
                "Level/RedCarpetSmooth/RedCarpetSmooth" + mask, root => BuildCorner(root, "board/carpet" + corner));
            templates.Register("Level/Foam/Foam" + mask, root => BuildCorner(root, "board/foam" + corner));
        }

        void RegisterThing(string path, string name) =>
            templates.Register(path, root => BoardTemplates.AddSkeleton(root, SkeletonOf(name)));
    }

    /// <summary>It has a skeleton called like its kind.</summary>
    internal static bool IsThing(ElementType type) =>
        type is not (ElementType.None or ElementType.Jelly or ElementType.Bomb or ElementType.Mob);

    internal static string SkeletonOf(string kind) => $"obstacles/{char.ToLowerInvariant(kind[0])}{kind[1..]}";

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

    /// <summary>A plain sign with a name, so that a level with it opens and can be played.</summary>
    private static void BuildSign(SceneObject root, string name, float size)
    {
        root.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("board/sign")) { Size = new(size, size) });
        var caption = new SceneObject("name", root) { LocalPosition = new(0, 0, -0.000001f), LocalScale = new(0.01f, 0.01f, 1) };
        var label = caption.AddComponent(new Label { Text = name, Size = 30, Color = Color.Hex("#5a3a1c"), Fits = true });
        label.Rect.SizeDelta = new(size * 88, size * 60);
    }

    /// <summary>What joins over cells has a picture for each point where they meet.</summary>
    private static void BuildCorner(SceneObject root, string sprite) =>
        root.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite(sprite)));
}
