namespace Velkit;

/// <summary>What tells one installation from another.</summary>
/// <param name="type">Who gave the id; 0 is the game itself.</param>
/// <param name="id">The id.</param>
public sealed record DeviceID(int type, string id);
