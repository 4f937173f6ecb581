namespace orvel.game;

/// <summary>Something that the player finds out about somebody.</summary>
public sealed record FunFactItem(string funFactId, string characterId, string text, string taskId);
