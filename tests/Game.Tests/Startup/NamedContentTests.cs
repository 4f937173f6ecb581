/*
 * Guards the names that tie code to content, since a misspelt one would otherwise show only when
 * it is used. The constructor loads the assets, templates and configs into a World and gathers
 * logged errors as complaints. One test then builds each template, one asks for the pictures and
 * pool templates that the game data needs, and one searches the source text for names and compares
 * them with the files and tables. The helpers at the end turn content files into the names that
 * code uses for them.
 */
using System.Text.RegularExpressions;

namespace Game.Tests.Startup;

/// <summary>Whatever code asks for by name is there.</summary>
public sealed partial class NamedContentTests : IDisposable
{
    private static readonly FileAssetStore Assets = FileAssetStore.Find();

    private readonly World _world = new() { Log = { Rethrows = true } };
    private readonly List<string> _complaints = [];

    public NamedContentTests()
    {
        AssetStore.Use(Assets);
        // The listener is added before the set-up below, so errors logged there count as
        // complaints too.
        _world.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) _complaints.Add(text);
        };
        WorkshopStart.Join(_world);
        TemplateBook.RegisterAll(_world);
        GameConfig.Instance.LoadNow();
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Every_template_can_be_built_and_takes_no_name_for_a_tag()
    {
        Assert.NotEmpty(_world.Templates.Paths);
        // The paths are copied first, so that building a template cannot disturb the loop.
        foreach (var path in _world.Templates.Paths.ToArray())
        {
            try
            {
                var made = _world.Templates.Get(path);
                // A label is at fault when it reads tags and its default text holds a named object
                // in angle brackets: the name would then be taken for a tag. Only the first such
                // label of a template is reported.
                var named = made?.GetComponentsInChildren<UITextLanguage>(true).Find(label => label.text.HasTags
                    && LangConfig.NamedObjects.Any(
                        who => LangConfig.Current.GetDefaultLangByKey(label.langKey).Contains($"<{who}>")));
                if (named != null) _complaints.Add($"{named.Object.Name} shows a name that players type, and may not have tags.");
                _complaints.AddRange((made?.GetComponentsInChildren<SkeletonRenderer>(true) ?? [])
                    .Where(moving => moving.Skeleton.Length > 0 && !Assets.HasSkeleton(moving.Skeleton))
                    .Select(moving => $"{moving.Object.Name} lacks its skeleton {moving.Skeleton}."));
            }
            catch (Exception error)
            {
                // An exception becomes a complaint, so that the failure below can name the path it
                // came from.
                _complaints.Add(error.Message);
            }

            // This stands outside the try, since the catch would swallow its exception. The test
            // stops at the first bad template but lists everything found there.
            if (_complaints.Count > 0) Assert.Fail($"{path}: {string.Join(Environment.NewLine, _complaints)}");
        }
    }

    [Fact]
    public void Every_target_and_guest_has_a_plain_picture_and_every_pool_a_template()
    {
        // Targets come from the demo list and from the levels, so a new level is covered without a
        // change here.
        var asked = GameConfig.Instance.levelIdList.SelectMany(id => GameConfig.Instance.GetLevel(id)!.targets);
        Assert.All(TargetsDemo.Targets.Concat(asked.Select(target => new TargetModel(target))),
            target => Assert.NotNull(AssetUtility.CreateRequireImage(target.resource)));
        Assert.All(Enum.GetValues<MixedCustomerType>(), guest =>
            Assert.NotNull(AssetUtility.CreateMixedCartoonCustomerProp(guest)));
        Assert.All(PoolList.Entries().Values.SelectMany(entries => entries), entry =>
            Assert.True(_world.Templates.Knows(entry.path), entry.path));
    }

    [Fact]
    public void Every_name_in_the_code_is_known()
    {
        var art = Files("art", "*.atlas").SelectMany(Atlas.Read).Select(sprite => sprite.Name).ToArray();
        var skeletons = Files("skeletons", "*.json").Select(file => Below("skeletons", file)).ToArray();
        // The animations of all skeletons are pooled, so a name passes if any one of them has it.
        var animations = skeletons.SelectMany(name => Assets.Skeleton(name).Animations.Keys).ToArray();
        // Sounds go by their bare file name, while skeletons, particles and curves keep their
        // folders.
        var sounds = Files("sounds", "*").Select(file => Path.GetFileNameWithoutExtension(file)).ToArray();
        // Each entry pairs a pattern for the code just before a string literal with the names that
        // may stand in it. A new way of asking for content needs an entry here to be covered.
        var texts = GameConfig.Instance.GetConfig("langConfKeys")!.dict!.Values.SelectMany(sheet => sheet!.dict!.Keys).ToArray();
        (string Calls, string[] Known)[] names =
        [
            (@"(?:InstantiatePrefab|Templates\.(?:Create|Get))\(", [.. _world.Templates.Paths]),
            (@"GetLangByKey\(|\.Says\(|langKey = ", texts),
            (@"PlaySound\(|TapSound: ", sounds),
            (@"AssetStore\.Current\.Sprite\(", art),
            (@"Skeleton = ", skeletons),
            (@"\bEffect = ", [.. Files("particles", "*.json").Select(file => Below("particles", file))]),
            (@"AssetStore\.Current\.Curves\(", [.. Files("curves", "*.json").Select(file => Below("curves", file))]),
            (@"(?:ShowSpineAnim|[a-z]\.Play)\(|FirstAnimation = ", animations),
        ];

        // Build output under obj is left out, so only the sources themselves are searched.
        var sources = Directory.GetFiles(Path.Combine(Root, "src", "Game"), "*.cs", SearchOption.AllDirectories)
            .Where(file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"))
                .Select(file => (file, File.ReadAllText(file))).ToArray();
        var missing = new List<string>();
        foreach (var (calls, known) in names)
        {
            // The literal must follow the call directly; a name held in a variable is not seen.
            // The groups note a dollar sign before the quote and a plus after it.
            var call = new Regex($$"""(?:{{calls}})(?<filled>\$?)"(?<name>[^"]+)"(?<more>\s*\+)?""");
            var found = 0;
            foreach (var (file, text) in sources)
            {
                foreach (Match match in call.Matches(text))
                {
                    found++;
                    var name = Regex.Escape(match.Groups["name"].Value);
                    // Parts known only at run time match any text. For example, a literal
                    // "step_{n}" with a dollar sign becomes step_.+, and "task." followed by a
                    // plus becomes task\..+, so at least one known name must fit.
                    if (match.Groups["filled"].Length > 0) name = Filled().Replace(name, ".+");
                    if (match.Groups["more"].Length > 0 || match.Groups["name"].Value.EndsWith('.')) name += ".+";
                    var pattern = new Regex($"^{name}$", RegexOptions.IgnoreCase);
                    if (!Array.Exists(known, pattern.IsMatch)) missing.Add($"{Path.GetFileName(file)}: {match.Value}");
                }
            }

            // A pattern that matches nothing would pass unnoticed, for instance after a method is
            // renamed, so each must be found at least once.
            Assert.True(found > 0, $"Nothing is looked for by {calls}");
        }

        Assert.True(missing.Count == 0, string.Join(Environment.NewLine, missing));
    }

    /// <summary>
    /// The content folder must lie two levels below the folder that holds src.
    /// </summary>
    private static string Root => Path.GetDirectoryName(Path.GetDirectoryName(Content))!;

    private static string Content => World.Current.Folders.Content;

    private static string[] Files(string folder, string pattern) =>
        Directory.GetFiles(Path.Combine(Content, folder), pattern, SearchOption.AllDirectories);

    /// <summary>
    /// For example, startup/emblem.json below skeletons becomes startup/emblem. Backslashes are
    /// turned so that names agree on Windows too.
    /// </summary>
    private static string Below(string folder, string file) =>
        Path.ChangeExtension(Path.GetRelativePath(Path.Combine(Content, folder), file), null).Replace('\\', '/');

    /// <summary>
    /// This runs on text that Regex.Escape has treated, which puts a backslash before the opening
    /// brace but leaves the closing one alone.
    /// </summary>
    [GeneratedRegex(@"\\\{.*?}")]
    private static partial Regex Filled();
}
