namespace orvel.game;

/// <summary>The characters.</summary>
public sealed class CharactorConfig() : RowTables("CharactorConfig")
{
    public static CharactorConfig Current => World.Current.Single<CharactorConfig>();
}
