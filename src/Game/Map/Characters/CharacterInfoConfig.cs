namespace orvel.game;

/// <summary>The album of the characters.</summary>
public sealed class CharacterInfoConfig() : RowTables("CharacterInfo", "FunFacts")
{
    public static CharacterInfoConfig Current => World.Current.Single<CharacterInfoConfig>();
}
