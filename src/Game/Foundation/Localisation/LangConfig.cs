namespace orvel.game;

/// <summary>The language of the game and all its texts. Until the tables are loaded, a text is its key.</summary>
public sealed class LangConfig
{
    public const string LangCodeKey = "curLangCode";
    public const string DefaultLangCode = "en";
    public const string LANG_CN = "cn";

    /// <summary>All languages in the order of the language box. "zh" is Traditional and "cn" Simplified Chinese.</summary>
    public static readonly IReadOnlyList<string> ActiveLang =
        ["en", "fr", "es", "ja", "ko", "pt", "ru", "de", "it", "zh", "ar", "tr", "cn"];

    /// <summary>The player and the two characters that the player may rename; texts carry them as &lt;P0&gt;.</summary>
    public static readonly IReadOnlyList<string> NamedObjects = ["P0", "C4", "C9"];

    // The game's name, for languages that have pictures and a title of their own.
    private static readonly Dictionary<string, string> _appNames = new()
    {
        ["en"] = "Kestrand",
        ["ja"] = "ケストランド",
        ["ko"] = "케스트란드",
        ["ar"] = "كستراند",
        ["tr"] = "Kestrand",
        ["cn"] = "凯斯特兰",
    };

    // What must be written in each language whose letters come from the system.
    private static readonly Dictionary<string, string> _ownNames = new()
    {
        ["ja"] = "日本語",
        ["ko"] = "한국어",
        ["zh"] = "繁體中文",
        ["ar"] = "العربية",
        [LANG_CN] = "简体中文",
    };

    private readonly HashSet<string> _missing = [];

    private JSONMap? _langKeys;
    private List<CustomJSONObject?> _langJsonData = [];
    private string _curLangCode = "";

    public LangConfig()
    {
        var code = WantedLangCode;

        // English is not saved then: once the letters are there, the player's own language comes back.
        if (CanBeRead(code)) SetAndSaveLangCode(code, string.IsNullOrEmpty(SavedLangCode));
        else SetAndSaveLangCode(DefaultLangCode, false);
    }

    public static LangConfig Current => World.Current.Single<LangConfig>();

    /// <summary>What the player chose, else what the machine speaks. To ask for it saves nothing.</summary>
    public static string WantedLangCode =>
        string.IsNullOrEmpty(SavedLangCode) ? DeviceLangCode(World.Current.DeviceLanguage) : SavedLangCode;

    /// <summary>What another version has saved may be unknown here.</summary>
    private static string SavedLangCode =>
        PlayerPrefsUtils<LangConfig>.Get(LangCodeKey, "") is var code && ActiveLang.Contains(code) ? code : "";

    /// <summary>A change is saved and reloads the texts at once. What is on the screen is refreshed by who changes it.</summary>
    public string CurLangCode
    {
        get => _curLangCode;
        set
        {
            if (value == "" || value == _curLangCode) return;
            SetAndSaveLangCode(value, true);
            LoadAllLangJson();
        }
    }

    public bool IsLoaded { get; private set; }

    /// <summary>The row of each text, or null before they are loaded.</summary>
    public IReadOnlyDictionary<string, CustomJSONObject?>? LangKeys => _langKeys;

    /// <summary>The current language where it has pictures of its own, else English.</summary>
    public string CurrSpecialLocalizationActiveLang => _appNames.ContainsKey(_curLangCode) ? _curLangCode : DefaultLangCode;

    /// <summary>What divides the thousands of a number, and how many digits it must have for that.</summary>
    public (string Sign, int Digits) Thousands => _curLangCode switch
    {
        "de" or "it" or "pt" or "tr" => (".", 4),
        "es" => (".", 5),
        "fr" or "ru" => ("\u00a0", 4),
        _ => (",", 4),
    };

    /// <summary>False where the system has no letters for a language: all its texts would be blank.</summary>
    public static bool CanBeRead(string code) =>
        !_ownNames.TryGetValue(code, out var name) || Lettering.Current.Shaper.CanWrite(name);

    public void SetAndSaveLangCode(string code, bool save)
    {
        _curLangCode = code;
        Lettering.Current.Shaper.Language = code switch
        {
            "zh" => "zh-Hant",
            LANG_CN => "zh-Hans",
            _ => code,
        };
        if (save) PlayerPrefsUtils<LangConfig>.Set(LangCodeKey, code);
    }

