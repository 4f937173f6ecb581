namespace orvel.game;

/// <summary>
/// A file for <see cref="ResourceManagerSingleton"/> to load, from the web or from the disk, and the name to keep it under.
/// </summary>
public sealed record ResourceItem(string name, ResourceType type, string url, bool isEncrypted = false);
