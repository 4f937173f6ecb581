using System.Diagnostics;
using Benchmarks;
using Game.Tests.Player;
using Stage;

// "levels 10000" plays random boards in place of measuring; a third word is the first seed.
if (args is ["levels", ..])
    return RandomLevels.Play(args.Length > 1 ? int.Parse(args[1]) : 10000, args.Length > 2 ? int.Parse(args[2]) : 1);

// "campaign 20" sends so many players through all levels with one purse.
if (args is ["campaign", ..]) return Campaigns.Play(args.Length > 1 ? int.Parse(args[1]) : 20);

// "kills 300" ends so many programs while they save, and fails where one of them lost anything.
if (args is ["kills", ..])
{
    // The programs that it starts come by here as well, and go no further.
    SaveKills.SaveForEver();
    foreach (var (step, times) in SaveKills.Run(args.Length > 1 ? int.Parse(args[1]) : 300, "kills", "0"))
    {
        Console.WriteLine($"{times,5} killed {step}, nothing lost");
    }

    return 0;
}

// "life 1" plays the whole game from that seed; "life 1 unbroken" never ends the program on the way, which shows what memory
// grows.
if (args is ["life", var seed, .. var how])
{
    return LongLife.Try(int.Parse(seed), how is not ["unbroken"], life => life.Live()) ? 0 : 1;
}

// "restless 20" lets so many players loose on all screens; a third word is the first seed.
if (args is ["restless", var players, .. var from])
{
    var lost = Enumerable.Range(from is [var first] ? int.Parse(first) : 1, int.Parse(players))
        .Count(each => !LongLife.Try(each, false, life => life.Fidget(10)));
    Console.WriteLine($"Of {players} players, {lost} did not come home ten times");
    return lost == 0 ? 0 : 1;
}

// Names, or parts of them, choose what is measured.
var chosen = typeof(Benchmark).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Benchmark)) && !type.IsAbstract)
    .Select(type => (Benchmark)Activator.CreateInstance(type)!)
    .Where(benchmark => args.Length == 0 || args.Any(word => benchmark.Name.Contains(word, StringComparison.OrdinalIgnoreCase)))
    .OrderBy(benchmark => benchmark.Name);
var assets = FileAssetStore.Find();
var shortestWarmUp = TimeSpan.FromSeconds(3);

Console.WriteLine($"{"",-44}{"median ms",10}{"worst ms",10}{"cpu ms",10}{"bytes",10}");
foreach (var benchmark in chosen)
{
    using var world = new World { Log = { Rethrows = true } };
    AssetStore.Use(assets);
    new SceneObject("camera").AddComponent(new Camera());
    benchmark.SetUp(world);

    // The runtime watches code for a while before it gives it its best form, which is what players run.
    var warmUp = Stopwatch.StartNew();
    for (var i = 0; i < benchmark.Rounds || warmUp.Elapsed < shortestWarmUp; i++)
    {
        benchmark.Run(world);
        benchmark.Rest();
    }

    var times = new double[benchmark.Rounds];
    GC.Collect();
    var processor = Environment.CpuUsage.TotalTime;
    var before = GC.GetAllocatedBytesForCurrentThread();
    for (var i = 0; i < times.Length; i++)
    {
        var start = Stopwatch.GetTimestamp();
        benchmark.Run(world);
        times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        benchmark.Rest();
    }

    var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / times.Length;
    var cpu = (Environment.CpuUsage.TotalTime - processor).TotalMilliseconds / times.Length;
    Array.Sort(times);
    Console.WriteLine(
        $"{benchmark.Name,-44}{times[times.Length / 2],10:0.000}{times[^1],10:0.000}{cpu,10:0.000}{bytes,10}  {benchmark.Note}");
}

return 0;
