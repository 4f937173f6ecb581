namespace orvel.game;

/// <summary>Where somebody stands, in metres of the plan, and which way he looks: 0 along z, 90 along x.</summary>
public readonly record struct Stance(Vector2 Place, float Facing);
