/*
 * Checks how rewards fly from an icon to their counter. The constructor builds a camera, a canvas
 * and a coin icon, and registers the test itself as the IRewardCounters, so the flights ask it for
 * their goal and report to it. Fly sends out copies of the icon below Effect/flyPropsHolder.
 * Reports and callbacks go to Calls together, so one list shows their order.
 */
namespace Game.Tests.Animation;

public sealed class RewardFlightTests : ActionTestBase, IRewardCounters
{
    private readonly SceneObject _canvas;
    private readonly SceneObject _coins;

    public RewardFlightTests()
    {
        AssetStore.Use(FileAssetStore.Find());
        TemplateBook.RegisterAll(World);
        new SceneObject("camera").AddComponent<Camera>();
        _canvas = new SceneObject("UI");
        _canvas.AddComponent<Canvas>();
        _coins = _canvas.AddImage("coins", null, 400, 300, 50, 50).Object;
        _ = FlyPropsManager.current;
        World.SetSingle<IRewardCounters>(this);
    }

    SceneObject? IRewardCounters.GetIcon(SysteItemType type) =>
        type is SysteItemType.Diamond or SysteItemType.Star ? _coins : null;

    void IRewardCounters.AddDelayInfo(SysteItemType type, int num, float delay) => Calls.Add($"{num} {type} in {delay:0.00}");

    /// <summary>
    /// Each copy gets the whole part and the last one the rest as well: 50 over 8 copies is 6 each,
    /// and the last takes 50 - 7 * 6 = 8. Three over four copies leaves 0, 0, 0 and 3.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 0 })]
    [InlineData(1, new[] { 1 })]
    [InlineData(3, new[] { 0, 0, 0, 3 })]
    [InlineData(5, new[] { 1, 1, 1, 2 })]
    [InlineData(50, new[] { 6, 6, 6, 6, 6, 6, 6, 8 })]
    public void Coins_are_split_into_a_stream(int num, int[] expected) => Assert.Equal(expected, FlyPropsManager.SplitCoins(num));

    [Fact]
    public void A_reward_lands_on_its_counter_and_leaves_nothing_behind()
    {
        var icon = AddIcon(new FlyProp(), new(SysteItemType.Star, 0, 2));
        icon.Fly(() => Calls.Add("there"), () => Calls.Add("landed"));
        // Both entries come within Fly: the counter is told at once how long to wait before it
        // adds the number.
        Assert.Equal(["there", "2 Star in 0.95"], Calls);
        World.Run(0.9);
        var flying = _canvas.Find("Effect/flyPropsHolder/propHolder/icon(Clone)")!;
        Assert.True(Vector3.Distance(_coins.Position, flying.Position) < 0.6f, $"{flying.Position}, not {_coins.Position}");
        World.Run(0.2);
        Assert.Equal("landed", Calls[^1]);
        Assert.Empty(_canvas.Find("Effect/flyPropsHolder")!.Children);
        // The copy changed its size on the way; the icon it was made from must not.
        Assert.Equal(Vector3.One, icon.Object.LocalScale);
    }

    [Fact]
    public void Boosters_shrink_into_the_lower_right_corner()
    {
        // No counter is known for a Prop, so it heads for the corner, and "landed" stays the only
        // entry.
        AddIcon(new FlyProp(), new(SysteItemType.Prop, PropsType.Spoon, 1)).Fly(null, () => Calls.Add("landed"));
        World.Run(0.93);
        var flying = _canvas.Find("Effect/flyPropsHolder/propHolder/icon(Clone)")!;
        Assert.True(
            flying.Position is { X: > 8, Y: < -4 } && flying.LocalScale.X < 0.35f, $"{flying.Position}, {flying.LocalScale}");
        World.Run(0.1);
        Assert.Equal(["landed"], Calls);
    }

