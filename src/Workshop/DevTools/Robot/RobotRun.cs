using System.Collections.Concurrent;
using System.Diagnostics;

namespace orvel.game;

/// <summary>Lets the robot play levels without a picture, on all processors, and tells how they went.</summary>
public static class RobotRun
{
    /// <summary>Nobody real tries so often.</summary>
    private const int GivesUpAfter = 30;

    /// <summary>
    /// Sends so many players to each level, who try until they win, and writes a line for each level and each ten. False where
    /// one is missing or reported errors.
    /// </summary>
    /// <param name="players">The player's files, to play what the level editor saved there; none to play what was built.</param>
    public static bool Play(
        IReadOnlyList<int> levels, int times, ulong seed, string content, TextWriter output,
        RobotSkill skill = RobotSkill.Careful, string? players = null)
    {
        var before = Process.GetCurrentProcess().TotalProcessorTime;
        var (games, errors) = PlayAll(levels, times, seed, content, skill, players, GivesUpAfter);
        var worked = (Process.GetCurrentProcess().TotalProcessorTime - before).TotalSeconds;
        new RobotReport(games, errors, worked / Math.Max(1e-9, games.Sum(game => game.Seconds)), output).Write(levels);
        return errors.Count == 0 && levels.All(level => games.Exists(game => game.Level == level));
    }

    /// <summary>How many attempts a win takes. Those of players who gave up count as well.</summary>
    public static double AttemptsToWin(IEnumerable<RobotGame> games) => games.Count() / (double)games.Count(game => game.IsWon);

    /// <summary>How many moves are left after a win.</summary>
    public static double MovesLeft(IEnumerable<RobotGame> games) =>
        games.Where(game => game.IsWon).Select(game => (double)game.MovesLeft).DefaultIfEmpty().Average();

    /// <summary>
    /// The same seed gives the same games, in the order of the levels. One that breaks off is an error and no game.
    /// </summary>
    /// <param name="attempts">So often a player tries who does not win.</param>
    public static (List<RobotGame> Games, IReadOnlyCollection<RobotError> Errors) PlayAll(
        IReadOnlyList<int> levels, int times, ulong seed, string content,
        RobotSkill skill = RobotSkill.Careful, string? players = null, int attempts = 1)
    {
        var waiting = new ConcurrentQueue<(int Place, int Level, ulong Seed)>(levels.SelectMany(
            (level, index) =>
                Enumerable.Range(0, times).Select(time => ((index * times) + time, level, seed + ((ulong)time << 32)))));
        var games = new List<RobotGame>[waiting.Count];
        ConcurrentQueue<RobotError> errors = [];
        var threads =
            Enumerable.Range(0, Math.Min(Environment.ProcessorCount, games.Length)).Select(_ => new Thread(PlaySome)).ToArray();
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
        return ([.. games.SelectMany(own => own ?? [])], errors);

        void PlaySome()
        {
            // A world in which something broke is not used again.
            while (!waiting.IsEmpty) PlayInOneWorld();
        }

        void PlayInOneWorld()
        {
            (int Place, int Level, ulong Seed) next = default;
            using var world = new World();
            world.Log.Rethrows = true;
            world.Log.Written += (level, text) =>
            {
                if (level == LogLevel.Error) errors.Enqueue(new(next.Level, next.Seed, text));
            };
            world.Folders.Content = content;
            if (players != null) EditedRecords.Copy(players, world.Folders.Data);
            GameConfig.Instance.LoadNow();
            while (waiting.TryDequeue(out next))
            {
                if (GameConfig.Instance.GetLevel(next.Level) == null) continue;
                try
                {
                    var own = games[next.Place] = [];
                    while (own.Count < attempts && own is not [.., { IsWon: true }])
                        own.Add(RobotGame.Play(world, next.Level, next.Seed + ((ulong)own.Count << 16), skill, own.Count + 1));
                }
                catch (Exception fault)
                {
                    errors.Enqueue(new(next.Level, next.Seed, fault.ToString()));
                    return;
                }
            }
        }
    }
}
