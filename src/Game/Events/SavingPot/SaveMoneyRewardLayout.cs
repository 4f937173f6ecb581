namespace orvel.game;

/// <summary>
/// Finds room for the pot on the reward panel: right of it where the window is wide, below it in a tall one. Lengths are units of
/// the panel's content.
/// </summary>
internal sealed class SaveMoneyRewardLayout : Component
{
    private static readonly Vector2 NeedsBeside = new(1900, 1080), NeedsBelow = new(1080, 1500);

    /// <summary>So far up the panel goes to make room below it.</summary>
    private const float Lift = 225;

    private SquareFit? _fit;
    private bool? _isBelow;

    public required SceneObject Gauge { get; init; }

    /// <summary>What is still to drop into the pot.</summary>
    public required SceneObject Gain { get; init; }

    public required SceneObject FullSeal { get; init; }

    public void Join(UILevelReward panel)
    {
        _fit = panel.mainContent.GetComponent<SquareFit>();
        Arrange();
    }

    protected override void OnLateUpdate(float delta)
    {
        Arrange();
        if (_fit.OrNull()?.Object is { } content) Place(content, new(0, _isBelow == true ? Lift * content.LocalScale.Y : 0));
    }

    private void Arrange()
    {
        var window = World.Screen.Size;
        var isBelow = window.X * NeedsBelow.Y < window.Y * NeedsBeside.X;
        if (_fit == null || isBelow == _isBelow) return;
        _isBelow = isBelow;
        _fit.Needs = isBelow ? NeedsBelow : NeedsBeside;
        Place(Object, isBelow ? new(0, -625) : new(690, -130));
        Place(Gauge, isBelow ? new(340, -350) : default);
        Gauge.LocalScale = isBelow ? new(0.85f, 0.85f, 1) : Vector3.One;
        Place(Gain, isBelow ? new(-350, -130) : new(-1390, -60));
        Place(FullSeal, isBelow ? new(400, -90) : new(100, 260));
    }

    private static void Place(SceneObject part, Vector2 place) => part.GetUiRect().AnchoredPosition = place;
}
