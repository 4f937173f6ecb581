namespace orvel.game;

/// <summary>A rolled-up carpet, which a hit rolls out to both sides.</summary>
public sealed class ElementRedCarpetRolls : Element
{
    protected override float ElimTime => 1.1f;
}
