namespace orvel.game;

/// <summary>
/// The line on the offer of moves that warns of the life, and shows what is lost for a live event with it. It stays away where
/// neither is at stake.
/// </summary>
public sealed class ClosingPrice : Component
{
    /// <summary>Where the event's loss stands beside the words, and how wide these are without it.</summary>
    public const float GainX = 340, TextWidth = 840;

    public required Label Text { get; init; }

    public required SceneObject EventGain { get; init; }

    public required Image Picture { get; init; }

    public required Label Count { get; init; }

    protected override void OnFirstFrame()
    {
        Show();

        // An event whose time runs out meanwhile has nothing to lose any more.
        Subscriptions.Of(this).On<ActivityType>(ActivityManager.EVT_ACTIVITY_CLOSE, _ => Show());
    }

    private void Show()
    {
        var losesLife = GameManager.Instance.HasPaidLife;
        var standing = ActivityManager.Instance.GetLevelStanding();
        var gain = standing?.Gain() ?? 0;
        Object.SetActive(losesLife || gain > 0);
        Text.Object.SetActive(losesLife);
        EventGain.SetActive(gain > 0);
        Picture.Sprite = standing?.Picture;
        Count.Text = $"−{gain}";

        // Either has the middle for itself. Together the words make room.
        var room = gain > 0 ? 180 : 0;
        Text.Object.LocalPosition = Text.Object.LocalPosition with { X = room / -2 };
        Text.Object.GetUiRect().Width = TextWidth - room;
        EventGain.LocalPosition = EventGain.LocalPosition with { X = losesLife ? GainX : 0 };
    }
}
