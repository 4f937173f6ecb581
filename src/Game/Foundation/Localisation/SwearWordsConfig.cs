/*
 * Replaces player names that contain listed words, which Init reads from the first sheet of the
 * SwearWords config. Until Init has run, both word sets are empty and names come back as given.
 * The two public filters share Filter and differ only in how they match English words; words from
 * the other columns count anywhere in a name.
 */
using System.Diagnostics.CodeAnalysis;

namespace orvel.game;

/// <summary>Shows the names of other players without offence: a name with a listed word gives way to a neutral one.</summary>
public sealed class SwearWordsConfig
{
    private static readonly string[] _activeLang = ["DE", "EN", "ES", "IT", "JP", "KR", "PT", "RU"];

    /// <summary>
    /// Read once, when the instance is made, so a later change of language leaves it as it is.
    /// </summary>
    private readonly string _nameFilterReplace = LangConfig.Current.GetLangByKey("NameFilter_Replace");
    private readonly HashSet<string> _swearENSet = [];
    private readonly HashSet<string> _swearSet = [];

    public static SwearWordsConfig Current => World.Current.Single<SwearWordsConfig>();

    public void Init()
    {
        if (GameConfig.GetConfigCompeleteScene("SwearWords") is not { } sheets)
        {
            GameDebug.LogError("SwearWordsConfig:Init: Config is null.");
            return;
        }

        foreach (var row in sheets.Values.FirstOrDefault()?.dict?.Values.Where(row => row is { isDict: true }) ?? [])
        {
            foreach (var column in _activeLang)
            {
                // Empty cells must stay out, since every name contains the empty string and would
                // be replaced.
                var word = row!.GetString(column, "");
                if (word != "") (column == "EN" ? _swearENSet : _swearSet).Add(word);
            }
        }
    }

    /// <summary>Listed words count anywhere in the name, in any letter case.</summary>
    [return: NotNullIfNotNull(nameof(word))]
    public string? SwearWordsFilter(string? word) => Filter(word, static (name, listed) => name.Contains(listed));

    /// <summary>English words count only where no other letters touch them.</summary>
    [return: NotNullIfNotNull(nameof(word))]
    public string? SwearWordsFilter_beta(string? word) => Filter(word, StandsAlone);

    /// <summary>
    /// Expects a lower-cased name and a word that isn't empty. For "ham" in "sham ham", the hit at
    /// 1 fails because of the "s" before it; the search goes on from 2, and the hit at 5 counts.
    /// </summary>
    private static bool StandsAlone(string name, string word)
    {
        bool IsLetterAt(int at) => at >= 0 && at < name.Length && char.IsAsciiLetterLower(name[at]);
        for (var at = name.IndexOf(word); at >= 0; at = name.IndexOf(word, at + 1))
        {
            var end = at + word.Length;
            if (!IsLetterAt(at - 1) && !IsLetterAt(end)) return true;
        }

        return false;
    }

    private string? Filter(string? word, Func<string, string, bool> hasEnglish)
    {
        if (word == null) return null;
        var name = word.ToLowerInvariant();
        return _swearENSet.Any(listed => hasEnglish(name, listed)) || _swearSet.Any(name.Contains) ? _nameFilterReplace : word;
    }
}
