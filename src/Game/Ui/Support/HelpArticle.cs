namespace orvel.game;

/// <summary>A question that players ask, with its answer.</summary>
/// <param name="Id">By which links name it.</param>
/// <param name="Section">Likewise, for all that belongs together.</param>
/// <param name="Key">The name of its texts.</param>
/// <param name="Picture">What it is about.</param>
public sealed record HelpArticle(string Id, string Section, string Key, string Picture)
{
    private static readonly (string Name, string Picture)[] _boosters =
        [("Spoon", "ui/icon_prop_spoon"), ("Cross", "ui/icon_prop_cross"),
            ("ColorBomb", "pieces/colour"), ("Add5Moves", "ui/icon_prop_moves")];

    private static readonly (string Name, string Picture)[] _lessons =
    [
        ("line", "pieces/line_h"), ("square", "pieces/square"), ("cross", "pieces/cross"), ("color", "pieces/colour"),
        ("combine", "icons/boosters"),
    ];

    public static IReadOnlyList<HelpArticle> All { get; } =
    [
        new("1", "levels", "pieces", "pieces/line_h"),
        new("2", "levels", "boosters", "ui/icon_prop_spoon"),
        new("3", "home", "lives", "ui/icon_heart"),
        new("4", "home", "events", "boxes/cup"),
        new("5", "home", "saves", "boxes/game_local"),
    ];

    public string Question => Say("help." + Key);

    /// <summary>What it says, each line beside its picture. Lessons and labels say some of it already.</summary>
    public IReadOnlyList<(string Picture, string Text)> Answer => Key switch
    {
        "pieces" => [.. _lessons.Select(lesson => (lesson.Picture, Say("tutorial." + lesson.Name)))],
        "boosters" => [.. _boosters.Select(booster => (booster.Picture, Describe(booster.Name)))],
        "lives" => [
            (Picture, Say(
                "help.lives.answer", Say("timeDisplay.minutes", EnergyStatus.MaxEnergyTime / 60), EnergyStatus.MaxEnergy))],
        _ => [(Picture, Say($"help.{Key}.answer"))],
    };

    private static string Describe(string booster) => $"{Say("gameProp.name." + booster)} · {Say("gameProp.des." + booster)}";

    private static string Say(string key, params object?[] args) => LangConfig.Current.GetLangByKey(key, args);
}
