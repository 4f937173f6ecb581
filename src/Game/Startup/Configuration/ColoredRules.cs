namespace orvel.game;

/// <summary>
/// In a world that has this, special pieces keep a colour and are matched by it, area pieces go off twice, and no match forms
/// a special piece. The game never makes one.
/// </summary>
public sealed class ColoredRules;
