namespace orvel.game;

/// <summary>
/// Which of the player's counters a screen wants to be seen, and which of them lead to more. Every screen has its own.
/// </summary>
[Copied]
public sealed class UserInfoParams
{
    public UserInfoParams()
    {
    }

    /// <summary>Everything or nothing.</summary>
    public UserInfoParams(bool setAll) : this(setAll, setAll)
    {
    }

    /// <summary>All counters, and all ways to more.</summary>
    public UserInfoParams(bool setAllView, bool setAllViewPlus)
        : this(setAllView, setAllViewPlus, setAllView, setAllViewPlus, setAllView)
    {
    }

    public UserInfoParams(bool showHeart, bool showHeartPlus, bool showGold, bool showGoldPlus, bool showStar)
    {
        this.showHeart = showHeart;
        this.showHeartPlus = showHeartPlus;
        this.showGold = showGold;
        this.showGoldPlus = showGoldPlus;
        this.showStar = showStar;
    }

    public bool showHeart { get; set; }

    public bool showHeartPlus { get; set; }

    public bool showGold { get; set; }

    public bool showGoldPlus { get; set; }

    public bool showStar { get; set; }

    public bool IsActive => showHeart || showGold || showStar;

    public override string ToString() =>
        $"[UserInfoParams]showHeart = {showHeart}, showHeartPlus = {showHeartPlus}, showGold = {showGold}, " +
        $"showGoldPlus = {showGoldPlus}, showStar = {showStar}";
}
