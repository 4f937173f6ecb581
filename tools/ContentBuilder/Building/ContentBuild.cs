using System.Collections.Concurrent;
using System.Diagnostics;
using System.Security.Cryptography;
using Stage;

namespace ContentBuilder.Building;

/// <summary>Brings a target folder up to date with a source folder.</summary>
public sealed class ContentBuild(string source, string target, ResultCache cache, IReadOnlyList<SourceKind> kinds)
{
    /// <summary>
    /// What a step leaves in this file of the target, or in one whose name ends so, lets the game be played, but not shipped.
    /// It is told at every start, as long as it is true.
    /// </summary>
    public const string WarningsFile = "warnings.txt";

    private const int MostAtOnce = 8;

    private static readonly string[] Endings = [".json", ".svg", ".txt", ".glyphs"];

    /// <summary>
    /// Raised as a step ends, one call at a time: how many are done, of how many, and one that is still being worked on.
    /// </summary>
    public event Action<int, int, string>? Progressed;

    /// <summary>How many steps the last run had to do; others were up to date.</summary>
    public int StepsRun { get; private set; }

    /// <summary>The step that took longest.</summary>
    public (string Name, double Seconds) Slowest { get; private set; }

    public static IReadOnlyList<SourceKind> AllKinds() => typeof(SourceKind).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(SourceKind)) && !type.IsAbstract)
        .Select(type => (SourceKind)Activator.CreateInstance(type)!).ToList();

    /// <summary>Returns what is wrong with the sources: nothing when all is well.</summary>
    public IReadOnlyList<ContentException> Run()
    {
        StepsRun = 0;
        Directory.CreateDirectory(target);
        using var alone = WaitForTurn();
        var state = BuildState.Load(target);
        var (tree, changed) = state.Look(source);
        var code = ResultCache.Key(kinds.Select(kind => kind.Code));
        if (!changed && state.Code == code && state.Results.AsParallel().All(IsWhole)) return [];

        // Should this run be cut off, the next one must not trust what it finds.
        var before = state.Results.ToDictionary();
        state.Results.Clear();
        state.Code = "";
        state.Save(target);

        var faults = new ConcurrentBag<ContentException>();
        var results = new ConcurrentDictionary<string, (string Key, string Hash)>();
        var plan = Plan(tree, faults);
        var open = plan.ConvertAll(step => step.Step.Name);

        // Steps share out their own work and wait for it. Without a limit, new steps would take every thread that comes free.
        // A machine with more cores has no more memory for each.
        var cores = Environment.ProcessorCount;
        ThreadPool.SetMinThreads(2 * cores, cores);
        var atOnce = Math.Min(cores, MostAtOnce);
        Parallel.ForEach(Partitioner.Create(plan, EnumerablePartitionerOptions.NoBuffering),
            new() { MaxDegreeOfParallelism = atOnce }, step =>
            {
                var ofStep = new Faults();
                try
                {
                    ofStep.Catch(() => Do(step.Step, step.Code, before, results));
                }
                catch (Exception unforeseen) when (unforeseen is not OutOfMemoryException)
                {
                    // Whoever wrote a source needs its name, and whoever mends the build the rest.
                    var file = step.Step.Inputs.FirstOrDefault(input => input.Path == step.Step.Name)?.FullPath ?? step.Step.Name;
                    ofStep.Add(new(file, 1, $"The build broke off here. Undo the last change. {unforeseen}"));
                }

                foreach (var fault in ofStep.All) faults.Add(fault);
                lock (open)
                {
                    open.Remove(step.Step.Name);
                    Progressed?.Invoke(plan.Count - open.Count, plan.Count, open.FirstOrDefault(""));
                }
            });

        if (faults.IsEmpty) RemoveAllBut(results.Keys);
        foreach (var (path, made) in faults.IsEmpty ? results : before.Concat(results)) state.Results[path] = made;
        state.Code = faults.IsEmpty ? code : "";
        state.Save(target);
        if (StepsRun > 0) cache.ThrowOldAway();

        // What several steps read is refused by each.
        var told = faults.DistinctBy(fault => fault.Message);
        return told.OrderBy(fault => fault.File, StringComparer.Ordinal).ThenBy(fault => fault.Line).ToList();
    }

    private List<(BuildStep Step, string Code)> Plan(SourceTree tree, ConcurrentBag<ContentException> faults)
    {
        var steps = new List<(BuildStep, string)>();
        foreach (var kind in kinds)
        {
            try
            {
                steps.AddRange(kind.Plan(tree).Select(step => (step, kind.Code)));
            }
            catch (ContentException fault)
            {
                faults.Add(fault);
            }
        }

        var folders = kinds.Select(kind => kind.Folder).Distinct().Order().ToList();
        foreach (var stray in tree.Files.Where(
            file => !folders.Exists(folder => file.Path.StartsWith(folder + "/", StringComparison.Ordinal))))
            faults.Add(new(
                stray.FullPath, 1, $"Nothing builds the files of this folder. Known are: {string.Join(", ", folders)}"));
        foreach (var copy in tree.Files.Where(file => !Endings.Contains(Path.GetExtension(file.Path))))
            faults.Add(new(
                copy.FullPath, 1, $"Names end in {string.Join(", ", Endings)}. Mend this one, or delete it if it is a copy."));
        return steps;
    }

    private void Do(
        BuildStep step, string code, Dictionary<string, (string Key, string Hash)> before,
        ConcurrentDictionary<string, (string Key, string Hash)> results)
    {
        var key =
            ResultCache.Key([code, step.Name, step.Depends, .. step.Inputs.SelectMany(file => new[] { file.Path, file.Hash })]);
        var there = before.Where(result => result.Value.Key == key).ToList();
        if (there.Count > 0 && there.TrueForAll(IsWhole))
        {
            foreach (var (path, known) in there) results[path] = known;
            return;
        }

        var start = Stopwatch.GetTimestamp();
        var made = new StepResults(cache);
        made.Unpack(cache.GetOrMake(key, () =>
        {
            var fresh = new StepResults(cache);
            step.Make(fresh);
            return fresh.Pack();
        }));
        foreach (var (path, bytes) in made.Files)
        {
            if (!results.TryAdd(path, (key, Convert.ToHexStringLower(SHA256.HashData(bytes)))))
            {
                var source = step.Inputs.FirstOrDefault(input => input.Path == step.Name);
                var problem = $"{path} is made by another file, too. Give one another name.";
                throw new ContentException(source?.FullPath ?? step.Name, 1, problem);
            }

            Files.Replace(Path.Combine(target, path), bytes);
        }

        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        lock (cache)
        {
            StepsRun++;
            if (seconds > Slowest.Seconds) Slowest = (step.Name, seconds);
        }
    }

    private bool IsWhole(KeyValuePair<string, (string Key, string Hash)> result) =>
        Files.HashOf(Path.Combine(target, result.Key)) == result.Value.Hash;

    private void RemoveAllBut(ICollection<string> wanted)
    {
        foreach (var path in Directory.GetFiles(target, "*", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(target, path).Replace('\\', '/');
            if (!name.StartsWith('.') && !wanted.Contains(name)) File.Delete(path);
        }
    }

    /// <summary>Several builds may run at once; the later one waits and then finds everything done.</summary>
    private FileStream WaitForTurn()
    {
        while (true)
        {
            try
            {
                return new(Path.Combine(target, ".lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(50);
            }
        }
    }
}
