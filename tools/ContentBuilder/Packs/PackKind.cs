/*
 * Plans four build steps: the packs of records, the warnings, a check of names in the code, and
 * the manifests. For the packs, the records of all kinds are read in parallel, checked for tables
 * that are made twice, sorted into one file for each group, and then given to a trial load. The
 * warnings step first refuses outright faults and then writes down what is merely unused or
 * untranslated. Each step's inputs and Depends must cover what its work reads, or a change there
 * goes unnoticed.
 */
using System.Text;
using ContentBuilder.Building;
using ContentBuilder.Names;
using ContentBuilder.Trials;
using orvel.game;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Packs;

/// <summary>Makes the configuration packs of all records, and the manifests of the bundles.</summary>
public sealed class PackKind : SourceKind
{
    /// <summary>The only bundle so far. It comes with the game: its sounds lie in content/sounds/bundles.</summary>
    private const string FoodTruck = "big-DailyEventFoodTruck";

    public override string Folder => "tables";

    public override string Code => CodeOf(GetType(), typeof(DataNode), typeof(GameConfig), typeof(LevelReader));

    public override IEnumerable<BuildStep> Plan(SourceTree sources)
    {
        var kinds = ContentBuild.AllKinds().OfType<RecordKind>().ToList();
        // Folders of record kinds and those of names can overlap, so doubles are taken out.
        var inputs = kinds.SelectMany(kind => sources.Below(kind.Folder)).Concat(KnownNames.Sources(sources))
            .Concat(sources.Below("skeletons/obstacles")).Distinct().ToList();
        var names = KnownNames.OthersIn(sources);
        // The records are read inside the step's work, so planning alone doesn't read them.
        yield return new BuildStep(
            "packs", inputs, results => MakePacks(sources, Read(kinds, sources), results))
        {
            Depends = names,
        };
        var texts = sources.Below("texts").Concat(KnownNames.Sources(sources))
            .Concat(sources.Below("sounds")).Concat(sources.Below("music")).ToList();
        yield return new BuildStep("warnings", texts, results =>
        {
            // This throws on faults, so it stands before the warnings: with a fault, no list of
            // them is written.
            Unasked.Refuse(sources);
            var gaps = string.Join('\n', TextKind.Untranslated(sources).Concat(Unasked.Sounds(sources))
                .Concat(Unasked.Styles(sources)).Concat(Unasked.Story(sources)));
            // Without warnings there is no file at all, rather than an empty one.
            if (gaps.Length > 0) results.Write(ContentBuild.WarningsFile, Encoding.UTF8.GetBytes(gaps));
        })
        {
            // The warnings name files of this clone.
            Depends = texts.FirstOrDefault()?.FullPath ?? "",
        };
        // A pure check that writes no results. Paths go into Depends, so that a file which is
        // added or renamed counts as a change, too.
        yield return new BuildStep("names in the code", [.. AskedLooks.Sources(sources)], _ => AskedNames.Refuse(sources))
        {
            Depends = string.Join(' ', AskedNames.Others.SelectMany(sources.Below).Select(file => file.Path).Prepend(names)),
        };
        // No inputs, because the contents stand entirely in this code.
        yield return new BuildStep("manifests", [], results =>
        {
            // With two dollar signs, single braces stay part of the JSON and double ones fill in
            // the bundle's name.
            WriteManifest(
                results, "comp/bigmap.dat", $$"""{"assets":[{"name":"{{FoodTruck}}","size":0,"hash":"","pack":true}]}""");
            WriteManifest(results, "comp/bigitem.dat", $$"""
                {"bundles":{},"scenes":{},"assets":{
                "Other/Addon/Activity/DailyEventFindingDucks/Baby_Duck_3_Calls_Ver_1.wav":"{{FoodTruck}}",
                "Other/Addon/Activity/DailyEventFindingDucks/Mamma_Duck_Quack_Ver_1.wav":"{{FoodTruck}}",
                "Other/Addon/DailyEventFoodTruck/Ice_Cream_Drop_SFX.wav":"{{FoodTruck}}",
                "Other/Addon/DailyEventFoodTruck/Reward_Fly_In.wav":"{{FoodTruck}}"} }
                """);
        });
    }

    /// <summary>All at once: whoever changed a level waits for this.</summary>
    private static List<PackRecord> Read(List<RecordKind> kinds, SourceTree sources) =>
        [.. kinds.AsParallel().AsOrdered().SelectMany(kind => kind.Read(sources).ToList())];

    private void MakePacks(SourceTree sources, List<PackRecord> records, StepResults results)
    {
        // The same name may stand in different groups, but not twice in one. This comes before the
        // first pack is written.
        foreach (var twice in records.GroupBy(record => (record.Name, record.Group)).Where(same => same.Count() > 1))
        {
            // Tables can come from other folders, too. Where no file has the name, the message
            // makes up the path where one would lie.
            var file = sources.Below("tables").LastOrDefault(table => Path.GetFileName(table.Name) == twice.Key.Name);
            throw new ContentException(file?.FullPath ?? $"tables/{twice.Key.Name}.json", 1,
                $"Other sources make a table {twice.Key.Name}, too. Delete this one if it is a copy.");
        }

        // Groups count from 0, and each gets its file, even if no record belongs to it.
        for (var group = 0; group < GameConfig.CONF_VERSIONS.Count; group++)
        {
            var tables =
                records.Where(record => record.Group == group).Select(record => KeyValuePair.Create(record.Name, record.Json));
            results.Write($"Data{group}.dat", ConfigPack.Write(tables));
        }

        // This takes the results with the packs in them, so it has to follow the loop.
        TrialLoad.Check(results, sources, records, Code);
    }

    /// <summary>
    /// The encrypted text is Base64, so ASCII can hold all of it.
    /// </summary>
    private static void WriteManifest(StepResults results, string path, string json) =>
        results.Write(path, Encoding.ASCII.GetBytes(Crypter.EncryptToBase64String(json, BuildKeys.Manifest)));
}
