namespace orvel.game;

/// <summary>A collected item starts its flight to the top bar from this place of the world.</summary>
public sealed record TargetModelInstantChangeInfo(Vector2 flySource);
