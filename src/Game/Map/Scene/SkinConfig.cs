namespace orvel.game;

/// <summary>The styles in which furniture can be built.</summary>
public sealed class SkinConfig() : RowTables("SkinGroupConfig", "SkinConfig")
{
    public static SkinConfig Current => World.Current.Single<SkinConfig>();
}
