/*
 * Checks how lives are lost and come back, one per 1800 seconds of wall-clock time up to five, and
 * how unlimited time suspends that. Pass moves the clock and has the status settle what is due, so
 * an assertion after it sees the new state.
 */
namespace Game.Tests.Player;

public sealed class LivesTests : UserTestBase
{
    private DateTime _now = new(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);

    public LivesTests()
    {
        World.Clock.Calendar = () => _now;
        // Settles once under the replaced clock, so that later differences start from _now.
        Lives.RecoverLife(false);
    }

    private EnergyStatus Lives => User.EnergyStatus;

    [Fact]
    public void A_new_player_begins_with_all_lives()
    {
        Assert.Equal((5, true), (Lives.Energy, Lives.IsFull));
    }

    [Fact]
    public void Lives_come_back_with_the_wall_clock_and_keep_the_rest_of_the_time()
    {
        Lives.ReduceEnergy(1);
        Pass(600);
        Lives.ReduceEnergy(1);
        // The second loss does not restart the countdown: 1800 - 600 leaves 1200.
        Assert.Equal((3, 1200), (Lives.Energy, Lives.lastEnergyCount));
        Pass(3400);
        // Of 3400 seconds, 1200 and 1800 bring two lives. The remaining 400 already run against
        // the next, leaving 1400.
        Assert.Equal((5, 1400), (Lives.Energy, Lives.lastEnergyCount));
        Lives.ReduceEnergy(3);
        Pass(1800 * 10);
        Assert.Equal(5, Lives.Energy);
    }

    [Fact]
    public void A_clock_that_is_set_back_costs_no_more_than_the_running_life()
    {
        Lives.ReduceEnergy(2);
        Pass(-86400 * 3);
        Assert.Equal(3, Lives.Energy);
        // After the set-back a full countdown brings the next life.
        Pass(1800);
        Assert.Equal(4, Lives.Energy);

        Pass(86400 * 30);
        Assert.Equal(5, Lives.Energy);
        var written = Lives.SerializeToJson()!;
        written.Set("lastEnergyTime", "99999999999");
        Lives.DeserializeFromJson(written);
        // A stamp in the future is pulled back to now on loading.
        Assert.Equal(TimeUtil.GetUTCTimestamp(true), Lives.LastEnergyTime);
    }

    [Fact]
    public void Unlimited_time_saves_lives_and_fills_them_at_its_end()
    {
        Lives.ReduceEnergy(3);
        User.GetUnlimitedEnergy(new(SysteItemType.UnlimitEnergy, 0, 3600));
        User.GetUnlimitedEnergy(new(SysteItemType.UnlimitEnergy, 0, 3600));
        Lives.ReduceEnergy(1);
        // Energy shows five, while the real count stays at 2.
        Assert.Equal((7200, 5, 2), (Lives.UnLimitEnergyRemainTime, Lives.Energy, Lives.RealEnegy));
        Pass(7199);
        Assert.Equal((1, 2), (Lives.UnLimitEnergyRemainTime, Lives.RealEnegy));
        Pass(-50);
        Assert.Equal(1, Lives.UnLimitEnergyRemainTime);
        Pass(1);
        Assert.Equal((false, 5), (Lives.IsUnLimitEnergy, Lives.RealEnegy));
    }

    private void Pass(double seconds)
    {
        _now = _now.AddSeconds(seconds);
        Lives.RecoverLife(false);
    }
}
