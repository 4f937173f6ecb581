/*
 * Checks everything that depends on the player's language: its choice, texts, plural forms, name
 * filter, subtitles, caret and localised pictures. The constructor writes a small content pack
 * into a temporary folder and points the world at it, but a test must call
 * GameConfig.Instance.LoadNow before texts can be found. Every log line goes into _errors, so
 * tests that count messages clear the list after loading. FewLetters and Signs stand in for the
 * system's letters and the picture store.
 */
namespace Game.Tests.Foundation;

public sealed class LanguageTests : IDisposable
{
    private readonly World _world = new();
    private readonly string _content = Directory.CreateTempSubdirectory().FullName;
    private readonly List<string> _errors = [];

    public LanguageTests()
    {
        _world.Log.Written += (_, text) => _errors.Add(text);
        _world.Folders.Content = _content;
        File.WriteAllBytes(Path.Combine(_content, "Data1.dat"), []);
        File.WriteAllBytes(Path.Combine(_content, "Data2.dat"), []);
        // langConfKeys maps a key to an index in each language's list: hello is 1, which is Hello
        // <P0> in English. The placeholder <P0> is filled from objName.default.P0, index 2, which
        // gives Hello Robin. The key nothing has no index, so a lookup returns the key itself.
        File.WriteAllBytes(Path.Combine(_content, "Data0.dat"), ConfigPack.Write(new Dictionary<string, string>
        {
            ["langConfKeys"] = """{"Texts":{"left":0,"hello":1,"objName.default.P0":2,"NameFilter_Replace":3,"nothing":null}}""",
            ["langConf_en"] = """{"Texts":["{0} left","Hello <P0>","Robin","A neighbour"]}""",
            ["langConf_de"] = """{"Texts":["Noch {0} von {1}","Hallo <P0>","Rotkehlchen","Jemand"]}""",
            ["SwearWords"] = """{"Words":{"1":{"EN":"crumb","DE":"krümel"},"2":{"EN":"Loud"}}}""",
        }));
    }

    public void Dispose()
    {
        _world.Dispose();
        Directory.Delete(_content, recursive: true);
    }

    /// <summary>
    /// The region is dropped except that zh-CN becomes cn, and an unsupported nl gives en. The last
    /// case has an unknown saved code, xx, which is treated as if nothing had been saved.
    /// </summary>
    [Theory]
    [InlineData("zh-CN", "cn")]
    [InlineData("zh-TW", "zh")]
    [InlineData("zh", "zh")]
    [InlineData("pt-BR", "pt")]
    [InlineData("nl", "en")]
    [InlineData("pt-BR", "pt", "xx")]
    public void The_first_start_follows_the_machine_and_so_does_one_with_an_unknown_language(
        string device, string language, string? saved = null)
    {
        // The device language and the saved code must be set before Current is read, because the
        // choice is made from them and then stored.
        _world.DeviceLanguage = device;
        PlayerPrefsUtils<LangConfig>.Set(LangConfig.LangCodeKey, saved);
        Assert.Equal(language, LangConfig.Current.CurLangCode);
        Assert.Equal(language, PlayerPrefsUtils<LangConfig>.Get(LangConfig.LangCodeKey, ""));
    }

    [Fact]
    public void A_language_without_letters_gives_way_to_English_until_they_are_there()
    {
        _world.DeviceLanguage = "ko";
        Lettering.Current.Shaper = new FewLetters("繁體中文");
        Assert.Equal("en", new LangConfig().CurLangCode);
        Assert.Equal(["ja", "ko", "ar", "cn"], LangConfig.ActiveLang.Where(static code => !LangConfig.CanBeRead(code)));
        Lettering.Current.Shaper = new FewLetters("한국어");
        // The same device now gets Korean, so the earlier step to English was not kept as the
        // player's choice.
        Assert.Equal("ko", new LangConfig().CurLangCode);
    }

    [Fact]
    public void Texts_take_arguments_and_the_names_that_players_chose()
    {
        var texts = LangConfig.Current;
        // Before the pack is loaded a lookup returns its key.
        Assert.Equal("hello", texts.GetLangByKey("hello"));
        GameConfig.Instance.LoadNow();
        Assert.Equal("5 left", texts.GetLangByKey("left", 5));
        // Without arguments the text is not formatted, so its braces stay.
        Assert.Equal("{0} left", texts.GetLangByKey("left"));
        Assert.Equal("unknown", texts.GetLangByKey("unknown", 5));
        Assert.Equal("nothing", texts.GetLangByKey("nothing"));
        Assert.Equal("Hello Robin", texts.GetLangByKey("hello"));

        var user = UserModel.Create(false);
        user.SetObjectName("P0", "Ada");
        Assert.Equal("Hello Ada", texts.GetLangByKey("hello", user));
        // A chosen name may look like markup; the label has to show it letter for letter.
        user.SetObjectName("P0", "a<b>c");
        Assert.Equal("Hello a<b>c", new Label { Text = texts.GetLangByKey("hello", user) }.ShownText);
    }

