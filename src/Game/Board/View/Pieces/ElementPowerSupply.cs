namespace orvel.game;

/// <summary>Where the light of the bulbs comes from.</summary>
public sealed class ElementPowerSupply : Element
{
    internal override ElementLook Look => new("Level/Elements/PowerSupply");
}
