namespace orvel.game;

/// <content>
/// Opening and saving. Each either happens whole, or leaves everything as it was and says why in <see cref="Problem"/>.
/// </content>
public sealed partial class LevelEditorEngine
{
    private const string FirstDrawing = """
        {
          "moves": 25, "targets": { "r": 30 }, "falling": "r b g y p",
          "board": [
            "o o o o o o o o o", "o o o o o o o o o", "o o o o o o o o o", "o o o o o o o o o",
            "o o o o o o o o o", "o o o o o o o o o", "o o o o o o o o o", "o o o o o o o o o"
          ]
        }
        """;

    private CustomJSONObject _entry = CustomJSONObject.CreateDict();
    private SeedFollowers _followers = new(CustomJSONObject.CreateList());
    private string _saved = "";

    public int curLoadedLevelID => _level?.id ?? 0;

    /// <summary>Why the last opening or saving failed.</summary>
    public string Problem { get; private set; } = "";

    public bool HasUnsavedWork => _level != null && Work() != _saved;

    public bool TryToLoadLevel(string text)
    {
        Problem = "";
        return int.TryParse(text, out var level) && LoadLevelInfo(level);
    }

    public bool LoadLevelInfo(int levelID) => Attempt(() =>
    {
        var entry = ResourceLoader.EntryOf(ResourceLoader.GetConfig("levels"), levelID)
            ?? throw new InvalidDataException(EditorTexts.Say("未发现关卡数据"));
        var level = new LevelConfig(entry);
        level.SetSeeds(ResourceLoader.GetConfig(EditedRecords.Seeds + levelID).Need("seeds"));
        if (level.seeds is not [{ grids: [_, ..] }, ..]) throw new InvalidDataException(EditorTexts.Say("未发现关卡数据"));
        var steps = new EditedSteps(ResourceLoader.GetConfig("tutoConf"), levelID);

        Show(entry, level, steps);
    });

    /// <summary>
    /// The first opening takes several times as long as the next. Here it happens behind the curtain, and leaves no trace.
    /// </summary>
    public void RehearseOpening()
    {
        if (LoadLevelInfo(1)) CloseLevel();
    }

    /// <summary>Begins a level that is not there yet, with sweets all over.</summary>
    public bool BeginLevel(int levelID) => Attempt(() =>
    {
        if (levelID < 1 || ResourceLoader.EntryOf(ResourceLoader.GetConfig("levels"), levelID) is not null)
            throw new InvalidDataException(EditorTexts.Say("关卡编号无效或已存在"));
        var level = DrawnLevel.Read(FirstDrawing, id: levelID);
        Show(CustomJSON.Deserialize(level.GetJsonData(), false)!, level, new(ResourceLoader.GetConfig("tutoConf"), levelID));
    });

    /// <summary>Saves the boards, the generators and the tutorial steps.</summary>
    public bool Save() => Attempt(() =>
    {
        var level = _level ?? throw new InvalidDataException(EditorTexts.Say("未发现关卡数据"));
        var names = ResourceLoader.StepsOf(ResourceLoader.GetConfig("tutoConf"), level.id, own: false).Select(row => row.Key)
            .ToHashSet();
        if (GetCurrentTutorConfigList().Find(step => !step.tutorName.StartsWith(Steps!.Prefix, StringComparison.Ordinal)
            || !names.Add(step.tutorName)) is { } odd)
            throw new InvalidDataException($"{EditorTexts.Say("引导名称须唯一,并以此开头:")} {Steps!.Prefix} (\"{odd.tutorName}\")");

        var rules = CustomJSON.Serialize(_entry, true);
        ResourceLoader.SetConfig(level.id, rules, AsTheGameReadsIt().GetJsonData(isWriteSeeds: true), GetTutorJsonData());
        if (new Erasers(level.seeds![0].grids[0]).RemoveLonelyPortal()) Board.Refresh();
        _saved = Work();
    });

    /// <summary>Saves what the level asks for. All other members of its entry stay.</summary>
    public bool SaveTargets(int moves, bool showsWays, List<int> starLevel, List<TargetConfig> targets) => Attempt(() =>
    {
        var level = _level ?? throw new InvalidDataException(EditorTexts.Say("未发现关卡数据"));
        var entry = _entry.Clone()!;
        entry.Set("moves", moves);
        entry.Set("isShowDirection", showsWays);
        entry.Set("starLevel", starLevel.WriteList(star => star));
        entry.Set("targets", targets.WriteList(target => target.GetJsonData()));
        var isNew = !GameConfig.Instance.IsShipped(EditedRecords.Seeds + level.id);
        ResourceLoader.SetConfig(
            level.id, CustomJSON.Serialize(entry, true), isNew ? AsTheGameReadsIt().GetJsonData(isWriteSeeds: true) : null);
        _entry = entry;
        level.moves = moves;
        level.starLevel = starLevel;
        level.targets = targets;
        level.isShowDirection = showsWays;
    });

