/*
 * Compares the names of tables, clips, styles, scenes and letters with the places that could ask
 * for them: the texts of the game's code, held by CodeTexts, and the raw text of source files.
 * Refuse gathers its faults and throws them together. Sounds, Styles and Story build exceptions
 * too, but hand back just their messages, as warnings. The methods share no state of their own, so
 * their order doesn't matter here.
 */
using System.Text;
using ContentBuilder.Building;
using ContentBuilder.Home;
using ContentBuilder.Packs;
using ContentBuilder.Sound;
using orvel.game;
using Stage;

namespace ContentBuilder.Names;

/// <summary>
/// Tables and sounds that the game never asks for, because of a slip in their name or a wrong folder, and places in texts that
/// it never fills.
/// </summary>
internal static class Unasked
{
    /// <summary>
    /// Clips in this folder may be played from anywhere, so Refuse doesn't compare their place with
    /// that of their neighbours.
    /// </summary>
    private const string Everywhere = "common";

    /// <summary>Where sounds, scenes and letters are named.</summary>
    private static readonly string[] Speakers = ["cutscenes", "home", "tables"];

    public static void Refuse(SourceTree sources)
    {
        var faults = new Faults();
        // Keyed by the last part of the path: files of one name in different subfolders give one
        // fault, which points at the first.
        var tables = sources.Below("tables").ToLookup(file => Path.GetFileName(file.Name));
        var names = tables.Select(table => table.Key).ToHashSet();
        foreach (var table in tables.Where(table => !CodeTexts.Say(table.Key, names)))
            faults.Add(new(table.First().FullPath, 1,
                $"The game reads no table {table.Key}. Mend its name, or delete it if it is a copy."));

        var clips = SoundKind.Clips(sources);
        // A lookup gives nothing for an unknown key, so texts that aren't clips drop out of the
        // count below.
        var folders = clips.ToLookup(clip => clip.Name, clip => clip.Folder);
        foreach (var twice in clips.GroupBy(clip => clip.Name).Where(same => same.Count() > 1))
            faults.Add(twice.Last().Node.Error(
                $"{twice.Key} stands in sounds/{twice.First().Folder}, too, and only one is heard. Give this one another name."));
        foreach (var (name, folder, node) in clips.Where(clip => clip.Folder != Everywhere))
        {
            foreach (var source in CodeTexts.All[name])
            {
                // Counts the folders of the other clips that the same class names. With two in
                // home and one in common, home wins with 2, and a clip in cutscenes must move
                // there. A single neighbour proves nothing. Where there is none, DefaultIfEmpty
                // gives a pair with the count 0, as MaxBy would throw on an empty sequence of
                // pairs.
                var likes = CodeTexts.All.Where(text => text.Key != name && text.Contains(source))
                    .SelectMany(text => folders[text.Key]).CountBy(other => other).DefaultIfEmpty();
                if (likes.MaxBy(other => other.Value) is { Value: > 1, Key: var usual } && usual != folder)
                    faults.Add(node.Error($"{source} plays {name}, and doesn't find it here. Move it to sounds/{usual}."));
            }
        }

        foreach (var text in TextKind.Unfilled(sources)) faults.Add(text);
        faults.ThrowIfAny();
    }

    /// <summary>Sounds and tunes that nothing plays yet: a line for each.</summary>
    public static IEnumerable<string> Sounds(SourceTree sources)
    {
        var said = SaidIn(Speakers.SelectMany(sources.Below));
        // Tunes are looked for in the code alone, not in the other sources. A tune is a whole
        // file, so the complaint points at its first line.
        var tunes = sources.Below("music").Where(file => file.Name != "instruments" && !IsPlayed(file.Name))
            .Select(file => new ContentException(file.FullPath, 1, Advice(file.Name)));
        return SoundKind.Clips(sources).Where(clip => !IsPlayed(clip.Name) && !said.Contains(clip.Name, StringComparison.Ordinal))
            .Select(clip => clip.Node.Error(Advice(clip.Name))).Concat(tunes).Select(fault => fault.Message);
    }

