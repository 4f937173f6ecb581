/*
 * Fills the streak box from the controller's count each time it is shown: the step labels, the
 * bubble's text and the highlight with its hopping gift. The bubble stays hidden until the show
 * effect is done. OnUpdate closes the box when the controller is gone, as can happen while it is
 * open.
 */
namespace orvel.game;

/// <summary>The six steps of the streak with their gifts, and where the player stands.</summary>
[Box(Path, PopupPanelType.LuckyStreakActivityBox, Art = [Closeup.Lunetta, Closeup.Faces])]
public sealed class LuckyStreakActivityMainUI() : ActivityBox(LuckyStreakEvent.Kind)
{
    public const string Path = LuckyStreakEvent.Folder + "MapUILuckyStreak";

    private const float BubbleSeconds = 0.3f;

    /// <summary>The present that waits on the next board swells and shrinks.</summary>
    private const float HopSeconds = 0.5f;

    public required UITextLanguage chatBubbleLabel { get; init; }

    public required SceneObject chatBubble { get; init; }

    public required Label[] streakLabels { get; init; }

    public required SceneObject[] streakGifts { get; init; }

    public required UiRect highlight { get; init; }

    public void PlayLevel() => PlayLevel(ShowStartBoxReason.fromLuckyStreakActivity);

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        for (var i = 0; i < streakLabels.Length; i++) streakLabels[i].Text = LuckyStreakEvent.CountText(i + 1);
        // The last step also stands for longer streaks, as gifts stop growing there.
        streakLabels[^1].Text += "+";
        var count = LuckyStreakEvent.Controller?.State.streakCount ?? 0;
        chatBubbleLabel.langKeyTail = count switch { < 1 => "A", 1 => "B", _ => "B_Plural" };
        chatBubbleLabel.arg = $"{count}";
        chatBubble.SetActive(false);
        highlight.Object.SetActive(count > 0);
        // A count of 0 would give the index -1 below.
        if (count < 1) return;
        // With six steps a count of 8 lands on index 5, the last. The move must come before the
        // search for "Gift", which goes through the highlight's new parent.
        highlight.Object.SetParent(streakGifts[Math.Min(count, streakGifts.Length) - 1], false);
        highlight.Object.SiblingIndex = 0;
        highlight.Stretch(-4, -4, -4, -4);
        highlight.Object.Parent!.Find("Gift")!.RepeatForever(
            new KKEaseSineInOut(new KKScaleTo(HopSeconds, 1.14f, 1.14f, 1)),
            new KKEaseSineInOut(new KKScaleTo(HopSeconds, 1, 1, 1)));
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        chatBubble.SetActive(true);
        chatBubble.RunCurve("ChatBubble_Scale", BubbleSeconds);
    }

    protected override void OnUpdate(float delta)
    {
        if (LuckyStreakEvent.Controller == null) ClosePanel();
    }
}
