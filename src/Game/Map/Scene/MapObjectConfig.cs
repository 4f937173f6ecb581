namespace orvel.game;

/// <summary>The objects of the maps.</summary>
public sealed class MapObjectConfig() : RowTables("ObjectConfig")
{
    public static MapObjectConfig Current => World.Current.Single<MapObjectConfig>();
}
