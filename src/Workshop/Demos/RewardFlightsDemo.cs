/*
 * Builds a panel with four icons, each carrying a FlyProp, and repeats one round on it without
 * end. A round raises the user's coins and energy, starts the four flights together, and adds the
 * star to the user 1.62 seconds later. The config is loaded and a new user set before the panel is
 * built, and the loop keeps changing that same user.
 */
namespace orvel.game;

/// <summary>Rewards fly from a box to their counters: coins in a stream, a star, a life, and a booster into the bag.</summary>
public sealed class RewardFlightsDemo : Demo
{
    public override void Build()
    {
        GameConfig.Instance.LoadNow();
        var user = GameManager.Instance.User = UserModel.Create(true);
        var box = UIManager.Instance.GetHolderByType(UIHolderType.Box).AddPanel("box", 900, 360, 0, -160).Object;
        var coins = Add(box, -300, "icon_coin", new FlyProp { item = new(SysteItemType.Diamond, 0, 500) });
        coins.labelCoinReward = box.AddCaption("left", "500", -300, -75, 160, 60, 48);
        FlyProp[] rewards =
        [
            coins,
            Add(box, -100, "icon_star", new FlyPropJumpOut
            {
                item = new(SysteItemType.Star, 0, 1), jumpOutTarget = box.AddBox("show", 200, 330),
            }),
            Add(box, 100, "icon_heart", new FlyProp { item = new(SysteItemType.Energy, 0, 1) }),
            Add(box, 300, "icon_prop_cross", new FlyProp { item = new(SysteItemType.Prop, PropsType.Cross, 1) }),
        ];
        // The waits of a round add up to 0.4 + 1.62 + 2 = 4.02 seconds, and then the same four
        // FlyProps are flown again.
        box.RepeatForever(new KDelayTime(0.4f), new VaxoCallFunc(() =>
        {
            user.AddCash(500, TrackGotSource.none);
            user.EnergyStatus.AddEnergy(1, TrackGotSource.none, false);
            foreach (var reward in rewards) reward.Fly(null, null);
        }), new KDelayTime(1.62f), new VaxoCallFunc(() => user.StarInfo.Base++), new KDelayTime(2));
    }

    private static FlyProp Add(SceneObject box, float x, string picture, FlyProp fly) =>
        box.AddImage("icon", HouseStyle.Art(picture), x, 30, 130, 130).Object.AddComponent(fly);
}
