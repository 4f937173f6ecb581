namespace orvel.game;

/// <summary>A question that players ask, with its answer.</summary>
/// <param name="Id">By which links name it.</param>
/// <param name="Section">Likewise, for all that belongs together.</param>
/// <param name="Key">The name of its texts.</param>
public sealed record HelpArticle(string Id, string Section, string Key)
{
    private static readonly string[] Boosters = ["Spoon", "Cross", "ColorBomb", "Add5Moves"];

    public static IReadOnlyList<HelpArticle> All { get; } =
    [
        new("1", "levels", "pieces"), new("2", "levels", "boosters"),
        new("3", "home", "lives"), new("4", "home", "events"), new("5", "home", "saves"),
    ];

    public string Question => Say("help." + Key);

    /// <summary>Lessons and labels say some of it already.</summary>
    public string Answer => Key switch
    {
        "pieces" => Lines(
            ((string[])["line", "square", "cross", "color", "combine"]).Select(lesson => Say("tutorial." + lesson))),
        "boosters" => Lines(Boosters.Select(booster => $"{Say("gameProp.name." + booster)} · {Say("gameProp.des." + booster)}")),
        "lives" => Say("help.lives.answer", Say("timeDisplay.minutes", EnergyStatus.MaxEnergyTime / 60), EnergyStatus.MaxEnergy),
        _ => Say($"help.{Key}.answer"),
    };

    private static string Say(string key, params object?[] args) => LangConfig.Current.GetLangByKey(key, args);

    private static string Lines(IEnumerable<string> lines) => string.Join('\n', lines);
}
