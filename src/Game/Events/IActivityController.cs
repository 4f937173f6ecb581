namespace orvel.game;

/// <summary>One live event, as levels see it. Each event answers what concerns it.</summary>
public partial interface IActivityController
{
    const int LastOnRewardPanel = 99;

    ActivityType GetActivityType();

    /// <summary>The event collects something in levels now.</summary>
    bool GetIsShowAwardsInLevel() => false;

    /// <summary>Adds what it shows on the start box to an empty holder in the middle of its panel, which is 980 × 890.</summary>
    void DecorateStartBox(SceneObject holder, LevelStatus level)
    {
    }

    /// <summary>Once on every way into a level, when its board can be seen. Who leaves before that has lost nothing.</summary>
    void OnLevelStart()
    {
    }

    /// <summary>All targets are met.</summary>
    void OnLevelWin()
    {
    }

    /// <summary>The bonus phase of a won level is over.</summary>
    void OnLevelComplete()
    {
    }

    void OnLevelLeaveWithoutMove()
    {
    }

    /// <summary>Special pieces that it puts on the board at the start of a level.</summary>
    IEnumerable<AutoStartPropType> GetStartGifts() => [];

    /// <summary>
    /// Opens a warning where leaving the level costs the player something in the event, and returns true: its box then goes
    /// on with the leaving. Moves have been made, or not yet.
    /// </summary>
    bool WarnBeforeLeaving(bool hasMoved) => false;

    /// <summary>The same, once the player has confirmed the leaving.</summary>
    bool WarnBeforeGivingUp() => false;

    /// <summary>The same, where the player turns the offer of more moves down.</summary>
    bool WarnBeforeDecliningMoves() => false;

    /// <summary>What one of its own levels puts at stake in place of a life; none for any other.</summary>
    LevelStake? GetStake(LevelStatus level) => null;

    /// <summary>What the player has lost in the event by closing the program in a level; none where that was nothing.</summary>
    string? TellLossOfClosing(int level) => null;

    /// <summary>What closing the program in the running level would cost, in a sentence; none where a stake says it.</summary>
    string? TellPriceOfClosing() => null;

    /// <summary>Where the player stands in it, to be seen beside the board of a level that counts; none for any other.</summary>
    LevelStanding? GetLevelStanding() => null;

    /// <summary>What one of its own levels is called in place of its number; none for any other.</summary>
    string? NameLevel(LevelStatus level) => null;

    /// <summary>Whether the reward panel of this level may ask it for a part.</summary>
    bool JoinsRewardPanel => GetIsShowAwardsInLevel();

    /// <summary>Puts what the level has brought for the event on the reward panel; none where it has nothing to show.</summary>
    ILevelRewardGuest? JoinRewardPanel(UILevelReward panel) => null;

    /// <summary>The same in short, for the end of a level that was started from the garden path.</summary>
    LevelGain? TakeLevelGain() => null;

    /// <summary>The panel has room for one event: of those that join it, the one with the lowest number.</summary>
    int RewardPanelRank => LastOnRewardPanel;

    /// <summary>A lost level of the event is not offered again: the player goes home.</summary>
    bool EndsWithoutAnotherTry(LevelStatus status) => false;

    /// <summary>A red sweet was eliminated; its effect belongs there after a delay.</summary>
    void OnRedPieceCollected(LevelController level, ElementModel element, float delayTime)
    {
    }
}
