namespace orvel.game;

/// <summary>The home maps.</summary>
public sealed class MapConfig() : RowTables("MapConfig")
{
    public static MapConfig Current => World.Current.Single<MapConfig>();
}
