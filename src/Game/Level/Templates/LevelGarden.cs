namespace orvel.game;

/// <summary>
/// The picture behind the board, with blossoming branches before it. It goes along with the camera and covers windows of every
/// shape.
/// </summary>
internal static class LevelGarden
{
    private const string Layer = "Background";
    private const float SwayTime = 2.6f;
    private const float Sway = 1.1f;
    private const int Shore = 5, Night = 6;

    /// <summary>One for each chapter, with the light that falls on the branches there.</summary>
    private static readonly (string Picture, string Light)[] Places =
    [
        ("scenes/garden", "#ffffff"), ("scenes/orchard", "#ffffff"), ("scenes/pond", "#ffffff"), ("scenes/meadow", "#ffe0c0"),
        ("scenes/wood", "#ffb060"), ("scenes/shore", "#ffffff"), ("scenes/night", "#7880c8"),
    ];

    /// <summary>Levels beyond the last chapter, such as the bonus levels, are played in the first one's garden.</summary>
    public static void Build(SceneObject holder, int level = 1)
    {
        var chapter = level > 1 ? OrvelCore.OrvelCnfManager.Instance.getLevelChapter().Count(end => end < level) : 0;
        var place = GameManager.Instance?.CurrLevelStatus?.IsBeachActivityLevel() == true ? Shore : chapter % Places.Length;
        var (picture, light) = Places[place];
        var garden = new SceneObject("Garden", holder) { LocalPosition = new(0, 0, 50) }
            .AddComponent(new SpriteRenderer(AssetStore.Current.Sprite(picture)) { SortingLayer = Layer });
        garden.Object.AddComponent<BackgroundAdapter>();
        if (place == Night) AddFairy(holder);
        if (HasCurtains(level)) AddCurtain(holder, garden);
        holder.AddComponent(
            new LevelBgAdapter { rightTop = AddBranch(holder, 1, light), leftTop = AddBranch(holder, -1, light) });
    }

    /// <summary>She comes out at night, and flies in beside the goals.</summary>
    private static void AddFairy(SceneObject holder)
    {
        var fairy = new SceneObject("fairyEnter", holder)
        {
            LocalPosition = new(3.4f, 3.9f, 20),
            LocalScale = new(1.7f, 1.7f, 1),
        };
        fairy.AddComponent(new SkeletonRenderer { Skeleton = "obstacles/fairy" });
        fairy.SetActive(false);
    }

    private static bool HasCurtains(int level) => GameConfig.Instance.GetLevel(level)?.seeds is [var seed, ..]
        && seed.grids.Exists(board => board.cells.Any(row => row.Any(cell => cell?.curtain != null)));

    /// <summary>A board with curtains of its own is a stage: the large one opens with the level.</summary>
    private static void AddCurtain(SceneObject holder, SpriteRenderer garden)
    {
        var stage = new SceneObject("CurtainView", holder) { LocalPosition = new(0, 0, 48) };
        stage.AddComponent(new BackgroundAdapter { sprite = garden });
        new SceneObject("Curtain", stage).AddComponent(
            new SkeletonRenderer { Skeleton = "level/drapes", FirstAnimation = "still", SortingLayer = Layer, Order = 2 });
    }

    private static LevelBgCorner AddBranch(SceneObject holder, int side, string light)
    {
        var branch =
            new SceneObject(side > 0 ? "RightTop" : "LeftTop", holder)
            {
                LocalPosition = new(0, 0, 49),
                LocalScale = new(side, 1, 1),
            };
        branch.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("level/branch"))
        {
            SortingLayer = Layer, Order = 1, Tint = Color.Hex(light),
        });
        branch.RunAction(new KKRepeatForever(
            new KKEaseSineInOut(new KKRotateTo(SwayTime, 0, 0, Sway)),
            new KKEaseSineInOut(new KKRotateTo(SwayTime, 0, 0, -Sway))));
        var offset = new Vector2(-side * 2.7f, -1.6f);
        return branch.AddComponent(new LevelBgCorner
        {
            OffsetDesignDevice = offset, OffsetLongestDevice = offset,
            OffsetShortestDevice = offset + new Vector2(side * 0.5f, 0.2f),
        });
    }
}
