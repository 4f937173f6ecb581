/*
 * Shows the top bar for a new user and then runs an endless routine on it. Each step changes the
 * user first and then tells the bar, with a delay, what is to land on it.
 */
namespace orvel.game;

/// <summary>The top bar: coins, a star and a life land on it, one after the other, and a star is spent.</summary>
public sealed class TopBarDemo : Demo
{
    public override void Build()
    {
        GameConfig.Instance.LoadNow();
        var user = GameManager.Instance.User = UserModel.Create(true);
        user.EnergyStatus.FullEnergy();
        // Three lives are taken from the full store to make room for those that arrive.
        user.EnergyStatus.ReduceEnergy(3);
        UserInfo.Current!.Show(new(true));
        UserInfo.Current.StartRoutine(Play(user, UserInfo.Current));
    }

    private static IEnumerator<Wait?> Play(UserModel user, UserInfo bar)
    {
        while (true)
        {
            yield return Wait.Seconds(0.8);
            user.AddCash(250, TrackGotSource.none);
            // Five parts of 50 make up the 250 added above, and land after 0.2 to 1 second.
            for (var i = 1; i <= 5; i++) bar.AddDelayInfo(SysteItemType.Diamond, 50, i * 0.2f);
            yield return Wait.Seconds(1.8);
            user.StarInfo.Base++;
            bar.AddDelayInfo(SysteItemType.Star, 1, 0.5f);
            yield return Wait.Seconds(1.5);
            user.EnergyStatus.AddEnergy(1, TrackGotSource.none, false);
            bar.AddDelayInfo(SysteItemType.Energy, 1, 0.5f);
            yield return Wait.Seconds(1.5);
            // Takes back the star given earlier in the round, so the count doesn't grow.
            user.StarInfo.Base--;
            bar.starPropertyView.Decrease(1);
        }
    }
}
