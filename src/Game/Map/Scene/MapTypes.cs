namespace orvel.game;

public static class MapTypes
{
    /// <summary>Where the player lives: rooms are mended there, and events come. The beach party is only a trip.</summary>
    public static bool IsHome(this MapType map) => map is MapType.House or MapType.Island;
}
