namespace orvel.game;

/// <summary>What characters do by themselves.</summary>
public sealed class EventConfig() : RowTables("EventConfig")
{
    public static EventConfig Current => World.Current.Single<EventConfig>();
}
