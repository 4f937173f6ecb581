/*
 * Runs the game's start against content and player files that are missing, damaged, locked or
 * incomplete, and checks which screen follows, what is logged and what is left on disk. The
 * constructor fills a temporary folder with links to the real content and points the world at it,
 * so a test can spoil a file there. A test then prepares its files, calls Start, and uses
 * WorldDriver to let time pass, wait for buttons and tap them. Start works on World.Current, so
 * content, saves and language have to be in place before it is called. Further tests follow the
 * title itself, its curtain and its way home.
 */
using System.Text;

namespace Game.Tests.Startup;

/// <summary>The game comes up whatever has happened to its files, or says that it can't.</summary>
public sealed class StartTests : IDisposable
{
    /// <summary>
    /// Targets for the driver: Play shows that the title is ready, and Question is the button of a
    /// title that asks something. Tapping Question tries the start again.
    /// </summary>
    private const string Play = "Btn_Play", Question = "Question/Panel/Right";

    private readonly World _world = new();
    private readonly WorldDriver _driver;
    private readonly List<string> _errors = [];
    private readonly string _content = Directory.CreateTempSubdirectory("kestrand-content-").FullName;

    public StartTests()
    {
        _driver = new(_world);
        _world.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) _errors.Add(text);
        };
        // Link has to read the real folder before Content is pointed at the temporary one; the
        // other way round it would find nothing to link.
        Link(_world.Folders.Content, _content);
        _world.Folders.Content = _content;
    }

    public void Dispose()
    {
        _world.Dispose();
        // This removes the links in the folder, not the files that they point to.
        Directory.Delete(_content, true);
    }

    /// <summary>
    /// The two values after the file are the buttons that must come when it is missing and when it
    /// is damaged. Question means that the game can't go on; Play means that it does without the
    /// file. With art/title.atlas missing, for instance, Play still comes, and an error containing
    /// "title" is logged.
    /// </summary>
    [Theory]
    [InlineData("Data0.dat", Question, Question)]
    [InlineData("Data1.dat", Question, Play)]
    [InlineData("Data2.dat", Question, Play)]
    [InlineData("comp/bigmap.dat", Question, Question)]
    [InlineData("comp/bigitem.dat", Question, Question)]
    [InlineData("art/title.atlas", Play, Play)]
    [InlineData("skeletons/title/butterfly.json", Play, Play)]
    [InlineData("skeletons/title/view.json", Play, Play)]
    public void A_file_of_the_game_is_missing_or_damaged(string file, string whenMissing, string whenDamaged)
    {
        var path = Path.Combine(_content, file);
        // The bytes are read through the link first. Deleting then takes away the link only, and
        // the content can be put back as an ordinary file.
        var whole = File.ReadAllBytes(path);
        File.Delete(path);
        Start();
        Assert.True(_driver.Until(whenMissing, 5), $"\"{whenMissing}\" does not come without {file}.");
        Assert.Contains(_errors, error => error.Contains(Path.GetFileNameWithoutExtension(file)));

        // Only a start that stopped at the question has something to try again. The file is whole
        // before the tap, so the same world must reach the title without a second Start.
        if (whenMissing == Question)
        {
            File.WriteAllBytes(path, whole);
            _driver.Tap(Question);
            Assert.True(_driver.Until(Play, 5), "Trying again does not help.");
        }

        // The damaged round needs a fresh world on the same folder. Start takes World.Current, so
        // this relies on the new world being the current one.
        using var other = new World { Folders = { Content = _content } };
        File.Delete(path);
        // Three foreign bytes push the first half of the file out of place: a file of 10 bytes
        // becomes one of 3 + 5 = 8.
        File.WriteAllBytes(path, [1, 2, 3, .. whole.Take(whole.Length / 2)]);
        Start();
        Assert.True(new WorldDriver(other).Until(whenDamaged, 5), $"\"{whenDamaged}\" does not come with a damaged {file}.");
    }

    /// <summary>
    /// A length of null leaves the bundle out, 0 leaves it empty, and 5000 keeps its first 5000
    /// bytes, so the real one must be at least that long. No question is shown in these cases:
    /// Start itself throws.
    /// </summary>
    [Theory]
    [InlineData(null, "missing")]
    [InlineData(0, "damaged")]
    [InlineData(5000, "damaged")]
    public void A_missing_or_cut_bundle_is_named_in_a_plain_sentence(int? length, string how)
    {
        var path = Path.Combine(_content, "cutscenes.bundle");
        var bytes = File.ReadAllBytes(path);
        File.Delete(path);
        if (length is { } left) File.WriteAllBytes(path, bytes[..left]);
        var fault = Assert.Throws<InvalidDataException>(Start);
        Assert.Equal($"The game's file cutscenes.bundle is {how}. Please install the game again.", fault.Message);
    }

    [Fact]
    public void The_button_pops_in_at_the_foot_of_the_picture()
    {
        Start();
        Assert.True(_driver.Until(Play, 5));
        // One more second lets the button finish popping in before it is measured. On a screen
        // 1080 high, the allowed range is 0 to 270.
        _driver.Wait(1);
        Assert.InRange(_driver.Locate(Play).Y, 0, _world.Screen.Size.Y / 4);
    }

    [Theory]
    [InlineData("game.dat")]
    [InlineData("preferences.json")]
    public void A_file_of_the_player_that_can_not_be_opened_is_left_alone_until_it_can(string shut)
    {
        var save = Path.Combine(_world.Folders.Data, UserDataFile.FileName);
        File.WriteAllBytes(save, Crypter.Encrypt("""{"cash": 77}""", BuildKeys.Save));
        File.WriteAllText(Path.Combine(_world.Folders.Data, "preferences.json"), """{"shown": "7"}""");
        // FileShare.None keeps the game from opening the file for the whole block. Meanwhile no
        // second file beginning with "game" or "pref" may appear, so the game must neither set the
        // shut file aside nor write a new one next to it, even when the preferences are flushed.
        using (File.Open(Path.Combine(_world.Folders.Data, shut), FileMode.Open, FileAccess.Read, FileShare.None))
        {
            Start();
            Assert.True(_driver.Until(Question, 5));
            Assert.StartsWith("Your saved game can’t be opened",
                _world.Scenes.FindComponent<TitleQuestion>()!.Text.Text, StringComparison.Ordinal);
            Assert.Equal([save], Directory.GetFiles(_world.Folders.Data, "game*"));
            Preferences.Current.Flush();
            Assert.Single(Directory.GetFiles(_world.Folders.Data, "pref*"));
        }

        // The handle is closed by now, so trying again must load both files: cash 77 from the
        // save, and 7 from the text "7" in the preferences.
        _driver.Tap(Question);
        Assert.True(_driver.Until(Play, 10));
        Assert.Equal((77, 7), (GameManager.Instance.User!.Cash, Preferences.Current.GetInt("shown")));
    }

    [Theory]
    [InlineData("emptied")]
    [InlineData("full of zeros")]
    [InlineData("cut between two tables")]
    [InlineData("altered")]
    public void No_start_without_all_tables_and_no_house_undone(string damage)
    {
        var save = Path.Combine(_world.Folders.Data, UserDataFile.FileName);
        const string Finished = """{"dataVersion": 8, "tasks": {"House_Hall_Sweep": {"status": 4, "starNum": 1}}}""";
        File.WriteAllBytes(save, Crypter.Encrypt(Finished, BuildKeys.Save));
        // The encrypted bytes are kept as the yardstick: after the failed start and the quit, the
        // save must still match them byte for byte.
        var saved = File.ReadAllBytes(save);

        var pack = Path.Combine(_content, "Data0.dat");
        var places = new Dictionary<string, int>();
        // Fills places with table names and their offsets. It has to read the pack before the pack
        // is spoilt.
        ConfigPack.InitConfRefDic(pack, places);
        var whole = File.ReadAllBytes(pack);
        var second = places.OrderBy(table => table.Value).ElementAt(1);
        // The altered pack keeps its length and has the one byte at index 9000 inverted. The cut
        // one ends before the second table's name and one byte more: with an offset of 500 and a
        // name of 6 bytes, 500 - 6 - 1 = 493 bytes stay.
        var damaged = damage switch
        {
            "emptied" => [],
            "full of zeros" => new byte[whole.Length],
            "altered" => [.. whole[..9000], (byte)~whole[9000], .. whole[9001..]],
            _ => whole[..(second.Value - Encoding.UTF8.GetByteCount(second.Key) - 1)],
        };
        // The link has to go first, or WriteAllBytes would follow it and overwrite the real pack.
        File.Delete(pack);
        File.WriteAllBytes(pack, damaged);

        Start();
        Assert.True(_driver.Until(Question, 5));
        Assert.StartsWith("The game can’t find some of its files",
            _world.Scenes.FindComponent<TitleQuestion>()!.Text.Text, StringComparison.Ordinal);
        // InitUser has to refuse while tables are missing. The quit comes before the comparison,
        // so that anything written on the way out would show.
        Assert.Throws<InvalidOperationException>(() => GameManager.Instance.InitUser());
        _world.Quit();
        Assert.Equal([save], Directory.GetFiles(_world.Folders.Data, "game*"));
        Assert.Equal(saved, File.ReadAllBytes(save));
    }

    /// <summary>
    /// Only a damaged save is told to the player. Rows without a third value use the default text,
    /// which is no JSON at all; the others break off inside a number or a list.
    /// </summary>
    [Theory]
    [InlineData("game.dat", true)]
    [InlineData("preferences.json", false)]
    [InlineData("3.dat", false, """[{"cmd":-}]""")]
    [InlineData("4.dat", false, "[1-2]")]
    [InlineData("local_notification_log.db", false, """[{"id":5,"msg":"","timeSec":59-9}]""")]
    public void A_file_of_the_player_is_damaged(string file, bool isTold, string damaged = "%&/(")
    {
        File.WriteAllText(Path.Combine(_world.Folders.Data, file), damaged);
        Start();
        if (isTold)
        {
            _driver.Wait(3);
            Assert.StartsWith("Your saved game", _world.Scenes.FindComponent<Alert>()!.txtMessage.Text, StringComparison.Ordinal);
            Assert.False(_driver.CanTap(Play));
            PressEscape();
        }

        Assert.True(_driver.Until(Play, 5));
        Assert.DoesNotContain(_errors, error => error.Contains("A step of the start"));

        // Another thread reads these, and may be late on a busy machine.
        _ = GameServerHelper.Instance.OfflineRequests;
        _ = GameServerHelper.Instance.OfflineUsers;
        _world.Quit();
        // ReadAllText throws if the file is absent, so the game must have written a new one by
        // now, not merely removed the bad one.
        Assert.NotEqual(damaged, File.ReadAllText(Path.Combine(_world.Folders.Data, file)));
    }

    [Fact]
    public void The_title_leads_home_with_the_player_that_it_has_loaded()
    {
        Start();
        Assert.True(_driver.Until(Play, 5));
        // Kept from before the tap, to show that the home goes on with this player.
        var user = GameManager.Instance.User;
        _driver.Wait(1);
        _driver.Tap(Play);
        _driver.Wait(1);
        Assert.Equal((user, SceneType.AreaScene), (GameManager.Instance.User, GameManager.Instance.CurrSceneType));
    }

    [Fact]
    public void The_back_key_reaches_nothing_behind_the_curtain()
    {
        Start();
        Assert.True(_driver.Until(Play, 5));
        GameManager.Instance.ChangeScene(SceneType.MenuScene, true);
        while (LoadingTips.IsLoading) _driver.Wait(0.05);
        // Loading has just ended but the curtain still covers the scene, so no box may open. The
        // later press does open one, which proves that the key works in this scene at all.
        PressEscape();
        Assert.False(UIBoxOverlay.HasBox());

        _driver.Wait(3);
        PressEscape();
        Assert.True(UIBoxOverlay.HasBox());
    }

    /// <summary>
    /// A language with a picture shows the sign and hides the letters. For "tr" there is none, so
    /// the letters show and the sign carries no sprite.
    /// </summary>
    [Theory]
    [InlineData("ja", "MultiLanguage/ja/ui/Title_ja")]
    [InlineData("ar", "MultiLanguage/ar/ui/Title_ar")]
    [InlineData("tr", null)]
    public void The_title_is_written_in_the_players_own_script(string language, string? picture)
    {
        LangConfig.Current.SetAndSaveLangCode(language, false);
        Start();
        Assert.True(_driver.Until("Btn_Play", 5));
        var logo = _world.Scenes.FindComponent<TitleLogo>()!;
        Assert.Equal((picture != null, picture == null), (logo.Sign.Object.IsActive, logo.Letters[0].Object.IsActive));
        Assert.Equal(picture, logo.Sign.Sprite?.Name);
    }

    [Fact]
    public void The_title_waits_for_what_the_home_needs()
    {
        // The server holds 5000 bytes, the size that the list gives for big-fonts.ab. Its pace
        // starts at 0 and is released only further down, so the download hangs while the test
        // looks at the title.
        using var server = new FileServer(new byte[5000], "") { Pace = new(0) };
        var current = Directory.CreateDirectory(Path.Combine(_world.Folders.Data, "Assets", "Current")).FullName;
        const string List = """{"assets":[{"name":"big-fonts.ab","size":5000,"hash":"","pack":"?"}]}""";
        File.WriteAllText(Path.Combine(current, "bigmap.dat"), Crypter.EncryptToBase64String(List, BuildKeys.Manifest));
        Start();
        AssetBundleManager.Instance.Host = server.Url;
        _driver.Wait(5);
        Assert.Equal(1, Preferences.Current.GetInt("LaunchDownloadResouceTimeCount"));
        Assert.StartsWith(LangConfig.Current.GetLangByKey("common.downloading"),
            _world.Scenes.FindComponent<RandomLoadingTips>()!.Text!.Text, StringComparison.Ordinal);
        Assert.False(_driver.IsThere(Play));

        server.Pace.Release(20);
        RealTime.Until(_world, () => _driver.IsThere(Play));
        Assert.True(File.Exists(Path.Combine(current, "big-fonts.ab")));
    }

    [Fact]
    public void A_notice_that_the_player_takes_along_from_the_title_goes_after_its_time()
    {
        Start();
        Assert.True(_driver.Until(Play, 5));
        PromptInfo.Current!.ShowPrompt("A life is gone.", 3);
        _driver.Tap(Play);
        // Six seconds cover the change of scene and the three seconds of the notice, which must
        // run out although its scene is gone.
        _driver.Wait(6);
        Assert.Equal((true, false), (GameManager.Instance.isMapScene, PromptInfo.Current.prompting));
    }

    [Fact]
    public void The_full_start_ends_once_and_a_developer_who_loses_the_mode_leaves_the_test_server()
    {
        Start();
        Assert.True(_driver.Until(Play, 5));
        var game = GameManager.Instance;
        var launches = 0;
        // The assignment is also the argument: it switches the test server on and passes true.
        DevTools.Current.BeginAs(GameConfig.useCheatServer = true);
        // Subscribed after the start has ended, so the expected count is 0: another Launch must
        // not raise the event again.
        game.LaunchComplete += () => launches++;
        Assert.True(game.CanShowNoticeBox());
        game.Launch();
        _driver.Wait(1);
        Assert.Equal(0, launches);

        DevTools.Current.IsDeveloper = false;
        _driver.Wait(1);
        Assert.Equal((false, false), (GameConfig.useCheatServer, game.ShowVersionLow()));
        _world.Scenes.FindComponent<Alert>()!.onBtClose();
        Assert.True(_world.IsQuitting);
    }

    /// <summary>
    /// Presses and releases in one go, then waits so that the world has frames in which to act on
    /// the key.
    /// </summary>
    private void PressEscape()
    {
        _world.Input.PressKey(Key.Escape);
        _world.Input.ReleaseKey(Key.Escape);
        _driver.Wait(0.2);
    }

    /// <summary>
    /// Each call makes a new store on the folder of the current world, so a second Start in a test
    /// reads the files as they are then.
    /// </summary>
    private static void Start() => GameStart.Run(World.Current, new FileAssetStore(World.Current.Folders.Content));

    /// <summary>Links the files of a folder into another one, where they can be deleted and replaced.</summary>
    private static void Link(string from, string to)
    {
        // Folders are created and only files are linked. The source has to be a full path, since a
        // relative link target counts from the link's own folder.
        foreach (var folder in Directory.GetDirectories(from))
            Link(folder, Directory.CreateDirectory(Path.Combine(to, Path.GetFileName(folder))).FullName);
        foreach (var file in Directory.GetFiles(from)) File.CreateSymbolicLink(Path.Combine(to, Path.GetFileName(file)), file);
    }
}
