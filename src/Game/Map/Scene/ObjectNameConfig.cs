namespace orvel.game;

/// <summary>The names of the map objects.</summary>
public sealed class ObjectNameConfig() : RowTables("ObjectNameConfig")
{
    public static ObjectNameConfig Current => World.Current.Single<ObjectNameConfig>();
}
