namespace orvel.game;

/// <summary>One step of a shake: a push in cells over so many seconds.</summary>
public readonly record struct ElementShakeInfo(Vector2 direction, float time);