    [Fact]
    public void A_missing_text_is_named_to_developers_once_and_never_to_players()
    {
        GameConfig.Instance.LoadNow();
        _errors.Clear();
        LangConfig.Current.GetLangByKey("unknown");
        Assert.Empty(_errors);
        // The lookup above, made as a player, must not use up the one report that a developer gets
        // for this key.
        DevTools.Current.IsDeveloper = true;
        for (var i = 0; i < 2; i++) LangConfig.Current.GetLangByKey("unknown");
        Assert.Equal("There is no text \"unknown\" in en.", Assert.Single(_errors));
    }

    /// <summary>
    /// The bar separates the forms and # stands for the number. In Russian 21 takes the form of 1,
    /// but 11 and 112 take the form of 5. Arabic has six forms and judges larger numbers by their
    /// last two digits, so 103 is few and 100 is other. French counts 0 as singular, German as
    /// plural.
    /// </summary>
    [Theory]
    [InlineData("ru", "# день|# дня|# дней", "1 день, 3 дня, 5 дней, 11 дней, 21 день, 112 дней")]
    [InlineData("ar", "none|one|two|# few|# many|# other", "none, one, two, 3 few, 11 many, 99 many, 100 other, 103 few")]
    [InlineData("fr", "# jour|# jours", "0 jour, 1 jour, 2 jours")]
    [InlineData("de", "# Tag|# Tage", "0 Tage, 1 Tag, 21 Tage")]
    public void Numbers_choose_the_form_of_their_words(string language, string forms, string expected)
    {
        // The numbers are taken from the expected text itself. Where a part has no number, as
        // none, one and two in Arabic, its position 0, 1 or 2 is used.
        var numbers =
            expected.Split(", ")
                .Select(static (text, index) => int.TryParse(text.Split(' ')[0], out var number) ? number : index);
        Assert.Equal(expected,
            string.Join(", ", numbers.Select(number => string.Format(new PluralForms(language), $"{{0:{forms}}}", $"{number}"))));
        // The number is recognised inside its tags, and # is replaced by the argument with the
        // tags. The first forms are alike because 1 selects the second form in Arabic and the
        // first elsewhere.
        Assert.Equal("<b>1</b>", string.Format(new PluralForms(language), "{0:#|#|#|many|many}", "<b>1</b>"));
    }

    [Fact]
    public void A_change_of_language_is_kept_and_a_missing_one_shows_keys()
    {
        GameConfig.Instance.LoadNow();
        var texts = LangConfig.Current;
        texts.CurLangCode = "de";
        Assert.Equal("Hallo Rotkehlchen", texts.GetLangByKey("hello"));
        _errors.Clear();
        // The German text needs two arguments and gets one, so it comes back unformatted and the
        // mismatch is logged.
        Assert.Equal("Noch {0} von {1}", texts.GetLangByKey("left", 5));
        Assert.Contains("does not fit its 1 arguments", Assert.Single(_errors));

        // The pack has no French texts, so keys are shown, yet the choice is saved and a new
        // LangConfig starts with fr.
        texts.CurLangCode = "fr";
        Assert.Contains("LangConfig::LoadLangJson: Config is null.", _errors);
        Assert.Equal(("hello", "en"), (texts.GetLangByKey("hello"), texts.CurrSpecialLocalizationActiveLang));
        Assert.Equal("fr", new LangConfig().CurLangCode);
    }

    /// <summary>
    /// The first flag is for SwearWordsFilter, the second for SwearWordsFilter_beta. Both ignore
    /// the case of the name, but the second lets crumb pass between other letters. The word listed
    /// as Loud does not hide loud.
    /// </summary>
    [Theory]
    [InlineData("Crumb", true, true)]
    [InlineData("Xcrumbx", true, false)]
    [InlineData("big crumb", true, true)]
    [InlineData("XKRÜMELX", true, true)]
    [InlineData("loud", false, false)]
    [InlineData("Ada", false, false)]
    [InlineData("", false, false)]
    public void Offensive_names_give_way_to_a_neutral_one(string name, bool hides, bool hidesAlone)
    {
        GameConfig.Instance.LoadNow();
        Assert.Equal(hides ? "A neighbour" : name, SwearWordsConfig.Current.SwearWordsFilter(name));
        Assert.Equal(hidesAlone ? "A neighbour" : name, SwearWordsConfig.Current.SwearWordsFilter_beta(name));
    }

    [Fact]
    public void Subtitles_show_at_their_times()
    {
        var label = new SceneObject("text").AddComponent<Label>();
        var player = label.Object.AddComponent<SubtitlePlayer>();
        player.Text = label;
        // Mixes arrows with and without spaces, both kinds of line end and a text of two lines.
        player.Subtitle = "1\n00:00:01,000-->00:00:02,500\nOne\nmore\n\n2\n00:00:02,600 --> 00:00:02,900\nskipped\n\n" +
            "3\r\n00:00:03,000-->00:00:04,000\r\nTwo";
        player.Play();
        var shown = new List<string>();
        for (var i = 0; i < 9; i++)
        {
            // Samples fall at about 0.55, 1.10 and so on. The fifth, at 2.75, lies within the
            // second entry, whose text is expected not to appear.
            _world.Run(0.55);
            shown.Add(label.Text);
        }

        Assert.Equal(["", "One\nmore", "One\nmore", "One\nmore", "", "Two", "Two", "", ""], shown);
    }

