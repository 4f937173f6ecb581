/*
 * Checks how GameConfig finds its tables in pack files and turns them into settings. Data0 is the
 * base pack, Data1 and Data2 belong to groups, and the Config folder under the data folder may
 * hold newer packs named by version. Tests write packs with Write, load them at once with LoadNow
 * or over several frames with Load, and then read the settings. CommonConfig.energyMax often
 * serves as a marker: its value tells which pack was used.
 */
namespace Game.Tests.Startup;

public sealed class ConfigTests : IDisposable
{
    private readonly World _world = new();
    private readonly string _content = Directory.CreateTempSubdirectory().FullName;
    private readonly List<string> _errors = [];

    /// <summary>
    /// The group packs are there but empty. Data0 is left to the tests, since its contents are what
    /// they vary.
    /// </summary>
    public ConfigTests()
    {
        _world.Log.Written += (_, text) => _errors.Add(text);
        _world.Folders.Content = _content;
        Write("Data1.dat");
        Write("Data2.dat");
    }

    public void Dispose()
    {
        _world.Dispose();
        Directory.Delete(_content, recursive: true);
    }

    [Fact]
    public void A_pack_is_indexed_and_read_back()
    {
        Write("Data0.dat", ("levels", "{\"levels\":[]}"), ("é", "[1,2]"));
        var places = new Dictionary<string, int>();
        ConfigPack.InitConfRefDic(Path.Combine(_content, "Data0.dat"), places);
        // A place is the offset just after the name: the six letters of levels and one byte before
        // them make 7.
        Assert.Equal(7, places["levels"]);
        Assert.Equal("[1,2]", ConfigPack.Read(Path.Combine(_content, "Data0.dat"), "é", places["é"])!.ToString());
        // A name of MaskByte characters is too long to be written.
        Assert.Throws<ArgumentException>(() => Write("Data0.dat", (new string('x', ConfigPack.MaskByte), "{}")));
    }

    [Fact]
    public void A_stretch_of_levels_has_a_place_for_its_first_and_its_last()
    {
        var row = CustomJSON.Deserialize("""{"id":2,"name":"Hill","start":11,"end":20}""", false)!;
        var map = new MapModel(row);
        // Both ends belong to the stretch: 20 - 11 + 1 = 10.
        Assert.Equal((2, 11, 20, 10), (map.id, map.startID, map.endID, map.nodesCount));
        Assert.Equal(new ZoneConfig(2, "Hill", 11, 20), new ZoneConfig(row));
    }

    [Fact]
    public void Tables_are_found_in_a_pack_that_was_built_anew_meanwhile()
    {
        Write("Data0.dat", Common(5), ("levels", "[1]"));
        GameConfig.Instance.LoadNow();
        // The new table in front moves levels, so the place remembered from the first load no
        // longer fits and the pack has to be indexed again.
        Write("Data0.dat", Common(5), ("more", "[0]"), ("levels", "[2]"));
        // Two writes in quick succession could get the same file time. A minute's difference makes
        // the change certain to be seen.
        File.SetLastWriteTimeUtc(Path.Combine(_content, "Data0.dat"), DateTime.UtcNow.AddMinutes(1));
        Assert.Equal("[2]", GameConfig.Instance.GetShippedConfig("levels")!.ToString());
    }

    /// <summary>
    /// The first three rows cut the pack off after that many bytes: inside the name, just behind it
    /// and inside the JSON. With -1 nothing is cut, and the doubled table is the damage.
    /// </summary>
    [Theory]
    [InlineData(3, "ends inside a name")]
    [InlineData(9, "ends inside the table \"levels\"")]
    [InlineData(20, "is said to have")]
    [InlineData(-1, "twice")]
    public void A_damaged_pack_is_named_and_stays_as_it_is(int length, string how)
    {
        Write("Data0.dat", ("levels", "{\"levels\":[]}"), ("levels", "{}"));
        var path = Path.Combine(_content, "Data0.dat");
        var bytes = File.ReadAllBytes(path);
        if (length > 0) bytes = bytes[..length];
        File.WriteAllBytes(path, bytes);

        var failure = "";
        GameConfig.Instance.LoadFailed += message => failure = message;
        GameConfig.Instance.LoadNow();
        Assert.Contains(path, failure);
        Assert.Contains(how, failure);
        Assert.Equal(bytes, File.ReadAllBytes(path));

        // A failed load must not block a later one: with a sound pack in the same place, LoadNow
        // works again.
        Write("Data0.dat", Common(7));
        GameConfig.Instance.LoadNow();
        Assert.Equal(7, CommonConfig.energyMax);
    }

