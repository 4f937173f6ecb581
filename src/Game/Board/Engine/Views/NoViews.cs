namespace orvel.game;

/// <summary>Stands in for every view, sound and screen of a board that runs without them.</summary>
public sealed class NoViews : IBoardView, IBoardEffects, IBoardCamera, IBoardMask, IBoardSounds, ILevelPlay
{
    public static readonly NoViews Instance = new();
}
