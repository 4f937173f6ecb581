using System.Globalization;

namespace OrvelCore;

/// <summary>
/// The stones along the garden path, one for each level of the chapter, and the marker above the next one. That leads into its
/// level; the others only show the way.
/// </summary>
public sealed class LevelRoad : Component, IUsesUiRect
{
    private const int UsualLength = 10;
    private const int MostStones = 20;

    /// <summary>Far stones shrink, but their numbers stay easy to read.</summary>
    private const float SmallestStone = 0.8f;
    private const float MostGrowth = 1.6f;
    private const float HopSeconds = 0.55f;

    private readonly List<SceneObject> _stones = [];
    private int _first;
    private int _next;

    /// <summary>The marked stone was clicked, or its marker.</summary>
    public event Action? NextChosen;

    /// <summary>The pattern of all stones.</summary>
    public Image Stone { get; set; } = null!;

    public SceneObject Marker { get; set; } = null!;

    public GardenLight Light { get; set; } = null!;

    /// <summary>The window shows the tall painting.</summary>
    public bool IsTall
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    }

    /// <summary>
    /// Lays the stones of the chapter that holds a level, which is the next one to play. After the last level its chapter stays.
    /// </summary>
    public void Show(int nextLevel)
    {
        _next = nextLevel;
        var shown = Math.Min(nextLevel, GameConfig.Instance.LastReleasedLevel);
        (_first, var last) = ChapterOf(shown);
        Light.Show(OrvelCnfManager.Instance.getLevelChapter().Count(end => end < shown));
        for (var level = _first; level <= last; level++) Lay(level);

        // The nearest stones hide those behind them.
        for (var i = _stones.Count - 1; i >= 0; i--) _stones[i].SiblingIndex = int.MaxValue;
        Marker.SiblingIndex = int.MaxValue;
        Marker.SetActive(HasNext);
        Arrange();
        if (!HasNext) return;
        foreach (var way in (SceneObject[])[StoneOf(_next), Marker.Children[0]])
            way.AddComponent<Button>().Clicked += () => NextChosen?.Invoke();
        Marker.Children[0].RepeatForever(
            new KKEaseSineInOut(new KKMoveBy(0.5f, new(0, 18, 0))), new KKEaseSineInOut(new KKMoveBy(0.5f, new(0, -18, 0))));
    }

    /// <summary>Puts the stones where the painting has its way.</summary>
    private void Arrange()
    {
        if (_stones.Count == 0) return;
        var places = AssetStore.Current.Curves(IsTall ? "tallGardenPath" : "gardenPath");

        // In a narrow window the whole garden is smaller, and its stones make up for that.
        var growth =
            IsTall ? 1 : Math.Clamp(MathF.Sqrt(Screen.Design.X / Screen.Design.Y / World.Screen.Aspect), 1, MostGrowth);
        foreach (var (i, stone) in _stones.Index())
        {
            var share = _stones.Count == 1 ? 0 : i / (_stones.Count - 1f);
            var size = growth * Math.Max(SmallestStone, places["size"].At(share));
            stone.LocalPosition = new(places["x"].At(share), places["y"].At(share), 0);
            stone.LocalScale = new(size, size, 1);
        }

        if (!HasNext) return;
        Marker.LocalPosition = Above(_next);
        Marker.LocalScale = StoneOf(_next).LocalScale;
    }

    /// <summary>The level before turns to gold, the marker hops here, and this one lights up.</summary>
    public void ComeFromBefore()
    {
        if (_next == _first) return;
        Paint(_next - 1, "next");
        if (!HasNext)
        {
            After(0.6, () => Change(_next - 1, "done"));
            return;
        }

        var end = Above(_next);
        Marker.LocalPosition = Above(_next - 1);
        Paint(_next, "locked");
        Marker.RunActions(
            new KDelayTime(0.6f),
            new VaxoCallFunc(() => Change(_next - 1, "done")),
            new KDelayTime(0.25f),
            new KKJumpTo(HopSeconds, end, 90, 1),
            new VaxoCallFunc(() => Change(_next, "next")));
    }

    /// <summary>After the last level there is none to mark.</summary>
    private bool HasNext => _next < _first + _stones.Count;

    /// <summary>The first and the last level of the chapter; beyond the last chapter they go on by tens.</summary>
    private static (int First, int Last) ChapterOf(int level)
    {
        var start = 1;
        foreach (var end in OrvelCnfManager.Instance.getLevelChapter())
        {
            if (level <= end) return Window(level, start, end);
            start = end + 1;
        }

        start += (level - start) / UsualLength * UsualLength;
        return (start, start + UsualLength - 1);
    }

    /// <summary>Long chapters show the part that the player is in.</summary>
    private static (int First, int Last) Window(int level, int start, int end)
    {
        start += (level - start) / MostStones * MostStones;
        return (start, Math.Min(end, start + MostStones - 1));
    }

    private SceneObject StoneOf(int level) => _stones[level - _first];

    private Vector3 Above(int level) => StoneOf(level).LocalPosition + new Vector3(0, 46 * StoneOf(level).LocalScale.Y, 0);

    private void Lay(int level)
    {
        var stone = Stone.Object.Copy(Object);
        stone.Name = $"Stone{level}";
        stone.SetActive(true);
        _stones.Add(stone);
        Paint(level, level.CompareTo(_next) switch { < 0 => "done", 0 => "next", > 0 => "locked" });
        stone.GetComponentInChildren<Label>()!.Text = level.ToString(CultureInfo.InvariantCulture);
    }

    private void Paint(int level, string state) =>
        StoneOf(level).GetComponent<Image>()!.Sprite = AssetStore.Current.Sprite("levelSelect/stone_" + state);

    private void Change(int level, string state)
    {
        // The marker's steps end a frame later than the garden.
        if (IsDestroyed) return;
        Paint(level, state);
        var stone = StoneOf(level);
        stone.RunActions(EffectUtil.CreateJellyAction(stone, 0));
        if (AssetUtility.InstantiatePrefab("Effects/Particle/Gold/Gold_arrived") is not { } burst) return;
        burst.SetParent(stone, false);
        burst.Destroy(1);
    }
}
