namespace orvel.game;

/// <summary>Whether the pot is worth buying.</summary>
public enum SaveMoneyState
{
    NotReachMininum,
    ReceiveMininumButNotFull,
    Full,
}
