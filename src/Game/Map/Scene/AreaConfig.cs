namespace orvel.game;

/// <summary>The areas of the maps and what opens them.</summary>
public sealed class AreaConfig() : RowTables("AreaConfig")
{
    public static AreaConfig Current => World.Current.Single<AreaConfig>();
}