    [Fact]
    public void Texts_that_overflow_are_reported_in_every_language_and_hidden_from_testers()
    {
        GameConfig.Instance.LoadNow();
        LangConfig.Current.CurLangCode = "de";
        var canvas = new SceneObject("canvas").AddComponent<Canvas>().Object;
        var tight = canvas.AddLabel("tight", "", 0, 0, 350, 60, size: 36);
        var roomy = canvas.AddLabel("roomy", "Hi", 0, 0, 350, 60, size: 36);
        TextCheck[] checks = [tight.Object.AddComponent<TextCheck>(), tight.Object.AddComponent<TextCheckCloseUp>()];
        checks[0].findKey = checks[1].findKey = "hello";
        checks[0].CheckText();
        Assert.DoesNotContain(_errors, error => error.Contains(" hello "));
        checks[1].CheckText();
        // The close-up check tries the text in each language with a wide name in place of <P0>,
        // which no longer fits the label. Afterwards the language must be German again.
        Assert.Equal(["en hello Hello 脚脚脚脚脚脚脚脚脚", "de hello Hallo 脚脚脚脚脚脚脚脚脚"], _errors.Where(error => error.Contains(" hello ")));
        Assert.Equal("de", LangConfig.Current.CurLangCode);

        tight.Text = new string('m', 60);
        canvas.AddComponent<CheckLangConfig>();
        _world.Run(1.1);
        // The overfull label becomes transparent, while the one with room keeps its tint.
        Assert.Equal((0, 1), (tight.Tint.A, roomy.Tint.A));
    }

    /// <summary>
    /// Signs has no Russian picture, so the image falls back to English. The skeleton takes the
    /// Russian skin, except with isSpecil, where it uses the English one.
    /// </summary>
    [Theory]
    [InlineData("ko", "ko", "ko", "ko")]
    [InlineData("ru", "en", "ru", "en")]
    public void Pictures_and_skeletons_are_dressed_for_the_language(string language, string picture, string skin, string title)
    {
        AssetStore.Use(new Signs());
        LangConfig.Current.SetAndSaveLangCode(language, false);
        var canvas = new SceneObject("canvas").AddComponent<Canvas>().Object;
        var sign = canvas.AddImage("sign", null, 0, 0, 10, 10);
        sign.Object.AddComponent(new MultiLaunguageImage { spriteName = "sign" });
        _world.Run(0.1);
        // The image takes the size of its sprite, 40 by 20, in place of the 10 by 10 it was made
        // with.
        Assert.Equal(($"MultiLanguage/{picture}/ui/sign_{picture}", new Vector2(40, 20)), (sign.Sprite!.Name, sign.Rect.Size));

        string SkinOf(bool isSpecil)
        {
            var skeleton = new SceneObject("skeleton").AddComponent<SkeletonRenderer>();
            skeleton.Object.AddComponent(new MultiLaunguageSpine { isSpecil = isSpecil });
            return skeleton.Skin;
        }

        Assert.Equal((skin, title), (SkinOf(false), SkinOf(true)));
        Assert.Empty(_errors);
    }

    [Fact]
    public void The_caret_of_Arabic_typing_moves_to_the_left()
    {
        var label = new SceneObject("canvas")
            .AddComponent<Canvas>().Object.AddLabel("typed", "اسم جميل", 0, 0, 900, 60, size: 36);
        var places = Enumerable.Range(0, label.Text.Length + 1).Select(index => label.CaretAt(index).Place.X).ToList();
        // Comparing with the distinct places in falling order demands that every step moves
        // strictly left; two equal places would fail.
        Assert.Equal(places.Distinct().OrderDescending(), places);
    }

    /// <summary>A system that has only these beside our own.</summary>
    private sealed class FewLetters(string known) : ITextShaper
    {
        public string Language { get; set; } = "";

        /// <summary>
        /// True when each character is among the known ones, which also holds for an empty text.
        /// </summary>
        public bool CanWrite(string text) => text.All(known.Contains);

        public void Shape(string text, bool isRightToLeft, List<ShapedGlyph> into)
        {
        }
    }

    /// <summary>A sign in English and one in Korean.</summary>
    private sealed class Signs : AssetStore
    {
        private static readonly Texture Board = new("board", 40, 20, static () => new byte[40 * 20 * 4]);

        public override byte[]? Read(string path) => null;

        public override bool HasSprite(string name) => name is "MultiLanguage/en/ui/sign_en" or "MultiLanguage/ko/ui/sign_ko";

        public override IReadOnlyList<Sprite> SpritesBelow(string folder) => [];

        /// <summary>
        /// Returns a sprite for any name; HasSprite is what limits the languages.
        /// </summary>
        protected override Sprite? FindSprite(string name) => new(name, Board, new(0, 0, 40, 20), new(0.5f));
    }
}
