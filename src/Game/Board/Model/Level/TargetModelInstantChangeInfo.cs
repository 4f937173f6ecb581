namespace orvel.game;

/// <summary>A collected item sets out for the top bar from this place of the world.</summary>
public sealed record TargetModelInstantChangeInfo(Vector2 flySource);