    /// <summary>
    /// Things whose styles no scene offers: players get the first, and may never find the others. And prizes that nothing brings.
    /// </summary>
    public static IEnumerable<string> Styles(SourceTree sources)
    {
        var offered = SceneKind.Read(sources).SelectMany(file => file.Script.Scenes).SelectMany(scene => scene.Items)
            .Where(item => item.Type == typeof(SkinCustomizePanelEvent)).SelectMany(item => item.Fields)
            .Select(field => field.Text).ToHashSet();
        var given = SaidIn(sources.Below("tables"));
        var things = HomeKind.Read(sources).Areas.SelectMany(area => area.Things).ToList();
        var unseen = things.Where(thing => thing.Prices.Count > 0 && !offered.Contains(thing.Id))
            .Select(thing => thing.Node.Error(
                $"No scene offers the styles of {thing.Id}. Write \"! choose {thing.Id}\" into that of its task."));
        // A thing bench with the prizes 2 and 3 asks for bench_2 and bench_3 in the text of the
        // tables. Things without prizes add nothing.
        var kept = from thing in things
                   from prize in thing.Node["prizes"]?.Items ?? []
                   let style = $"{thing.Id}_{prize.Whole}"
                   where !given.Contains(style, StringComparison.Ordinal)
                   select prize.Error(
                       $"Nobody ever gets {style}. Name it in a table of prizes, such as GiftList, or let neighbours have it.");
        return unseen.Concat(kept).Select(fault => fault.Message);
    }

    /// <summary>Scenes that nothing plays, and letters that nobody sends.</summary>
    public static IEnumerable<string> Story(SourceTree sources)
    {
        const string Letters = "localMails";
        // The letters' own table is left out: its keys stand there in quotes and would make every
        // letter look sent.
        var said = SaidIn(Speakers.SelectMany(sources.Below).Where(file => file.Name != Letters));

        // The code puts the names of events' scenes together. A letter with a number belongs to a version.
        var scenes = SceneKind.Read(sources).SelectMany(file => file.Script.Scenes, (file, scene) => (file.File, scene))
            .Where(each => !each.scene.Name.Contains('_') && !IsSaid(each.scene.Name))
            .Select(each => new ContentException(each.File.FullPath, each.scene.Line,
                $"Nothing plays {each.scene.Name}. Name it in the table that shall, or mend its name there."));
        var letters = sources.Rows(Letters)
            .Where(letter => !char.IsDigit(letter.Key[0]) && !IsSaid(letter.Key))
            .Select(letter => letter.Value.Error($"Nobody sends {letter.Key}. Name it in the task that brings it."));
        return scenes.Concat(letters).Select(fault => fault.Message);

        // The quotes keep intro from being found in "intro2". Behind an equals sign the name may
        // go on, so =intro2 counts for intro, too.
        bool IsSaid(string name) => said.Contains($"\"{name}\"", StringComparison.Ordinal)
            || said.Contains($"={name}", StringComparison.Ordinal) || CodeTexts.Say(name);
    }

    /// <summary>
    /// The line break keeps the end of one file and the start of the next from forming a name
    /// together.
    /// </summary>
    private static string SaidIn(IEnumerable<SourceFile> files) =>
        string.Join('\n', files.Select(file => Encoding.UTF8.GetString(file.Read())));

    private static string Advice(string name) => $"Nothing plays {name} yet. content/sounds/README.md tells how.";

    /// <summary>The code says it, or the path of its file.</summary>
    private static bool IsPlayed(string clip) => CodeTexts.All.Contains(clip)
        || CodeTexts.All.Any(text => text.Key == $"{clip}.wav" || text.Key.EndsWith($"/{clip}.wav", StringComparison.Ordinal));
}
