namespace orvel.game;

/// <summary>On the reward panel of a level: the clover turns, and the streak has grown by one.</summary>
public sealed class LuckyStreakLevelReward : Component, ILevelRewardGuest
{
    public const string Path = LuckyStreakEvent.Folder + "LuckyStreak_LevelReward";

    private const double ShownSeconds = 1.6;

    private UILevelReward _panel = null!;

    public required SkeletonRenderer clover { get; init; }

    public required Label count { get; init; }

    /// <summary>The clover and all that comes with it.</summary>
    public required SceneObject view { get; init; }

    public static LuckyStreakLevelReward? Join(UILevelReward panel, int streak)
    {
        var reward = AssetUtility.LoadAsset(Path)?.Copy(panel.eventHolder).GetComponent<LuckyStreakLevelReward>();
        if (reward == null) return null;
        reward._panel = panel;
        reward.count.Text = LuckyStreakEvent.CountText(streak) + "!";
        return reward;
    }

    public void Complete()
    {
        view.SetActive(true);
        clover.Play("strike");
        clover.Queue("still_2", true);
        SoundManager.Instance?.PlaySound("Economy_Stars_Gain");
        After(ShownSeconds, _panel.Hide);
    }

    public void OnContinue() => _panel.Hide();
}