    public void Init() => LoadAllLangJson();

    public void LoadAllLangJson()
    {
        IsLoaded = false;
        _langKeys ??= LoadLangJson("langConfKeys")?.dict;
        var table = $"langConf_{_curLangCode}";
        if (_langKeys == null || LoadLangJson(table)?.list is not { } loaded) return;
        if (_langKeys.Values.Any(row => row != null && row.i >= loaded.Count))
            GameDebug.LogError($"The table {table} in {GameConfig.Instance.FileOf(table)} lacks texts; their keys stand in.");
        _langJsonData = loaded;
        IsLoaded = true;
    }

    public CustomJSONObject? LoadLangJson(string table)
    {
        if (GameConfig.GetConfigCompeleteScene(table) is not { } sheets)
        {
            GameDebug.LogError("LangConfig::LoadLangJson: Config is null.");
            return null;
        }

        if (sheets.Count != 1) GameDebug.LogError("LangConfig::LoadLangJson: Config should has only one object.");
        return sheets.Values.FirstOrDefault();
    }

    /// <summary>The letters of our typeface that its texts are written with, and the digits.</summary>
    public string UsedLetters()
    {
        HashSet<char> used = [.. "0123456789"];
        foreach (var text in _langJsonData) used.UnionWith(text?.s ?? "");
        return string.Concat(Typeface.Own.Signs.Where(used.Contains));
    }

    public bool IsArabic() => _curLangCode == "ar";

    public bool IsSimplifiedChinese() => _curLangCode == LANG_CN;

    public bool HasLangByKey(string key) => _langKeys?.GetValueOrDefault(key) != null;

    /// <summary>The text as it stands, its numbered places filled with the arguments. An unknown key is its own text.</summary>
    public string GetDefaultLangByKey(string key, params object?[] args)
    {
        if (!IsLoaded || _langKeys!.GetValueOrDefault(key) is not { isNull: false } row) return Missing(key);
        if (_langJsonData.ElementAtOrDefault(row.i) is not { } entry) return Missing(key);
        if (args.Length == 0) return entry.s;
        try
        {
            return string.Format(new PluralForms(_curLangCode), entry.s, args);
        }
        catch (FormatException)
        {
            GameDebug.LogError($"The text {key} in {_curLangCode} does not fit its {args.Length} arguments: {entry.s}");
            return entry.s;
        }
    }

    /// <summary>The text with its arguments and with the names that the running player chose.</summary>
    public string GetLangByKey(string key, params object?[] args) => GameConfig.FormateString(GetDefaultLangByKey(key, args));

    /// <summary>The text with its arguments and with the names that this player chose.</summary>
    public string GetLangByKey(string key, UserModel? user, params object?[] args) =>
        GameConfig.FormateString(GetDefaultLangByKey(key, args), user);

    /// <summary>Reads another language, and gives each key's text in it as it stands.</summary>
    public Func<string, string> TextsIn(string code)
    {
        var texts = LoadLangJson($"langConf_{code}")?.list;
        return key => _langKeys?.GetValueOrDefault(key) is { } row && texts?.ElementAtOrDefault(row.i) is { } text
            ? text.s
            : Missing(key);
    }

    /// <summary>A name for a made-up visitor.</summary>
    public string GetRandomUserName() =>
        GetLangByKey($"visit.generate.name.{World.Current.Chance.Int(0, CommonConfig.VisitingGeneratedRandomNameCount)}");

    public string AppNameLocalization() => _appNames[CurrSpecialLocalizationActiveLang];

    /// <summary>Players see the key and nothing else. Developers are told of it, once.</summary>
    private string Missing(string key)
    {
        if (IsLoaded && DevTools.Current.IsDeveloper && _missing.Add(key))
            Log.Warning($"There is no text \"{key}\" in {_curLangCode}.");
        return key;
    }

    // Plain Chinese counts as Traditional.
    private static string DeviceLangCode(string device)
    {
        var parts = device.Split('-', '_', '.');
        if (parts[0] == "zh") return parts.Any(part => part is "Hans" or "CN" or "SG") ? LANG_CN : "zh";
        return parts[0] != LANG_CN && ActiveLang.Contains(parts[0]) ? parts[0] : DefaultLangCode;
    }
}
