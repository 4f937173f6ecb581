namespace orvel.game;

/// <content>A level of the beach party may begin by showing its new piece.</content>
public sealed partial class LevelController
{
    private bool _videoTutorShowed;

    /// <summary>True where the box opens; it starts the level when it has gone.</summary>
    private bool IntroduceObstacle()
    {
        if (_videoTutorShowed || board == null || !ActivityManager.Instance.GetIsShowAwardsInLevel(ActivityType.Summer_Event_A))
        {
            return false;
        }

        if (LevelVideoTutorialConfig.Current.GetItem(level.id) is not { } item || Game.User?.CurrMaxLevel >= item.mainUnlockLevel)
        {
            return false;
        }

        if (!RecordedMovePlayer.Knows(item.videoPath) || PopupPanelManager.Current is not { } boxes) return false;
        _videoTutorShowed = true;
        boxes.ShowObstaclesIntroducePanel(item.videoPath, LevelDoStart);
        return true;
    }
}
