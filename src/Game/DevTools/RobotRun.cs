/*
 * Plays many robot games in parallel and prints a table with a row for each level. Play hands the
 * work to PlayAll, whose threads draw games from one queue, each thread with a World of its own,
 * and write the results into an array by place. The first exception in a thread stops the others
 * from drawing more games and is thrown again once all have ended.
 */
using System.Collections.Concurrent;
using System.Diagnostics;

namespace orvel.game;

/// <summary>Lets the robot play levels without a picture, on all processors, and tells how they went.</summary>
public static class RobotRun
{
    /// <summary>Plays each level so often and writes a line for each. False where one can't be played.</summary>
    public static bool Play(IReadOnlyList<int> levels, int times, ulong seed, string content, TextWriter output)
    {
        var before = Process.GetCurrentProcess().TotalProcessorTime;
        var games = PlayAll(levels, times, seed, content);
        // Games run side by side, so their wall time overstates the work. This factor scales it
        // down: 40 s of processor time over 80 s of summed game time gives 0.5, and a game of 2 s
        // then counts as 1 s. The lower bound avoids a division by zero when nothing was played.
        var processor = (Process.GetCurrentProcess().TotalProcessorTime - before).TotalSeconds / Math.Max(1e-9, games.Sum(game => game.Seconds));

        output.WriteLine("level   won  moves left  longest cascade  processor s");
        foreach (var level in levels)
        {
            var own = games.Where(game => game.Level == level).ToArray();
            if (own.Length == 0)
            {
                output.WriteLine($"{level,5}  is not there");
                continue;
            }

            var won = own.Where(game => game.IsWon).ToArray();
            output.WriteLine(FormattableString.Invariant(
                $"{level,5}  {(double)won.Length / own.Length,4:P0}  {won.Select(game => (double)game.MovesLeft).DefaultIfEmpty().Average(),10:F1}  {own.Max(game => game.LongestCascade),15}  {own.Average(game => game.Seconds) * processor,11:F3}"));
        }

        return levels.All(level => Array.Exists(games, game => game.Level == level));
    }

    /// <summary>The same seed gives the same games, in the order of the levels.</summary>
    public static RobotGame[] PlayAll(IReadOnlyList<int> levels, int times, ulong seed, string content)
    {
        // The place fixes where a result goes, whichever thread plays it: with levels 3 and 7
        // played twice, level 3 gets places 0 and 1, level 7 gets 2 and 3.
        var waiting = new ConcurrentQueue<(int Place, int Level, int Time)>(
            levels.SelectMany((level, index) => Enumerable.Range(0, times).Select(time => ((index * times) + time, level, time))));
        var games = new RobotGame[waiting.Count];
        ExceptionDispatch fault = new();
        var threads = Enumerable.Range(0, Math.Min(Environment.ProcessorCount, games.Length)).Select(_ => new Thread(() => fault.Guard(PlaySome))).ToArray();
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
        fault.Throw();
        // A level without a configuration leaves its places null; they drop out here and the rest
        // keep their order.
        return Array.FindAll(games, game => game != null);

        void PlaySome()
        {
            using var world = new World();
            world.Log.Rethrows = true;
            world.Log.Written += (level, text) =>
            {
                if (level == LogLevel.Error) Console.Error.WriteLine(text);
            };
            world.Folders.Content = content;
            GameConfig.Instance.LoadNow();
            while (fault.IsFree && waiting.TryDequeue(out var next))
            {
                // The seed depends on level and repetition only, not on the thread, so results can
                // be repeated on any number of processors.
                if (GameConfig.Instance.GetLevel(next.Level) != null)
                    games[next.Place] = RobotGame.Play(world, next.Level, seed + ((ulong)next.Level << 32) + (ulong)next.Time);
            }
        }
    }

    /// <summary>Keeps the first fault of several threads.</summary>
    private sealed class ExceptionDispatch
    {
        private Exception? first;

        public bool IsFree => Volatile.Read(ref first) == null;

        public void Guard(Action action)
        {
            try
            {
                action();
            }
            catch (Exception fault)
            {
                // Only the first exception replaces null; later ones are dropped.
                Interlocked.CompareExchange(ref first, fault, null);
            }
        }

        public void Throw()
        {
            if (first != null) throw new AggregateException(first);
        }
    }
}
