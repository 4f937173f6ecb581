namespace orvel.game;

/// <summary>A scene that is due when all of some tasks are finished, and what it adds to the album.</summary>
public sealed class EventConfigItem(string id, CustomJSONObject? row)
{
    public string id { get; } = id;

    public IReadOnlyList<string> conditions { get; } = [.. JsonSets.Texts(row?.Get("conditions"))];

    public IReadOnlyList<string> unlockCharactors { get; } = [.. JsonSets.Texts(row?.Get("unLockCharactor"))];

    public IReadOnlyList<string> unlockFacts { get; } = [.. JsonSets.Texts(row?.Get("unLockFunFact"))];
}