    [Fact]
    public void A_reward_jumps_out_from_the_start_however_long_it_has_waited()
    {
        var icon = AddIcon(new FlyPropJumpOut { jumpOutTarget = _coins }, new(SysteItemType.Star, 0, 1));
        // The wait before Fly must not count as flight time, or the copy would already be far
        // along at the first check.
        World.Run(5);
        icon.Fly(() => Calls.Add("there"), () => Calls.Add("landed"));
        var flying = _canvas.Find("Effect/flyPropsHolder/propHolder/icon(Clone)")!;
        World.Run(0.05);
        Assert.True(Vector3.Distance(flying.Position, icon.Object.Position) < Vector3.Distance(flying.Position, _coins.Position));
        World.Run(1.5);
        Near(_coins.Position, flying.Position, 0.01f);
        // The copy rests on the jump-out target first; the counter hears of it only when the
        // second flight begins.
        Assert.Empty(Calls);
        World.Run(1.2);
        Assert.Equal(["1 Star in 0.95", "landed"], Calls);
    }

    [Fact]
    public void Coins_that_jump_out_first_fly_one_copy_each()
    {
        var icon = (FlyPropJumpOut)AddIcon(
            new FlyPropJumpOut { jumpOutTarget = _coins, stillTimeBeforeFly = 0.2f }, new(SysteItemType.Diamond, 0, 5));
        icon.Fly(() => Calls.Add("all left"), () => Calls.Add("landed"));
        World.Run(0.9);
        // Five coins go as 1, 1, 1 and 2, and each copy reports by itself, 0.1 s after the one
        // before.
        Assert.Equal(["1 Diamond in 0.75", "1 Diamond in 0.85", "1 Diamond in 0.95", "2 Diamond in 1.05"], Calls);
        World.Run(2);
        // However many copies fly, each callback comes once, and landing is last.
        Assert.Equal(["all left", "landed"], Calls.Skip(4));
        Assert.Empty(_canvas.Find("Effect/flyPropsHolder")!.Children);
        Assert.True(icon.Exists());
    }

    /// <summary>Boxes make themselves smaller or larger to fit the window; the rows keep their places in it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(0.5f)]
    public void Five_rewards_come_to_rest_in_two_rows(float scale)
    {
        SystemAwardItem[] items = [.. Enumerable.Range(1, 5).Select(num => new SystemAwardItem(SysteItemType.Star, 0, num))];
        var pivot = _canvas.AddBox("pivot", 0, -300);
        pivot.LocalScale = new(scale, scale, 1);
        var views = MiscUtils.CreateGiftRewards(items, pivot, _canvas.AddBox("middle"), () => Calls.Add("all there"));
        Assert.All(views, view => Assert.False(view.ActiveSelf));
        World.Run(1.35);
        // The callback waits for the last of the five, which settles between 1.35 s and 1.55 s.
        Assert.Empty(Calls);
        World.Run(0.2);
        Assert.Equal(["all there"], Calls);
        var size = _canvas.GetUiRect().Rect.Size;
        // Places as shares of the canvas size, measured from its middle: three in the upper row
        // and two in the lower.
        Vector2[] shares = [new(-0.15f, 0.15f), new(0, 0.15f), new(0.15f, 0.15f), new(-0.075f, -0.05f), new(0.075f, -0.05f)];
        for (var i = 0; i < 5; i++)
        {
            // The pivot lies 300 below the middle, so 300 is added, and its scale is divided out
            // of the local place. At scale 0.5 the 300 becomes 600, and on the screen the row
            // stays put.
            Near(new(((shares[i] * size) + new Vector2(0, 300)) / scale, 0), views[i].LocalPosition, 0.1f);
        }

        Assert.Equal(3, views[2].GetComponentInChildren<FlyProp>()!.item!.num);
    }

    private FlyProp AddIcon(FlyProp fly, SystemAwardItem item)
    {
        // The item is set before the component joins the object, so the reward is known from its
        // start.
        fly.item = item;
        return _canvas.AddImage("icon", null, -300, -200, 80, 80).Object.AddComponent(fly);
    }
}
