using Stage;

namespace Benchmarks;

/// <summary>Sends middling players through the hundred levels and tells how their purses fared.</summary>
internal static class Campaigns
{
    private const int Levels = 100;

    /// <summary>Who has the coins for so many first offers of moves no longer has to think about one.</summary>
    private const int RichInOffers = 20;

    /// <summary>Fails where a player does not get through, or is ever rich.</summary>
    public static int Play(int count)
    {
        var players = Enumerable.Range(1, count).AsParallel().AsOrdered().Select(PlayOne).ToList();
        Console.WriteLine(
            "passed  attempts  at one level  days  out of lives  moves bought  too poor  boosters  earned  fullest purse");
        foreach (var (one, _) in players)
        {
            Console.WriteLine(
                $"{one.Passed,6}{one.Attempts,10}{one.MostAttemptsAtOneLevel,14}{one.Days,6}{one.DaysOutOfLives,14}"
                + $"{one.MovesBought,14}{one.TooPoor,10}{one.BoostersUsed,10}{one.Earned,8}{one.FullestPurse,15}");
        }

        var stuck = players.Count(player => player.Way.Passed < Levels);
        var rich = players.Count(player => player.WasRich);
        Console.WriteLine($"{count} players, {stuck} stuck, {rich} ever rich");
        return stuck + rich == 0 ? 0 : 1;
    }

    private static (RobotCampaign Way, bool WasRich) PlayOne(int seed)
    {
        using var world = new World { Log = { Rethrows = true } };
        world.Chance.Seed((ulong)seed);
        GameConfig.Instance.LoadNow();
        var way = new RobotCampaign(world);
        way.Play(Levels);
        return (way, way.FullestPurse >= RichInOffers * AddMovesConfig.Instance.GetAddMovesData(1)!.Cost);
    }
}
