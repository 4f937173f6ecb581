namespace orvel.game;

/// <summary>One way to walk and to run. Speeds are world units a second at which the animation plays at its own rate.</summary>
public sealed record CharactorMoveAnimConfigItem(string walkAnim, float walkSpeed, string runAnim, float runSpeed);
