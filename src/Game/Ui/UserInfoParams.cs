namespace orvel.game;

/// <summary>Which of the player's counters a screen wants to be seen, and which of them lead to more. Every screen has its own.</summary>
[Copied]
public sealed class UserInfoParams
{
    public bool showHeart { get; set; }

    public bool showHeartPlus { get; set; }

    public bool showGold { get; set; }

    public bool showGoldPlus { get; set; }

    public bool showStar { get; set; }
}
