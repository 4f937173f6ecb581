namespace orvel.game;

/// <summary>How characters move.</summary>
public sealed class CharactorMoveAnimConfig() : RowTables("CharactorMoveAnimConfig")
{
    public static CharactorMoveAnimConfig Current => World.Current.Single<CharactorMoveAnimConfig>();
}
