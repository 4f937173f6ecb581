/*
 * Swaps the map's user for a generated visit and back, and expects the garden's heart to be hidden
 * only meanwhile; IsSeen must follow the User setter at once, with no frame between.
 */
namespace Game.Tests.Map;

public sealed class KeepsakeTests
{
    [Fact]
    public void What_the_story_has_left_is_only_seen_in_the_players_own_home()
    {
        using var game = new HomeGame("T_GardenMowLawn");
        var heart = HomeGame.Map.GetMapEnviromentObject("GardenHeart")!;
        Assert.True(heart.IsSeen);
        HomeGame.Map.User = HomeGame.User.GenerateVisit("");
        Assert.False(heart.IsSeen);
        HomeGame.Map.User = HomeGame.User;
        Assert.True(heart.IsSeen);
    }
}