    public string GetTutorJsonData() => CustomJSON.Serialize(
        ResourceLoader.Sheet(GetCurrentTutorConfigList()
            .Select(step => KeyValuePair.Create(step.tutorName, (CustomJSONObject?)Steps!.RowOf(step)))),
        true);

    /// <summary>What the content build would refuse the level for. Another thread finds it out.</summary>
    public Task<List<string>> Faults()
    {
        var level = AsTheGameReadsIt();
        return Task.Run(() => FaultsOf(level));
    }

    /// <summary>
    /// All that the designer may not have meant, to be told before it is saved. To build the boards and to play the lesson takes
    /// longer than a frame may, so another thread does it, in worlds of its own.
    /// </summary>
    public Task<List<string>> Complaints()
    {
        List<string> complaints = [];
        if (GameConfig.GapBefore(_level!.id, ResourceLoader.Levels()) is { } missing)
            complaints.Add($"{EditorTexts.Say("缺少此关卡,玩家无法到达本关:")} {missing}");
        if (new FeatureBrushes(_level.seeds![0].grids[0]).LonelyPortal() > 0)
            complaints.Add(EditorTexts.Say("传送门缺少另一端,保存时将去掉"));
        complaints.AddRange(GetCurrentTutorConfigList().Select(step => step.desc)
            .Where(key => key != "" && !LangConfig.Current.HasLangByKey(key))
                .Select(key => $"{EditorTexts.Say("文本不存在:")} {key}"));
        complaints.AddRange(Steps!.Complaints());

        var level = AsTheGameReadsIt();
        var rows = GetCurrentTutorConfigList().ConvertAll(step => (step.tutorName, Steps.RowOf(step)));
        var content = World.Folders.Content;
        var isLost = EditorTexts.Say("棋盘上无法完成此引导:");
        return Task.Run(() =>
        {
            complaints.InsertRange(0, FaultsOf(level));
            if (complaints.Count > 0) return complaints;
            return InWorldsOfTheirOwn(
                () => LessonCheck.LostSteps(level, rows, content).ConvertAll(name => $"{isLost} {name}"));
        });
    }

    private static List<string> FaultsOf(LevelConfig level) =>
        InWorldsOfTheirOwn(() => [.. new LevelCheck(level).Run().Select(fault => fault.Message)]);

    /// <summary>Whoever waits for a check may have to run it on the game's own thread.</summary>
    private static List<string> InWorldsOfTheirOwn(Func<List<string>> check)
    {
        var world = World.CurrentOrNull;
        try
        {
            return check();
        }
        finally
        {
            world?.MakeCurrent();
        }
    }

    private void Show(CustomJSONObject entry, LevelConfig level, EditedSteps steps)
    {
        _entry = entry;
        _level = level;
        Steps = steps;
        _followers = new(SeedsOf(level));
        _saved = Work();
        InitGridLayoutBySeed(0);
        InNextFrame(Board.Refresh);
    }

    /// <summary>Reading a board works out what follows from its cells, such as its middle.</summary>
    private LevelConfig AsTheGameReadsIt()
    {
        var level = new LevelConfig(_entry);
        var seeds = SeedsOf(_level!);
        _followers.Follow(seeds);
        level.SetSeeds(seeds);
        foreach (var seed in level.seeds!) new Erasers(seed.grids[0]).RemoveLonelyPortal();
        return level;
    }

    private static CustomJSONObject SeedsOf(LevelConfig level) =>
        CustomJSON.Deserialize(level.GetJsonData(isWriteSeeds: true), false)!["seeds"]!;

    /// <summary>What waits for <see cref="Save"/>. All else is saved as soon as it is confirmed.</summary>
    private string Work() => string.Concat([
        .. _level!.seeds!.Select(seed => $"{seed.GetJsonData()}"),
        .. GetCurrentTutorConfigList().Select(step => step.tutorName + Steps!.RowOf(step)),
    ]);

    private bool Attempt(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error) when (
            error is IOException or InvalidDataException or UnauthorizedAccessException
                or FormatException or InvalidCastException)
        {
            Problem = error.Message;
            return false;
        }
    }
}
