namespace orvel.game;

/// <summary>The named points of the maps.</summary>
public sealed class MapPointConfig() : RowTables("MapPointConfig")
{
    public static MapPointConfig Current => World.Current.Single<MapPointConfig>();
}
