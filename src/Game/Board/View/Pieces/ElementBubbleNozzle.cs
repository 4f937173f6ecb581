namespace orvel.game;

/// <summary>A nozzle that blows bubbles over other pieces.</summary>
public sealed class ElementBubbleNozzle : ElementDispenser
{
    protected override string SkinOf(ElementModel piece) => "BubbleNozzle_" + (3 - Math.Clamp(piece.triggerCD, 1, 3));
}
