namespace orvel.game;

/// <summary>
/// On the reward panel of a level: the clover turns, the streak has grown by one, and out plops the present of the next level.
/// </summary>
public sealed class LuckyStreakLevelReward : Component, ILevelRewardGuest
{
    public const string Path = LuckyStreakEvent.Folder + "LuckyStreak_LevelReward";

    private const double ShownSeconds = 2;
    private const float GiftDelay = 0.4f, GiftPopSeconds = 0.3f;

    private UILevelReward _panel = null!;

    public required SkeletonRenderer clover { get; init; }

    public required Label count { get; init; }

    /// <summary>What the next level will begin with.</summary>
    public required Image gift { get; init; }

    /// <summary>The clover and all that comes with it.</summary>
    public required SceneObject view { get; init; }

    public static LuckyStreakLevelReward? Join(UILevelReward panel, int streak)
    {
        var reward = AssetUtility.LoadAsset(Path)?.Copy(panel.eventHolder).GetComponent<LuckyStreakLevelReward>();
        if (reward == null) return null;
        reward._panel = panel;
        reward.count.Text = LuckyStreakEvent.CountText(streak) + "!";
        reward.gift.Sprite = EventParts.LoadPicture(LuckyStreakEvent.GradeIconPath(streak));
        return reward;
    }

    public void Complete()
    {
        view.SetActive(true);
        clover.Play("strike");
        clover.Queue("still_2", true);
        SoundManager.Instance?.PlaySound("Economy_Stars_Gain");
        gift.Object.LocalScale = new(0, 0, 1);
        gift.Object.RunActions(new KDelayTime(GiftDelay), new KKEaseBackOut(new KKScaleTo(GiftPopSeconds, 1, 1, 1)));
        After(ShownSeconds, _panel.Hide);
    }

    public void OnContinue() => _panel.Hide();
}
