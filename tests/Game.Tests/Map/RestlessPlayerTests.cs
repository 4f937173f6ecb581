/*
 * Lets a RestlessPlayer loose on the home for 500 turns and then tries to bring it back to rest.
 * The test and the player share one seeded Random, so a change in the number or order of draws
 * gives another run for the same seed. After each turn and each later try, ComeHome leads back to
 * the map.
 */
using static Game.Tests.Map.HomeGame;

namespace Game.Tests.Map;

public sealed class RestlessPlayerTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Nothing_breaks_and_the_home_comes_to_rest_again(int seed)
    {
        using var game = new HomeGame();
        var world = game.World;
        var dice = new Random(seed);
        HomeScriptSteps.SendGuideAway();
        var tasks = TaskConfig.Current.items.Keys;
        // An even seed finishes all tasks, an odd one only the first 4 to 33.
        foreach (var task in tasks.Take(seed % 2 == 0 ? tasks.Count : 4 + dice.Next(30)))
        {
            User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        }

        User.CashBase = 5000;
        User.StarInfo.Base = 20;
        GameManager.Instance.GotoMapScene();
        var player = new RestlessPlayer(world, dice);
        for (var turn = 0; turn < 500; turn++)
        {
            player.Act();
            ComeHome();
        }

        // Every second try prefers a known way on, some others any button, and the back key serves
        // when neither is to be had.
        for (var tries = 0; tries < 100 && !IsAtRest(); tries++)
        {
            ComeHome();
            if (tries % 2 == 0 && Array.Find(HomeScriptSteps.WaysOn, game.Driver.CanTap) is { } way) game.Driver.Tap(way);
            else if (tries % 3 == 0 && player.AnyButton() is { } button) game.Driver.Tap(button);
            else world.Input.ReleaseKey(Key.Escape);
            game.Driver.Wait(1);
        }

        Assert.True(IsAtRest(), $"The home stays in the mode {Home.Status}.");
        Assert.Empty(game.Complaints);

        bool IsAtRest() =>
            BrumeEnvController.Current is { IsAtRest: true, mapCamera.Operable: true }
                && game.Driver.CanTap("MapUINormal/Content/Play/Content");
    }

    private static void ComeHome()
    {
        if (GameManager.Instance is { isMapScene: false, IsChangingScene: false } game) game.GotoMapScene();
    }
}