    [Fact]
    public void No_altered_byte_stops_the_start()
    {
        Write("Data0.dat", Common(7), ("langConfKeys", "{\"a\":{\"hello\":0}}"));
        var path = Path.Combine(_content, "Data0.dat");
        var whole = File.ReadAllBytes(path);
        for (var i = 0; i < whole.Length; i++)
        {
            var altered = (byte[])whole.Clone();
            // XOR with a value other than 0 changes the byte in every case.
            altered[i] ^= 0x55;
            File.WriteAllBytes(path, altered);
            // A new world for each byte keeps tables from an earlier round from hiding a failure.
            using var fresh = new World();
            fresh.Folders.Content = _content;
            var ended = 0;
            GameConfig.Instance.LoadComplete += () => ended++;
            GameConfig.Instance.LoadFailed += message => ended += message.Contains(path) ? 1 : 0;
            GameConfig.Instance.LoadNow();
            // Exactly one of the two events must come. A failure that doesn't name the pack adds 0
            // and so fails the test too.
            Assert.Equal(1, ended);
            Assert.Equal(altered, File.ReadAllBytes(path));
        }

        // The worlds made in the loop have taken over as the current one, so this hands the place
        // back before Dispose.
        _world.MakeCurrent();
    }

    [Fact]
    public void The_group_pack_comes_first_and_the_base_pack_fills_its_gaps()
    {
        GameConfig.WriteLocalGroupId(2);
        Write("Data0.dat", Common(5), ("LevelSetConf", "{\"a\":{\"PassLevelReward\":{\"Value\":30}}}"));
        Write("Data2.dat", Common(9));
        GameConfig.Instance.LoadNow();
        // The version is 200000 plus the group.
        Assert.Equal((2, 200002), (GameConfig.Instance.groupID, GameConfig.Instance.confVersion));
        // energyMax is in both packs and comes from the group's, 9. LevelSetConf is only in Data0
        // and is taken from there.
        Assert.Equal((9, 30), (CommonConfig.energyMax, LevelSetConfig.Current.PassLevelReward));
    }

    /// <summary>
    /// Group 0 has version 200000, so 200001.dat is used and the other files are removed, while
    /// 150.dat is older and is removed without being used. With 7 in group.db, version 200000
    /// applies as well, but 150.dat stays.
    /// </summary>
    [Theory]
    [InlineData("", 200001, "200001.dat", "abc.dat", "150.dat")]
    [InlineData("", 200000, null, "150.dat")]
    [InlineData("7", 200000, "150.dat", "150.dat")]
    public void The_newest_version_pack_replaces_the_group_pack(string group, int version, string? left, params string[] files)
    {
        var folder = Directory.CreateDirectory(Path.Combine(_world.Folders.Data, "Config")).FullName;
        foreach (var file in files.Append(left).OfType<string>())
        {
            File.WriteAllBytes(Path.Combine(folder, file), ConfigPack.Write([Pair(Common(8))]));
        }

        if (group != "") File.WriteAllText(Path.Combine(_world.Folders.Data, "group.db"), group);
        Write("Data0.dat", Common(5));
        GameConfig.Instance.LoadNow();
        Assert.Equal((version, version == 200001 ? 8 : 5), (GameConfig.Instance.confVersion, CommonConfig.energyMax));
        // SingleOrDefault throws if more than one file is left, so this also checks the clearing
        // up.
        Assert.Equal(left, Directory.GetFiles(folder).Select(Path.GetFileName).SingleOrDefault());
    }

    [Fact]
    public void A_newer_pack_that_was_altered_on_the_disk_gives_way_to_the_base_pack()
    {
        var pack = ConfigPack.Write([Pair(Common(8))]);
        // Turns the masked digit 8 into a 9. The table remains valid JSON, so parsing alone would
        // not notice; the 5 below shows that the pack was refused and not read as 9.
        pack[Array.IndexOf(pack, (byte)('8' ^ ConfigPack.MaskByte))] ^= 1;
        var folder = Directory.CreateDirectory(Path.Combine(_world.Folders.Data, "Config")).FullName;
        File.WriteAllBytes(Path.Combine(folder, "200001.dat"), pack);
        Write("Data0.dat", Common(5));
        GameConfig.Instance.LoadNow();
        Assert.Equal(5, CommonConfig.energyMax);
    }

