/*
 * Makes four reward icons fly out of a box again and again. Build first registers a Counters
 * object with the world as the one IRewardCounters, which tells where each counter's icon is. Then
 * it gives every icon a FlyProp and starts Repeat on it, which calls Fly in a steady rhythm.
 */
namespace orvel.game;

/// <summary>Rewards fly from a box to their counters: coins in a stream, a star, a life, and a booster into the bag.</summary>
public sealed class RewardFlightsDemo : Demo
{
    public override void Build()
    {
        var canvas = new SceneObject("UI");
        canvas.AddComponent<Canvas>();
        var art = AssetStore.Current;
        var counters = new Counters();
        counters.Icons[SysteItemType.Diamond] = canvas.AddImage("coins", art.Sprite("ui/icon_coin"), 480, 450, 90, 90).Object;
        counters.Icons[SysteItemType.Star] = canvas.AddImage("stars", art.Sprite("ui/icon_star"), 180, 450, 90, 90).Object;
        counters.Icons[SysteItemType.Energy] = canvas.AddImage("lives", art.Sprite("ui/icon_heart"), -120, 450, 90, 90).Object;
        canvas.World.SetSingle<IRewardCounters>(counters);

        var box = canvas.AddImage("box", art.Sprite("ui/panel"), -200, -120, 900, 420).Object;
        (string Sprite, SystemAwardItem Item)[] rewards =
        [
            ("ui/icon_coin", new(SysteItemType.Diamond, 0, 500)), ("ui/icon_star", new(SysteItemType.Star, 0, 1)),
            ("ui/icon_heart", new(SysteItemType.Energy, 0, 1)), ("pieces/cross", new(SysteItemType.Prop, PropsType.Cross, 1)),
        ];
        // Icons stand 200 apart, at -300, -100, 100 and 300. The special cases below go by index,
        // so reordering the rewards moves them: 0, the coins, gets a label for the amount, and 1,
        // the star, first jumps out to a spot above the box.
        for (var i = 0; i < rewards.Length; i++)
        {
            var icon = box.AddImage("icon", art.Sprite(rewards[i].Sprite), -300 + (i * 200), 30, 130, 130).Object;
            var fly = i == 1 ? new FlyPropJumpOut { jumpOutTarget = box.AddBox("show", -150, 330) } : new FlyProp();
            icon.AddComponent(fly);
            fly.item = rewards[i].Item;
            if (i == 0) fly.labelCoinReward = box.AddLabel("left", "500", -300, -75, 160, 50, 40);
            fly.StartRoutine(Repeat(fly));
        }
    }

    private static IEnumerator<Wait?> Repeat(FlyProp fly)
    {
        while (true)
        {
            // A round takes 0.4 + 3 = 3.4 seconds by the clock. Nothing here waits for the
            // landing, so a longer flight would meet the next call of Fly.
            yield return Wait.Seconds(0.4);
            fly.Fly(null, null);
            yield return Wait.Seconds(3);
        }
    }

    private sealed class Counters : IRewardCounters
    {
        public Dictionary<SysteItemType, SceneObject> Icons { get; } = [];

        /// <summary>
        /// Gives null for a type without a counter, such as Prop here.
        /// </summary>
        public SceneObject? GetIcon(SysteItemType type) => Icons.GetValueOrDefault(type);

        /// <summary>
        /// After the delay the icon swells to 1.2 within 0.05 seconds and settles back to 1 in 0.2.
        /// The type must have an entry in Icons, as the indexer throws otherwise.
        /// </summary>
        public void AddDelayInfo(SysteItemType type, int num, float delay) =>
            Icons[type].RunActions(
                new KDelayTime(delay), new KKEaseSineOut(new KKScaleTo(0.05f, 1.2f)), new KKEaseBackOut(new KKScaleTo(0.2f, 1)));
    }
}
