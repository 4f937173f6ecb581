namespace orvel.game;

/// <summary>Shows the names of other players without offence: a name with a listed word gives way to a neutral one.</summary>
public sealed class SwearWordsConfig
{
    private static readonly string[] _activeLang = ["DE", "EN", "ES", "IT", "JP", "KR", "PT", "RU"];

    private readonly string _replacement = LangConfig.Current.GetLangByKey("NameFilter_Replace");
    private readonly HashSet<string> _englishWords = [];
    private readonly HashSet<string> _otherWords = [];

    public static SwearWordsConfig Current => World.Current.Single<SwearWordsConfig>();

    public void Init()
    {
        if (GameConfig.Instance.GetConfig("SwearWords")?.dict is not { } sheets)
        {
            GameDebug.LogError("SwearWordsConfig:Init: Config is null.");
            return;
        }

        foreach (var row in sheets.Values.FirstOrDefault()?.dict?.Values.Where(row => row is { isDict: true }) ?? [])
        {
            foreach (var column in _activeLang)
            {
                var word = row!.GetString(column, "");
                if (word != "") (column == "EN" ? _englishWords : _otherWords).Add(word);
            }
        }
    }

    /// <summary>Listed words count anywhere in the name, in any letter case.</summary>
    public string SwearWordsFilter(string word) => Filter(word, static (name, listed) => name.Contains(listed));

    /// <summary>English words count only where no other letters touch them.</summary>
    public string SwearWordsFilter_beta(string word) => Filter(word, StandsAlone);

    private static bool StandsAlone(string name, string word)
    {
        for (var at = name.IndexOf(word); at >= 0; at = name.IndexOf(word, at + 1))
        {
            var end = at + word.Length;
            if ((at == 0 || !char.IsAsciiLetterLower(name[at - 1])) && (end == name.Length || !char.IsAsciiLetterLower(name[end]))) return true;
        }

        return false;
    }

    private string Filter(string word, Func<string, string, bool> hasEnglish)
    {
        var name = word.ToLowerInvariant();
        return _englishWords.Any(listed => hasEnglish(name, listed)) || _otherWords.Any(name.Contains) ? _replacement : word;
    }
}
