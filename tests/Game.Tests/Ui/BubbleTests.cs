/*
 * Checks how bubbles are handed out, placed and timed. The constructor prepares templates, a main
 * camera and a canvas; each test gives that canvas to BubbleExtension, asks a scene object for its
 * bubble, lets it speak and runs the world so that layout and timers take effect. Positions come
 * from two nested rects: the bubble's own, which stands for the speaker, and its BackgroundImage,
 * which is placed relative to it. Speakers stand in scene units, rects are measured in canvas
 * units.
 */
using Game.Tests.Animation;

namespace Game.Tests.Ui;

public sealed class BubbleTests : ActionTestBase
{
    private readonly SceneObject _canvas;

    public BubbleTests()
    {
        AssetStore.Use(FileAssetStore.Find());
        TemplateBook.RegisterAll(World);
        new SceneObject("camera").AddComponent(new Camera { IsMain = true });
        // Not handed to BubbleExtension here, since one test first needs to see that there is no
        // bubble without it.
        _canvas = new SceneObject("UI");
        _canvas.AddComponent<Canvas>();
    }

    [Fact]
    public void Each_thing_has_one_bubble_and_a_free_one_is_used_again()
    {
        Assert.Null(Target.Bubble<NoticeBubble>());
        BubbleExtension.SetBubbleParent(_canvas);
        var bubble = Target.Bubble<NoticeBubble>();
        Assert.NotNull(bubble);
        var other = new SceneObject("other");
        var second = other.Bubble<NoticeBubble>();
        Assert.NotSame(bubble, second);
        Assert.Same(bubble, Target.Bubble<NoticeBubble>());

        // The loss of its owner frees the bubble: the next newcomer gets that very instance, while
        // the other thing keeps its own.
        Target.DestroyNow();
        Assert.Same(second, other.Bubble<NoticeBubble>());
        Assert.Same(bubble, new SceneObject("third").Bubble<NoticeBubble>());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(50)]
    public void Two_who_speak_in_one_place_can_both_be_read(float height)
    {
        BubbleExtension.SetBubbleParent(_canvas);
        NoticeBubble[] bubbles =
            [.. ((string[])["one", "other"])
                .Select(name => new SceneObject(name) { LocalPosition = new(0, height, 0) }.Bubble<NoticeBubble>()!)];
        foreach (var bubble in bubbles) bubble.Speak(0, "Hello!", autoStop: false, usePadding: true);
        World.Run(1);
        var one = bubbles[0].content.Find("BackgroundImage")!.GetUiRect();
        var other = bubbles[1].content.Find("BackgroundImage")!.GetUiRect();
        // Positive when the second bubble lies higher. At height 0 it must be stacked above the
        // first, at 50, far beyond the upper edge, below it. Either way the distance is at least
        // the first one's height, so they do not overlap.
        var apart = other.AnchoredPosition.Y - one.AnchoredPosition.Y;
        Assert.True((height == 0 ? apart : -apart) >= one.Height);
    }

    /// <remarks>5.4 is the upper edge of the screen.</remarks>
    [Theory]
    [InlineData(5.2f, true)]
    [InlineData(6.4f, false)]
    public void Only_who_is_seen_speaks_below_the_top_bar(float height, bool isSeen)
    {
        BubbleExtension.SetBubbleParent(_canvas);
        Target.LocalPosition = new(0, height, 0);
        var bubble = Target.Bubble<NoticeBubble>()!;
        bubble.Speak(0, "Hello!", autoStop: false, usePadding: false);
        World.Run(1);
        var background = bubble.content.Find("BackgroundImage")!.GetUiRect();
        // The background's offset counts from the bubble, so both are added to get its upper edge
        // on the canvas. At 5.2 this must stay under 1000, at 6.4 it must not.
        var top = bubble.Object.GetUiRect().AnchoredPosition.Y + background.AnchoredPosition.Y + background.Height;
        Assert.Equal(isSeen, top < 1000);
        Assert.Equal(isSeen, background.AnchoredPosition.X > 0); // Beside the face, not on it.
    }

    /// <remarks>The screen ends at 9.6 on both sides.</remarks>
    [Theory]
    [InlineData(-9.3f)]
    [InlineData(5)]
    [InlineData(9.3f)]
    public void Who_is_seen_at_the_side_can_be_read(float side)
    {
        BubbleExtension.SetBubbleParent(_canvas);
        Target.LocalPosition = new(side, 0, 0);
        var bubble = Target.Bubble<NoticeBubble>()!;
        bubble.Speak(
            0, "Hello! This is a long story, and it does not end before the evening.", autoStop: false, usePadding: false);
        World.Run(1);
        var speaker = bubble.Object.GetUiRect().AnchoredPosition.X;
        var background = bubble.content.Find("BackgroundImage")!.GetUiRect();
        var left = speaker + background.AnchoredPosition.X;
        // The left edge may go no further than 1920 less the width, so the right edge stays on the
        // canvas as well. The next check keeps the speaker between both edges.
        Assert.InRange(left, 0, 1920 - background.Width);
        Assert.InRange(speaker, left, left + background.Width);
    }

    /// <remarks>Padding keeps 280 units free at each side, where the buttons are.</remarks>
    [Theory]
    [InlineData(-1.5f)]
    [InlineData(0)]
    [InlineData(1.5f)]
    public void A_long_text_at_the_upper_edge_lies_neither_on_buttons_nor_on_the_speaker(float side)
    {
        BubbleExtension.SetBubbleParent(_canvas);
        Target.LocalPosition = new(side, 4.6f, 0);
        var bubble = Target.Bubble<NoticeBubble>()!;
        bubble.Speak(
            0, "Hello! This is a long story, and it does not end before the evening.", autoStop: false, usePadding: true);
        World.Run(1);
        var speaker = bubble.Object.GetUiRect().AnchoredPosition;
        var background = bubble.content.Find("BackgroundImage")!.GetUiRect();
        var corner = speaker + background.AnchoredPosition;
        // 1640 is 1920 less the 280 units kept free at the right.
        Assert.InRange(corner.X, 280, 1640 - background.Width);
        // The box may span the speaker's column, or reach higher than 90 units below the speaker,
        // but not both at once.
        Assert.False(
            corner.X < speaker.X && corner.X + background.Width > speaker.X && corner.Y + background.Height > speaker.Y - 90);
    }

    [Fact]
    public void A_notice_waits_is_read_and_goes()
    {
        BubbleExtension.SetBubbleParent(_canvas);
        var bubble = Target.Bubble<NoticeBubble>()!;
        bubble.Speak(0.5f, "Hello!", autoStop: true, usePadding: true);
        World.Run(0.4);
        Assert.False(bubble.content.ActiveSelf);
        World.Run(1.9);
        Assert.True(bubble.IsActive && bubble.content.ActiveSelf);
        bubble.PauseOrResume(true);
        World.Run(5);
        Assert.True(bubble.IsActive && !bubble.content.ActiveSelf);
        // The pause does not use up the notice's time: it has run for 2.3 seconds before, and is
        // gone 0.7 seconds after it resumes, at 3.0.
        bubble.PauseOrResume(false);
        World.Run(0.7);
        Assert.False(bubble.Object.ActiveSelf);

        // The freed bubble can speak again. Without autoStop twenty seconds do not end it, but the
        // loss of its speaker does.
        bubble.Speak(0, "Again", autoStop: false, usePadding: false);
        World.Run(20);
        Assert.True(bubble.IsActive);
        Target.DestroyNow();
        World.Run(0.1);
        Assert.False(bubble.IsActive);
    }
}
