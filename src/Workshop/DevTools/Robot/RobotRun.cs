using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;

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
        var processor =
            (Process.GetCurrentProcess().TotalProcessorTime - before).TotalSeconds
                / Math.Max(1e-9, games.Sum(game => game.Seconds));

        output.WriteLine(
            "level  won at once  attempts  moves left  first board  shuffles  stuck  errors  longest cascade  processor s");
        foreach (var level in levels)
        {
            var own = games.Where(game => game.Level == level).ToArray();
            var faults = errors.Count(error => error.Level == level);
            if (own.Length == 0)
            {
                output.WriteLine(faults == 0 ? $"{level,5}  is not there" : $"{level,5}  can't be played: {faults} errors");
                continue;
            }

            var wonAtOnce = 100 * own.Where(game => game.Attempt == 1).Average(game => game.IsWon ? 1.0 : 0);
            var first = own.All(game => game.HadMoveAtStart) ? "has a move" : $"{own.Count(game => !game.HadMoveAtStart)}x none";
            output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"""
                {level,5}  {wonAtOnce,10:F0}%  {AttemptsToWin(own),8:F2}  {MovesLeft(own),10:F1}  {first,11}  {own.Average(
                    game => game.Shuffles),8:F1}  {own.Count(game => game.IsStuck),5}  {faults,6}  {own.Max(
                        game => game.LongestCascade),15}  {own.Average(game => game.Seconds) * processor,11:F3}
                """));
        }

        foreach (var ten in games.GroupBy(game => (game.Level - 1) / 10))
        {
            var own = ten.GroupBy(game => game.Level).ToArray();
            output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"""
                Levels {own[0].Key} to {own[^1].Key}: {own.Average(
                    AttemptsToWin):F2} attempts, {own.Average(MovesLeft):F1} moves left
                """));
        }

        foreach (var alike in errors.GroupBy(error => (error.Level, error.Text)).OrderBy(group => group.Key.Level))
            output.WriteLine(
                $"Level {alike.Key.Level}, {alike.Count()} times, first with seed {alike.Min(
                    error => error.Seed)}: {alike.Key.Text}");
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
