/*
 * Stops with an error if the code asks for a sound, picture, movement or text that the sources
 * lack. Refuse first gathers the known names of each kind, then sorts the texts of CodeTexts into
 * kinds by who takes them and by their form, and looks them up there. Texts that fit no kind are
 * passed over. The looks and files that screens ask for are checked next, and all faults found are
 * thrown together at the end.
 */
using System.Text.RegularExpressions;
using ContentBuilder.Art;
using ContentBuilder.Building;
using ContentBuilder.Home;
using ContentBuilder.Packs;
using ContentBuilder.Sound;
using orvel.game;
using Stage;
using Velkit;

namespace ContentBuilder.Names;

/// <summary>
/// Sounds, pictures, movements and texts that the game's code asks for by name. Without one a match is mute, a pink square stands
/// where the moves should be, or a button says "common.ok".
/// </summary>
internal static partial class AskedNames
{
    private const string SoundFile = ".wav";

    /// <summary>
    /// The places named in a fault. Its path points to the first one, which therefore needs at
    /// least one file below it.
    /// </summary>
    private static readonly string[] Sounds = ["sounds", "music"];
    private static readonly string[] Pictures = ["art", "skeletons", "particles", "curves"];
    private static readonly string[] Texts = [$"texts/{LangConfig.DefaultLangCode}"];
    private static readonly string[] Movements = ["skeletons"];

    private static readonly string[] Players =
        [nameof(SoundManager.PlaySound), nameof(SoundManager.PlayBGMusic), nameof(SoundManager.PlayAnimStateSoundEffect),
            nameof(AnimStateCheck.sfxName), "TapSound"];
    private static readonly string[] Writers =
        [nameof(LangConfig.GetLangByKey), nameof(LangConfig.GetDefaultLangByKey), nameof(UITextLanguage.langKey), "Says"];
    private static readonly string[] Movers =
        [nameof(SkeletonRenderer.Play), nameof(SkeletonRenderer.Queue), nameof(SkeletonRenderer.FirstAnimation), "ShowAnim",
            "ShowSpineAnim", "PlayAnim", nameof(MapSwitchObject.onAnimName), nameof(MapSwitchObject.offAnimName),
            nameof(MapSwitchObject.offToOnAnimName), nameof(MapSwitchObject.onToOffAnimName)];

    /// <summary>The folders whose names no other step needs.</summary>
    public static string[] Others { get; } = ["music", "curves"];

