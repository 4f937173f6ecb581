namespace orvel.game;

/// <summary>What the characters say to each other.</summary>
public sealed class TalkConfig() : RowTables("TalkConfig")
{
    public static TalkConfig Current => World.Current.Single<TalkConfig>();
}
