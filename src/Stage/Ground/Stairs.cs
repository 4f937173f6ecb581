namespace Stage;

/// <summary>A flight of steps where it is seen on the plan, and the facing of somebody who goes up.</summary>
public readonly record struct Stairs(Rect Place, float Upwards);