    [Fact]
    public void Tables_load_one_a_frame_and_a_missing_or_broken_one_costs_only_itself()
    {
        Write(
            "Data0.dat",
            ("CommonConf", "{\"a\":{\"energyMax\":{\"value\":\"many\"}}}"),
            ("LevelSetConf", "{\"a\":{\"maxOpenedLevel\":{\"Value\":3}}}"),
            ("levels",
                "{\"levels\":[{\"id\":5},{\"id\":5,\"moves\":1,\"targets\":[]},{\"id\":100001,\"moves\":1,\"targets\":[]},"
                    + "{\"id\":110001,\"moves\":1,\"targets\":[]}]}"),
            ("langConfKeys", "{\"a\":{\"hello\":0,\"bye\":1}}"),
            ("langConf_en", "{\"a\":[\"Hello\"]}"));
        var frame = 0L;
        GameConfig.Instance.LoadComplete += () => frame = _world.Clock.Frame;
        GameConfig.Instance.Load();
        _world.Run(1);

        // Loading one table a frame takes about 40 frames. The range leaves some slack for a table
        // more or less.
        Assert.InRange(frame, 38, 42);
        Assert.Contains(_errors, error => error.Contains("The table CommonConf can't be used"));
        Assert.Contains("[GameConfig.GetConfig] DataIAP not exist!", _errors);
        Assert.Contains("IAPConfig::Init: Config is null.", _errors);
        Assert.Contains(_errors, error => error.Contains($"langConf_en in {Path.Combine(_content, "Data0.dat")} lacks texts"));
        // Takes the table's name out of the message: "[GameConfig.GetConfig] DataIAP not exist!"
        // gives DataIAP as its second word, and [4..] cuts off Data.
        var missing = _errors.Where(error => error.EndsWith(" not exist!")).Select(error => error.Split(' ')[1][4..]).ToList();
        string[] landmarks =
            ["IAP", "PropConf", "TaskConfig", "SkinGroupConfig", "AreaConfig", "AddMoves", "SwearWords", "MapConfig"];
        // Intersect keeps the order of missing, so this checks the order in which the tables are
        // loaded. Tables not listed as landmarks may come and go without breaking it.
        Assert.Equal(landmarks, missing.Intersect(landmarks));
        Assert.Equal("MapConfig", missing[^1]);
        Assert.Equal(2, GameConfig.Instance.GetAllTypeOfLevelsCount());
        Assert.Null(GameConfig.Instance.GetLevel(5));
        Assert.Equal(110001, GameConfig.Instance.GetLevel(110001)?.id);
        // The language table has one text for two keys. That is logged, but the text that is there
        // can still be used.
        Assert.Equal("Hello", LangConfig.Current.GetLangByKey("hello"));
    }

    [Fact]
    public void Common_settings_are_converted()
    {
        var settings = """
            {"cameraWaitTime":{"value":1500},"SamsungMarket":{"value":"x"},"facebookConnectBoxAutoLevel":{"value":[12,7,30]},
            "buildTimeLength":{"value":[3600,7200]},"buildTimeCost":{"value":[10,20]}}
            """;
        Write("Data0.dat", ("CommonConf", $"{{\"a\":{settings}}}"));
        // Before any load the built-in defaults apply.
        Assert.Equal((5, 1800, -1),
            (CommonConfig.energyMax, CommonConfig.recoverInterval, CommonConfig.facebookConnectBoxAutoShowLevelLimit));
        GameConfig.Instance.LoadNow();
        // The wait is given in milliseconds and kept in seconds: 1500 becomes 1.5.
        Assert.Equal((1.5f, 7), (CommonConfig.cameraWaitTime, CommonConfig.facebookConnectBoxAutoShowLevelLimit));
        // No time left costs nothing. From 1 up to just below 3600 the price is 10, at exactly
        // 3600 it is already 20, and times beyond the last step of 7200 keep the last price.
        Assert.Equal([0, 10, 20, 20], new[] { 0L, 1, 3600, 9000 }.Select(CommonConfig.GetBuildTimeCost));
    }

    private static (string, string) Common(int energy) => ("CommonConf", $"{{\"a\":{{\"energyMax\":{{\"value\":{energy}}}}}}}");

    private static KeyValuePair<string, string> Pair((string Name, string Json) table) => new(table.Name, table.Json);

    /// <summary>
    /// Tables are written in the order given and may repeat a name, which the tests for moved and
    /// doubled tables need. Without tables the result is an empty pack.
    /// </summary>
    private void Write(string file, params (string Name, string Json)[] tables) =>
        File.WriteAllBytes(Path.Combine(_content, file), ConfigPack.Write(tables.Select(Pair)));
}
