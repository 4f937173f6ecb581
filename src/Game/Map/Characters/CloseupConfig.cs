namespace orvel.game;

/// <summary>The close-ups of the camera.</summary>
public sealed class CloseupConfig() : RowTables("Closeup")
{
    public static CloseupConfig Current => World.Current.Single<CloseupConfig>();
}
