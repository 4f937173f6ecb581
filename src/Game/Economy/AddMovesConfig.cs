namespace orvel.game;

/// <summary>The offers of more moves at the end of a level.</summary>
public sealed class AddMovesConfig() : RowTables("AddMoves")
{
    public static AddMovesConfig Instance => World.Current.Single<AddMovesConfig>();
}
