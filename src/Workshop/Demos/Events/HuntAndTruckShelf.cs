/*
 * Shows three events on the home map and on the reward panel. Create looks up a factory by name,
 * and the HomeDemo it makes receives an action that prepares the event with a helper of
 * HuntAndTruckBoxes. That action ends in Arrive, which moves the camera to the event's place, or
 * in Win, which reports a won level and opens the panel.
 */
using static orvel.game.HuntAndTruckBoxes;

namespace orvel.game;

/// <summary>
/// The ducks, the truck and the eggs at home, and on the reward panel of a level, which is clicked through by itself.
/// </summary>
public sealed class HuntAndTruckShelf : DemoShelf
{
    private static readonly Dictionary<string, Func<Demo>> Demos = new()
    {
        ["ducks/map"] = static () => new HomeDemo(true, static () => Arrive(Ducks(3), HuntVisitorEvent.Place)),
        ["eggs/map"] = static () => new HomeDemo(true, static () => Arrive(Eggs(3), HuntVisitorEvent.Place)),
        ["truck/queue"] = static () => new HomeDemo(true, static () =>
        {
            Arrive(Truck(12), IcecreamCar.foodTruckPos);
            IcecreamCar.instance!.RefreshCustomer(5);
        }),
        ["ducks/won"] = static () => new HomeDemo(true, static () => Win(Ducks(0))),
        ["truck/won"] = static () => new HomeDemo(true, static () => Win(Truck(1))),
        ["truck/wonFive"] = static () => new HomeDemo(true, static () => Win(Truck(8))),
        ["eggs/won"] = static () => new HomeDemo(true, static () => Win(Eggs(4))),
    };

    public override IEnumerable<string> Names => Demos.Keys;

    /// <summary>
    /// A name that is not among Names throws a KeyNotFoundException.
    /// </summary>
    public override Demo Create(string name) => Demos[name]();

    /// <summary>
    /// Needs a loaded map on which the place exists, as neither is checked for null.
    /// </summary>
    private static void Arrive(IActivityController running, string place)
    {
        running.OnEnteredMapScene();
        running.Refresh(1);
        MapManager.Current!.mapCamera.ViewPosition(MapManager.Current.FindPlace(place)!.Position, 0);
    }

    private static void Win(IActivityController running)
    {
        // The level status is set and the controller hears of the win before the panel is shown,
        // so the panel opens on the new counts.
        GameManager.Instance.CurrLevelStatus = GameManager.Instance.User!.LevelStatus;
        running.OnLevelWin();
        UILevelReward.Show(null, null);
        // Looks for the panel anew at each turn and does nothing while there is none, so the
        // repeating click outlives the panel without failing.
        BrumeEnvController.Current!.Object.RepeatForever(
            new KDelayTime(2), new VaxoCallFunc(static () => World.Current.Scenes.FindComponent<UILevelReward>()?.OnClick()));
    }
}
