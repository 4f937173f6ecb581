namespace orvel.game;

/// <content>
/// Opening and saving. Each either happens whole, or leaves everything as it was and says why in <see cref="Problem"/>.
/// </content>
public sealed partial class LevelEditorEngine
{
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

        (_entry, _level, Steps) = (entry, level, steps);
        _followers = new(SeedsOf(level));
        _saved = Work();
        InitGridLayoutBySeed(0);
    });

    /// <summary>Saves the boards, the generators and the tutorial steps.</summary>
    public bool Save() => Attempt(() =>
    {
        var level = _level ?? throw new InvalidDataException(EditorTexts.Say("未发现关卡数据"));
        if (new FeatureBrushes(level.seeds![0].grids[0]).LonelyPortal() > 0)
            throw new InvalidDataException(EditorTexts.Say("传送门缺少另一端"));
        var names = ResourceLoader.StepsOf(ResourceLoader.GetConfig("tutoConf"), level.id, own: false).Select(row => row.Key)
            .ToHashSet();
        if (GetCurrentTutorConfigList().Find(step => !step.tutorName.StartsWith(Steps!.Prefix, StringComparison.Ordinal)
            || !names.Add(step.tutorName)) is { } odd)
            throw new InvalidDataException($"{EditorTexts.Say("引导名称须唯一,并以此开头:")} {Steps!.Prefix} (\"{odd.tutorName}\")");

        ResourceLoader.SetConfig(level.id, seeds: AsTheGameReadsIt().GetJsonData(isWriteSeeds: true), steps: GetTutorJsonData());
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
        ResourceLoader.SetConfig(level.id, rules: CustomJSON.Serialize(entry, true));
        (_entry, level.moves, level.starLevel, level.targets) = (entry, moves, starLevel, targets);
        level.isShowDirection = showsWays;
    });

    public string GetTutorJsonData() => CustomJSON.Serialize(
        ResourceLoader.Sheet(GetCurrentTutorConfigList()
            .Select(step => KeyValuePair.Create(step.tutorName, (CustomJSONObject?)Steps!.RowOf(step)))),
        true);

    /// <summary>What the content build would refuse the level for.</summary>
    public List<string> Complaints()
    {
        var complaints = new List<string>();
        try
        {
            complaints.AddRange(new LevelCheck(AsTheGameReadsIt()).Run().Select(fault => fault.Message));
        }
        finally
        {
            // The check builds its boards in a world of its own.
            World.MakeCurrent();
        }

        complaints.AddRange(GetCurrentTutorConfigList().Select(step => step.desc)
            .Where(key => key != "" && !LangConfig.Current.HasLangByKey(key))
                .Select(key => $"{EditorTexts.Say("文本不存在:")} {key}"));
        complaints.AddRange(Steps!.Complaints());
        return complaints;
    }

    /// <summary>Reading a board works out what follows from its cells, such as its middle.</summary>
    private LevelConfig AsTheGameReadsIt()
    {
        var level = new LevelConfig(_entry);
        var seeds = SeedsOf(_level!);
        _followers.Follow(seeds);
        level.SetSeeds(seeds);
        return level;
    }

    private static CustomJSONObject SeedsOf(LevelConfig level) =>
        CustomJSON.Deserialize(level.GetJsonData(isWriteSeeds: true), false)!["seeds"]!;

    private string Work() =>
        _level!.GetJsonData(isWriteSeeds: true) + string.Concat(
            GetCurrentTutorConfigList().Select(step => step.tutorName + Steps!.RowOf(step)));

    private bool Attempt(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error) when (
            error is IOException or InvalidDataException or UnauthorizedAccessException or FormatException or InvalidCastException)
        {
            Problem = error.Message;
            return false;
        }
    }
}
