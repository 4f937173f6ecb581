/*
 * Fills a sideways list with one card per chapter and scrolls it to the player's own. Init asks
 * the configuration for the last level of each chapter, sets up the first card, copies it for the
 * rest and hands each card ChooseChapter, which raises two events and then closes the window. The
 * back button raises just the first of them, after its bounce, and GoBack presses that same
 * button.
 */
namespace OrvelCore;

/// <summary>The chapters, from left to right.</summary>
public sealed class PopUp_ShowLevel : UI_WindowBase
{
    public const string NAME = "PopUp_ShowLevel";

    private const float GlideSeconds = 0.5f;

    private static readonly TweenProperty ScrollPosition = new(
        static thing => new(thing.GetComponent<ScrollView>()!.HorizontalPosition, 0, 0),
        static (thing, value) => thing.GetComponent<ScrollView>()!.HorizontalPosition = value.X);

    public ScrollView scrollView { get; set; } = null!;

    /// <summary>The first chapter, and the pattern of all others.</summary>
    public levelItemSAComponent levelItem { get; set; } = null!;

    public Button BTN_Back { get; set; } = null!;

    public override void Init()
    {
        var ends = OrvelCnfManager.Instance.getLevelChapter();
        var next = GameManager.Instance.User!.CurrMaxLevel + 1;
        levelItem.Object.SetActive(ends.Count > 0);
        for (var i = 0; i < ends.Count; i++)
        {
            var item = i == 0
                ? levelItem
                : levelItem.Object.Copy(scrollView.Content!.Object).GetComponent<levelItemSAComponent>()!;
            if (i > 0) item.Object.Name = $"Chapter{i + 1}";
            // A chapter starts after the end of the one before: with ends 10 and 25, the second
            // card gets 10 and 25 and shows 11-25.
            item.initItem(i == 0 ? 0 : ends[i - 1], ends[i], next, i + 1);
            item.SetEnterCallFunc(ChooseChapter);
        }

        // The row glides to the player's chapter, which shows that there is more of it.
        var own = Math.Min(ends.Count(end => end < next), ends.Count - 1) / Math.Max(1f, ends.Count - 1);
        // With two of five chapters done, own is 2 / 4 = 0.5 and the glide starts at 0; an own of
        // 0.25 starts at 0.75 and glides the other way.
        scrollView.HorizontalPosition = own < 0.5f ? own + 0.5f : own - 0.5f;
        scrollView.RunActions(new KKEaseSineOut(new TweenAction(GlideSeconds, ScrollPosition, new(own, 0, 0))));
        BTN_Back.Clicked += () => BTN_Back.BounceThen(() =>
        {
            Raise("ShowGate_Gate");
            Leave();
        });
    }

    public override bool GoBack() => Press(BTN_Back);

    private void ChooseChapter()
    {
        Raise("ShowGate_Gate");
        Raise("levelEnter_Gate");
        Close(true);
    }
}
