namespace orvel.game;

/// <summary>A scene that is due when all of some tasks are finished.</summary>
public sealed record EventConfigItem(string id, IReadOnlyList<string> conditions);
