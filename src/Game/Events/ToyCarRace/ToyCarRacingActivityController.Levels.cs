/*
 * Counts the red sweets of a running level for the race and moves them into the saved score once
 * the level is won. OnLevelStart clears the state of the level before, OnRedPieceCollected feeds
 * the level's log, and OnLevelWin books the count through OnLevelComplete, which on later calls
 * books just what has been added since. The booked sum stays in _scoreLastLevel for the gain
 * display and for the flight to the side button at home.
 */
namespace orvel.game;

/// <content>Red sweets become points.</content>
public sealed partial class ToyCarRacingActivityController
{
    public const string LEVEL_GRID_EFFECT_PATH = Folder + "LevelGridEffects/actinity_Car_brick";

    /// <summary>The sweet on its tile of the board. Without the tile it would be taken for a life.</summary>
    public const string PointPicture = "events/toyCar/point";

    public const string BTN_DECO_TEMPLETE = Folder + "ToyCarLvDecoIcon";

    /// <summary>
    /// How much of the level's count is already in the race score. A win at 12 books 12; if the
    /// bonus then brings the count to 15, OnLevelComplete books 15 - 12 = 3 and this becomes 15.
    /// </summary>
    private int _scoreLastLevel;
    /// <summary>
    /// False from the booking of points until their flight at home has ended. Meanwhile
    /// CheckMapSceneAutoShow does not open the race screen for a waiting milestone.
    /// </summary>
    private bool _flyPillowComplete = true;

    public override bool GetIsShowAwardsInLevel() => IsUnderWay && IsLevelCounted && _userModel.HasJoined;

    public override void DecorateStartBox(SceneObject holder, LevelStatus level)
    {
        if (GetIsCanShowLvBtnDeco() && level.IsMainOrBonusLevel())
            holder.AddBox("ToyCarContainer", 270, -320).AddCopy(BTN_DECO_TEMPLETE + _userModel.carId)?.Name = "deco";
    }

    public override void OnLevelStart()
    {
        _scoreLastLevel = 0;
        _flyPillowComplete = true;
    }

    public override void OnRedPieceCollected(LevelController level, ElementModel element, float delayTime)
    {
        if (level.currGridView?.GetElement(element) is not { } view) return;
        // Has to come before the booking below, which reads its count from this log.
        level.levelLog.AddRedElementElimCount(ToyCarActivityConfig.Current.scoreMagnification);
        if (level.PlayStep == LevelPlayStep.JammingTime) OnLevelComplete();
        EffectController.Current?.ShowCollectJellyEffectForToyCarActivity(
            view, LEVEL_GRID_EFFECT_PATH + _userModel.carId, delayTime);
    }

    public override void OnLevelWin()
    {
        if (!GetIsShowAwardsInLevel()) return;
        _scoreLastLevel = 0;
        OnLevelComplete();
    }

    /// <summary>Adds what the level has counted since the win: the sweets of its bonus.</summary>
    public override void OnLevelComplete()
    {
        if (!GetIsShowAwardsInLevel() || LevelController.Current?.levelLog.redElementCountForCarEvent is not { } count) return;
        AddScoreAfterLevel(count - _scoreLastLevel);
        _scoreLastLevel = count;
    }

    /// <summary>
    /// The saved score lacks the level's points until the win, so the delegate supplies them
    /// separately and reads them afresh at each call.
    /// </summary>
    public override LevelStanding? GetLevelStanding() => GetIsShowAwardsInLevel()
        ? new(
            AssetStore.Current.Sprite(PointPicture),
            _userModel.score,
            _userModel.GoalAfter(_userModel.score),
            static () => LevelController.Current?.levelLog.redElementCountForCarEvent ?? 0)
        : null;

    /// <summary>
    /// Reads the sum without clearing it; OnLevelStart does that.
    /// </summary>
    public override LevelGain? TakeLevelGain() =>
        _scoreLastLevel > 0 ? new(AssetStore.Current.Sprite(PointPicture), $"+{_scoreLastLevel}", []) : null;

    public override string? TellPriceOfClosing() =>
        LevelController.Current?.levelLog.redElementCountForCarEvent is > 0 and var points
            ? LangConfig.Current.GetLangByKey("DailyEvent_ToyCar_GiveUp", points)
            : null;

    public override bool WarnBeforeGivingUp()
    {
        // Null (no level) and true both mean that nothing is lost by leaving; just an outright
        // false brings up the question.
        if (LevelController.Current?.CanLeaveWithoutMove() != false) return false;
        PopupPanelManager.Current?.ShowToyCarRacingLevelQuitConfirm(ToyCarRacingLevelQuitConfirm.QuitSource.QuitWithMove);
        return true;
    }

    private void AddScoreAfterLevel(int score)
    {
        if (score <= 0) return;
        _flyPillowComplete = false;
        _userModel.score += score;
        // Compares the score with the milestones, so it has to follow the addition.
        _userModel.UpdatePersonalAwardsLog();
    }
}
