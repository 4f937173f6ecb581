using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;

namespace orvel.game;

/// <summary>Lets the robot play levels without a picture, on all processors, and tells how they went.</summary>
public static class RobotRun
{
    /// <summary>Plays each level so often and writes a line for each. False where one is missing or reported errors.</summary>
    /// <param name="players">The player's files, to play what the level editor saved there; none to play what was built.</param>
    public static bool Play(
        IReadOnlyList<int> levels, int times, ulong seed, string content, TextWriter output,
        RobotSkill skill = RobotSkill.Careful, string? players = null)
    {
        var before = Process.GetCurrentProcess().TotalProcessorTime;
        var (games, errors) = PlayAll(levels, times, seed, content, skill, players);
        var processor = (Process.GetCurrentProcess().TotalProcessorTime - before).TotalSeconds / Math.Max(1e-9, games.Sum(game => game.Seconds));

        output.WriteLine("level   won  moves left  first board  shuffles  stuck  errors  longest cascade  processor s");
        foreach (var level in levels)
        {
            var own = games.Where(game => game.Level == level).ToArray();
            var faults = errors.Count(error => error.Level == level);
            if (own.Length == 0)
            {
                output.WriteLine(faults == 0 ? $"{level,5}  is not there" : $"{level,5}  can't be played: {faults} errors");
                continue;
            }

            var left = own.Where(game => game.IsWon).Select(game => (double)game.MovesLeft).DefaultIfEmpty().Average();
            var first = own.All(game => game.HadMoveAtStart) ? "has a move" : $"{own.Count(game => !game.HadMoveAtStart)}x none";
            output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"""
                {level,5}  {Share(own, game => game.IsWon),3:F0}%  {left,10:F1}  {first,11}  {own.Average(game => game.Shuffles),8:F1}  {own.Count(game => game.IsStuck),5}  {faults,6}  {own.Max(game => game.LongestCascade),15}  {own.Average(game => game.Seconds) * processor,11:F3}
                """));
        }

        foreach (var alike in errors.GroupBy(error => (error.Level, error.Text)).OrderBy(group => group.Key.Level))
            output.WriteLine($"Level {alike.Key.Level}, {alike.Count()} times, first with seed {alike.Min(error => error.Seed)}: {alike.Key.Text}");
        return errors.Count == 0 && levels.All(level => games.Exists(game => game.Level == level));
    }

    /// <summary>The same seed gives the same games, in the order of the levels. One that breaks off is an error and no game.</summary>
    public static (List<RobotGame> Games, IReadOnlyCollection<RobotError> Errors) PlayAll(
        IReadOnlyList<int> levels, int times, ulong seed, string content,
        RobotSkill skill = RobotSkill.Careful, string? players = null)
    {
        var waiting = new ConcurrentQueue<(int Place, int Level, ulong Seed)>(levels.SelectMany(
            (level, index) => Enumerable.Range(0, times).Select(time => ((index * times) + time, level, seed + ((ulong)time << 32)))));
        var games = new RobotGame?[waiting.Count];
        ConcurrentQueue<RobotError> errors = [];
        var threads = Enumerable.Range(0, Math.Min(Environment.ProcessorCount, games.Length)).Select(_ => new Thread(PlaySome)).ToArray();
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
        return ([.. games.OfType<RobotGame>()], errors);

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
                    games[next.Place] = RobotGame.Play(world, next.Level, next.Seed, skill);
                }
                catch (Exception fault)
                {
                    errors.Enqueue(new(next.Level, next.Seed, fault.ToString()));
                    return;
                }
            }
        }
    }

    private static double Share(RobotGame[] games, Func<RobotGame, bool> has) => 100.0 * games.Count(has) / games.Length;
}
