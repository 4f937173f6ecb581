namespace orvel.game;

/// <summary>
/// The line on the offer of moves that warns of the life, and shows what is lost for a live event with it. It stays away where
/// neither is at stake.
/// </summary>
public sealed class ClosingPrice : Component
{
    public required Label Text { get; init; }

    public required SceneObject EventGain { get; init; }

    public required Image Picture { get; init; }

    public required Label Count { get; init; }

    protected override void OnFirstFrame()
    {
        var losesLife = GameManager.Instance.HasPaidLife;
        var standing = ActivityManager.Instance.GetLevelStanding();
        var gain = standing?.Gain() ?? 0;
        Object.SetActive(losesLife || gain > 0);
        Text.Object.SetActive(losesLife);
        EventGain.SetActive(gain > 0);
        if (gain <= 0) return;
        Picture.Sprite = standing!.Picture;
        Count.Text = $"−{gain}";

        // An event whose time runs out meanwhile has nothing to lose any more.
        Subscriptions.Of(this).On<ActivityType>(ActivityManager.EVT_ACTIVITY_CLOSE, _ =>
        {
            if (ActivityManager.Instance.GetLevelStanding()?.Gain() > 0) return;
            EventGain.SetActive(false);
            Object.SetActive(losesLife);
        });
        if (!losesLife)
        {
            EventGain.LocalPosition = EventGain.LocalPosition with { X = 0 };
            return;
        }

        // The words make room.
        Text.Object.LocalPosition -= new Vector3(90, 0, 0);
        Text.Object.GetUiRect().Size -= new Vector2(180, 0);
    }
}
