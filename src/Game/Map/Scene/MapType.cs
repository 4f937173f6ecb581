namespace orvel.game;

/// <summary>The maps round the house.</summary>
public enum MapType
{
    House,
    Island,
    BeachParty,
}
