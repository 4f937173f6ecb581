/*
 * Gives events their points of contact with levels, the map and the reward panel, with neutral
 * defaults: false, null, -1, an empty list or an empty body. A controller overrides just what
 * concerns it. JoinsRewardPanel, RewardPanelRank and UpdateLvBtnDecoStatus are the exceptions,
 * since their defaults draw on something else.
 */
namespace orvel.game;

/// <content>What an event may override to take part in levels and on the map.</content>
public abstract partial class ActivityController
{
    public virtual bool GetIsShowAwardsInLevel() => false;

    public virtual int GetLevelId() => -1;

    public virtual string? NameLevel(LevelStatus level) => null;

    public virtual LevelStake? GetStake(LevelStatus level) => null;

    public virtual LevelStanding? GetLevelStanding() => null;

    public virtual string? TellPriceOfClosing() => null;

    public virtual string? TellLossOfClosing(int level) => null;

    public virtual bool IsEntryPlayingAnim() => false;

    public virtual bool CheckMapSceneAutoShow(MapType mapType) => false;

    public virtual bool CheckFinalMapSceneAutoShow(MapType mapType) => false;

    public virtual bool ShowLevelReward() => false;

    /// <summary>
    /// Empty rather than null, so the result can be enumerated without a check.
    /// </summary>
    public virtual IEnumerable<AutoStartPropType> GetStartGifts() => [];

    public virtual bool WarnBeforeLeaving(bool hasMoved) => false;

    public virtual bool WarnBeforeGivingUp() => false;

    public virtual bool WarnBeforeDecliningMoves() => false;

    /// <summary>
    /// Follows GetIsShowAwardsInLevel unless overridden. An event that turns that on joins here
    /// too, yet JoinRewardPanel still returns null until it is overridden as well.
    /// </summary>
    public virtual bool JoinsRewardPanel => GetIsShowAwardsInLevel();

    public virtual ILevelRewardGuest? JoinRewardPanel(UILevelReward panel) => null;

    public virtual LevelGain? TakeLevelGain() => null;

    public virtual int RewardPanelRank => IActivityController.LastOnRewardPanel;

    public virtual bool EndsWithoutAnotherTry(LevelStatus status) => false;

    public virtual void CheckNoBlockMapSceneAutoShow(MapType mapType)
    {
    }

    public virtual void OnReadyToEnterMapScene()
    {
    }

    public virtual void OnEnteredLevelScene()
    {
    }

    public virtual void DecorateStartBox(SceneObject holder, LevelStatus level)
    {
    }

    public virtual void OnLevelStart()
    {
    }

    public virtual void OnLevelWin()
    {
    }

    public virtual void OnLevelComplete()
    {
    }

    public virtual void OnLevelLeaveWithoutMove()
    {
    }

    public virtual void OnRedPieceCollected(LevelController level, ElementModel element, float delayTime)
    {
    }

    /// <summary>
    /// Redraws this event's decoration on the play button, and does nothing where none is found. An
    /// override that drops the base call must redraw it itself.
    /// </summary>
    public virtual void UpdateLvBtnDecoStatus() => ActivityMapPlayBtnDeco.Of(GetActivityType())?.UpdateView();

    public virtual void OnUserLogin()
    {
    }

    public virtual void OnPrepareQuitGame()
    {
    }
}
