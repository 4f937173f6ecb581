/*
 * Registers builders for the level's board, its grid, stamps, curtains, debug marks and border
 * walls. BuildBoard puts the whole board under one root: the shake comes first because the camera
 * and the effects share it, and LevelBoard comes last because it is given the parts made before
 * it. AddSkeleton is the common way to put a skeleton on an object, and the other template books
 * use it too.
 */
namespace orvel.game;

/// <summary>The board of a level with its camera, masks, frame and effects, and the small things that lie on it.</summary>
public sealed class BoardTemplates : TemplateBook
{
    /// <summary>Nine rows fill the height of the picture.</summary>
    public const float BoardScale = 1.14f;

    private const float TouchArea = 30;

    public override void Register(TemplateSet templates)
    {
        templates.Register("Level/Board", BuildBoard);
        // The collider goes on the same object as the grid, which keeps a reference to it.
        templates.Register("Level/Grid/Grid", root =>
            root.AddComponent(
                new Grid { collider = root.AddComponent(new BoxCollider { Size = new(TouchArea, TouchArea) }) }));
        // FirstLoops is off for what happens once, such as a stamp or an entrance; the selection
        // mark below keeps the default.
        templates.Register("Level/Grid/StarStamp", root => AddSkeleton(root, "board/starStamp", "stamp").FirstLoops = false);
        templates.Register("Level/Bg/Curtains", root => AddSkeleton(root, "obstacles/curtain", "open").FirstLoops = false);
        templates.Register("Level/Bg/fairy_Enter", root => AddSkeleton(root, "obstacles/fairy", "appear").FirstLoops = false);
        templates.Register("Level/Grid/SpineSelect", root => AddSkeleton(root, "board/select", "still"));
        (string, string)[] guides = [("arrow", "board/exit"), ("genPoint", "pieces/green"), ("tailPoint", "pieces/red")];
        foreach (var (name, sprite) in guides)
        {
            templates.Register("Level/Grid/Debug/" + name, root =>
                root.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite(sprite)) { Size = new(0.3f, 0.3f) }));
        }

        // The codes run from 1 to 15, one for each set of arms; 0 would be a point with no wall,
        // and has no template.
        for (var code = 1; code < 16; code++)
        {
            // The builder needs a copy: all rounds of the loop share one code variable, which
            // stands at 16 once the loop is over. The path is made at once and may use code
            // itself.
            var ways = code;
            templates.Register("Level/Border/border_" + Convert.ToString(code, 2).PadLeft(4, '0'), root => BuildWall(root, ways));
        }
    }

    /// <summary>
    /// Returns the new renderer, so that a caller can still set its skin, order or looping.
    /// </summary>
    internal static SkeletonRenderer AddSkeleton(SceneObject root, string skeleton, string first = "") =>
        root.AddComponent(new SkeletonRenderer { Skeleton = skeleton, FirstAnimation = first });

    private static void BuildBoard(SceneObject root)
    {
        root.LocalScale = new(BoardScale, BoardScale, 1);
        var shake = new CameraShake();
        shake.Shakes.AddRange([Shake("spoon", 0.09f, 0.14f), Shake("blast", 0.05f, 0.07f), Shake("large blast", 0.12f, 0.16f)]);
        root.AddComponent(shake);

        var camera = root.AddComponent(new GridCamera { cameraShake = shake });
        // It is a child of the board and so takes on the board's scale, but its sorting group
        // draws it in the UI layer.
        var overUi = new SceneObject("UiEffects", root) { LocalPosition = new(0, 0, -20) };
        overUi.AddComponent(new SortingGroup { SortingLayer = "UI", Order = 50 });
        var overBoard = new SceneObject("GridEffects", root);
        var effects = new EffectController { gridEffectsHolder = overBoard, uiEffectsHolder = overUi, cameraShake = shake };
        root.AddComponent(effects);
        root.AddComponent<AnimCurveManager>();
        root.AddComponent(new LevelBoard
        {
            gridsHolder = new SceneObject("Grids", root),
            gridCamera = camera,
            gridMask = new SceneObject("Mask", root).AddComponent(new GridMask { gridCamera = camera }),
            gridMaskForUseProp = new SceneObject("MaskForUseProp", root).AddComponent<GridMaskForUseProp>(),
            gridBorder = new SceneObject("Frame", root).AddComponent(new GridBorder { gridCamera = camera }),
            gridBorderFixed = new SceneObject("FrameOverCells", root).AddComponent<GridBorderFixed>(),
            effects = effects,
        });
    }

    /// <summary>
    /// The three curves start and end at 0, so the camera is back in its place after 0.32. The
    /// shakes differ only in their reach: the large blast has 0.12 across, 0.16 up and half of
    /// that, 0.08, in size.
    /// </summary>
    private static CameraShakeData Shake(string name, float x, float y) => new(name)
    {
        animX = new(new(0, 0), new(0.04f, 1), new(0.1f, -0.8f), new(0.16f, 0.55f), new(0.23f, -0.3f), new(0.32f, 0)),
        animY = new(new(0, 0), new(0.03f, -1), new(0.08f, 0.9f), new(0.14f, -0.6f), new(0.21f, 0.35f), new(0.32f, 0)),
        CameraSize = new(new(0, 0), new(0.05f, -1), new(0.32f, 0)),
        distanceX = x,
        distanceY = y,
        sizeOffset = y / 2,
    };

    /// <summary>A wall goes from a point up, right, down and left: one binary digit for each.</summary>
    private static void BuildWall(SceneObject root, int ways)
    {
        for (var way = 0; way < 4; way++)
        {
            // The highest digit is up, then right, down and left. With ways = 6, or 0110, the
            // tests against 4 and 2 succeed, so the arms point right (-90) and down (-180). The
            // art itself must therefore point up.
            if ((ways & (8 >> way)) == 0) continue;
            var arm = new SceneObject("arm" + way, root) { LocalAngle = way * -90 };
            arm.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("board/wall")));
        }
    }
}