    public static void Refuse(SourceTree sources)
    {
        var faults = new Faults();
        var sounds = SoundKind.Clips(sources).Select(clip => clip.Name)
            .Concat(sources.Below("music").Select(file => file.Name)).ToHashSet();
        // "art" is skipped here, because SpriteNames has already given its names.
        var pictures = ArtKind.SpriteNames(sources)
            .Concat(Pictures[1..].SelectMany(sources.Below).Select(file => file.Name)).ToHashSet();
        var folders = pictures.Select(name => name.Split('/')[0]).ToHashSet();
        var texts = TextKind.Keys(sources).ToHashSet();
        // A key without a dot has an empty group. If that stayed in, every single word in the code
        // would count as a text.
        var groups = texts.Select(GroupOf).Where(group => group.Length > 0).ToHashSet();
        var movements = sources.Below("skeletons")
            .SelectMany(file => file.Parse()["animations"]?.Members ?? []).Select(each => each.Key)
            .Concat(SceneKind.Read(sources).SelectMany(file => file.Script.Scenes).Select(scene => scene.Name)).ToHashSet();
        var art = ScreenNames.Art;
        foreach (var text in CodeTexts.All)
        {
            if (!Goes(text.Key, Players) && IsOther(text.Key)) continue;
            // The first kind that fits decides. Sounds come first, because a path such as
            // "ui/Pop.wav" could otherwise be taken for a picture; it is looked up as "Pop".
            if (IsSound(text))
                Expect(text.First(), text.Key[(text.Key.LastIndexOf('/') + 1)..].Replace(SoundFile, ""), sounds, Sounds);
            else if (text.Key.Contains('/') && folders.Contains(text.Key.Split('/')[0]) && !IsShown(text.Key))
                Expect(text.First(), text.Key, pictures, Pictures);
            else if (IsKey().IsMatch(text.Key) && (Goes(text.Key, Writers) || groups.Contains(GroupOf(text.Key))))
                Expect(text.First(), text.Key, texts, Texts);
            else if (IsKey().IsMatch(text.Key) && Goes(text.Key, Movers))
                Expect(text.First(), text.Key, movements, Movements);
        }

        AskedLooks.Check(sources, faults);

        // Paths without their ending, as screens ask for them. A missing "art/ui/panel" is then
        // reported as "ui/panel", which isn't in "art".
        var files = sources.Files.Select(file => file.Path[..file.Path.LastIndexOf('.')]).ToHashSet();
        foreach (var (path, template) in art.Where(asked => !files.Contains(asked.Key)))
            Refuse(template, path[(path.IndexOf('/') + 1)..], [path[..path.IndexOf('/')]]);
        faults.ThrowIfAny();

        // Names that a screen asks for too are left to the check of files above, which can name
        // the template.
        bool IsShown(string name) => Pictures.Any(place => art.ContainsKey($"{place}/{name}"));

        void Expect(string who, string name, HashSet<string> known, string[] places)
        {
            if (!known.Contains(name) && !known.Any(other => Begins(name, other))) Refuse(who, name, places);
        }

        void Refuse(string who, string name, string[] places)
        {
            // Cutting the file's own path off its full path leaves the root of the sources:
            // "/x/art/a.svg" without "art/a.svg" is "/x/", and the place is put behind it.
            var anyFile = sources.Below(places[0]).First();
            faults.Add(new(anyFile.FullPath[..^anyFile.Path.Length] + places[0], 1,
                $"{who} asks for {name}, which isn't in {string.Join(" or ", places)}."
                    + " Bring it back, or mend the name in the code."));
        }
    }

    /// <summary>What is played, or only the sound manager says, but for words in small letters, or the path of a sound.</summary>
    private static bool IsSound(IGrouping<string, string> text) =>
        (text.Key.Length > 0 && Goes(text.Key, Players))
        || (text.Key.Length > SoundFile.Length && text.Key.EndsWith(SoundFile, StringComparison.Ordinal))
        || (text.All(speaker => speaker == nameof(SoundManager)) && text.Key.Length > 0 && char.IsUpper(text.Key[0]));

    /// <summary>"common." for "common.ok".</summary>
    private static string GroupOf(string text) => text[..(text.IndexOf('.') + 1)];

    private static bool Goes(string text, string[] takers) => CodeTexts.TakersOf(text).Any(takers.Contains);

    /// <summary>The code adds the rest: what lies in a folder, or a number, perhaps with a letter before it.</summary>
    private static bool Begins(string name, string other) => other.StartsWith(name, StringComparison.Ordinal)
        && (name[^1] is '/' or '_' or '.' || (name.AsSpan().ContainsAny('/', '.') && Rest().IsMatch(other[name.Length..])));

    /// <summary>
    /// Names of model properties and of screen templates can look like keys or paths. A template
    /// also matches by its end: "Dialog" fits "common/Dialog".
    /// </summary>
    private static bool IsOther(string text) => Enum.TryParse<ModelPropKey>(text, out _)
        || ScreenNames.Templates.Any(path => path == text || path.EndsWith("/" + text, StringComparison.Ordinal));

    /// <summary>
    /// A single word of letters, digits, underscores and dots, so that sentences and paths with a
    /// slash are not looked up as keys.
    /// </summary>
    [GeneratedRegex(@"^[A-Za-z][\w.]*$")]
    private static partial Regex IsKey();

    /// <summary>
    /// "ui/star" is completed by "ui/star3", "ui/starB2" or "ui/star/big", but not by "ui/stars".
    /// </summary>
    [GeneratedRegex(@"^(/|[A-Z]?\d)")]
    private static partial Regex Rest();
}
