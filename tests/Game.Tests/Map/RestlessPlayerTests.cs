using System.Numerics;
using static Game.Tests.Map.HomeGame;

namespace Game.Tests.Map;

/// <summary>A player who taps, drags, holds and presses the back key without waiting for anything.</summary>
public sealed class RestlessPlayerTests
{
    /// <summary>They leave the game or the player's hands.</summary>
    private static readonly string[] Avoided = ["GameQuitComfirmBox", "Cheat", "DevTools"];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Nothing_breaks_and_the_home_comes_to_rest_again(int seed)
    {
        using var game = new HomeGame();
        var (world, dice) = (game.World, new Random(seed));
        HomeScriptSteps.SendGuideAway();
        var tasks = TaskConfig.Current.items.Keys;
        foreach (var task in tasks.Take(seed % 2 == 0 ? tasks.Count : 4 + dice.Next(30))) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        User.CashBase = 5000;
        User.StarInfo.Base = 20;
        GameManager.Instance.GotoMapScene();
        for (var turn = 0; turn < 500; turn++)
        {
            var place = Anywhere();
            switch (dice.Next(12))
            {
                case 0:
                    world.Input.ReleaseKey(Key.Escape);
                    break;
                case 1:
                    world.Input.TurnWheel(dice.Next(-4, 5));
                    break;
                case 2 or 3 when !IsAvoided(place):
                    game.Drag(place, dice.Next(2) == 0 ? place : Anywhere(), dice.NextDouble() * 1.5);
                    break;
                default:
                    if (dice.Next(5) > 0) place = AnyButton() ?? place;
                    for (var taps = dice.Next(1, 3); taps > 0 && !IsAvoided(place); taps--) game.Driver.Tap(place);
                    break;
            }

            game.Driver.Wait(dice.Next(3) == 0 ? 0.7 : 0.05);
            ComeHome();
        }

        for (var tries = 0; tries < 100 && !IsAtRest(); tries++)
        {
            ComeHome();
            if (tries % 2 == 0 && Array.Find(HomeScriptSteps.WaysOn, game.Driver.CanTap) is { } way) game.Driver.Tap(way);
            else if (tries % 3 == 0 && AnyButton() is { } button) game.Driver.Tap(button);
            else world.Input.ReleaseKey(Key.Escape);
            game.Driver.Wait(1);
        }

        Assert.True(IsAtRest(), $"The home stays in the mode {Home.Status}.");
        Assert.Empty(game.Complaints);

        Vector2 Anywhere() => new(dice.Next(world.Screen.Width), dice.Next(world.Screen.Height));

        Vector2? AnyButton() => ButtonPlaces(world).Where(at => !IsAvoided(at)).ToList() is { Count: > 0 } all ? all[dice.Next(all.Count)] : null;

        bool IsAvoided(Vector2 at) => world.Pointers.Topmost(at)?.Path is { } path && Array.Exists(Avoided, path.Contains);

        bool IsAtRest() => BrumeEnvController.Current is { IsAtRest: true, mapCamera.Operable: true } && game.Driver.CanTap("MapUINormal/Content/Play/Content");
    }

    private static void ComeHome()
    {
        if (GameManager.Instance is { isMapScene: false, IsChangingScene: false } game) game.GotoMapScene();
    }

    /// <summary>Where a tap would reach a button.</summary>
    private static IEnumerable<Vector2> ButtonPlaces(World world) =>
        from root in world.Scenes.All.SelectMany(scene => scene.Roots)
        from control in root.GetComponentsInChildren<Control>()
        where control.Object is { IsActive: true, UiRect: not null }
        let place = new WorldDriver(world).Locate(control.Object)
        where world.Pointers.Topmost(place)?.IsBelow(control.Object) == true
        select place;
}
