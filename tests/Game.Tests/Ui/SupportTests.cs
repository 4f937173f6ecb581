/*
 * Exercises the help desk from outside: a test opens it by a support call or a deep link, lets the
 * world run until the box has come in, then taps or presses back and reads what is on the screen
 * or in the shared CustomerSupport instance. The constructor gives the GameManager a fresh user
 * first, and since xUnit builds a new object for each test, levels and device ids set in one do
 * not leak through that user into the next.
 */
namespace Game.Tests.Ui;

public sealed class SupportTests : BoxTestBase
{
    public SupportTests() => GameManager.Instance.User = UserModel.Create(true);

    private static CustomerSupport Support => CustomerSupport.Instance;

    [Fact]
    public void An_answer_is_noticed_after_a_pause_and_forgotten_once_it_is_read()
    {
        Support.support.Unread = 2;
        // The flag is checked only after a full pause and return, so both calls belong here in
        // this order.
        World.SetPaused(true);
        World.SetPaused(false);
        Assert.True(Support.hasNewMessage);
        Support.ShowConversation();
        World.Run(1);
        new WorldDriver(World).Tap("buttonEnsure");
        Assert.Equal((false, GameManager.Instance.User!.PlayerName), (Support.hasNewMessage, Support.support.Name));
    }

    [Theory]
    [InlineData("kestrand://support/?faqid=3", "lives")]
    [InlineData("kestrand://support/?sectionid=home", "")]
    public void A_link_opens_its_article_or_section_and_who_has_read_may_write(string link, string article)
    {
        var screen = new WorldDriver(World);
        DeepLink.Instance.OpenURL(link);
        DeepLink.Instance.Activate();
        World.Run(1);
        // An article fills the screen, so neither key is listed. The section "home" lists "lives"
        // but not "boosters", and there an article has to be opened first, because the note button
        // is used from an article.
        Assert.Equal((false, article.Length == 0), (screen.IsThere("boosters"), screen.IsThere("lives")));
        if (article.Length == 0) screen.Tap("saves");
        screen.Tap("buttonNote");
        World.Run(1.5);
        Assert.Equal(HelpDesk.Conversation, Support.support.Shown.Page);
        Assert.True(screen.IsThere("inputContent"));
    }

    [Fact]
    public void The_back_key_leads_from_an_answer_to_the_questions_and_then_out()
    {
        var screen = new WorldDriver(World);
        Support.ShowFAQs();
        World.Run(1);
        screen.Tap("saves");
        // One press goes back from the answer to the list, visible without another step. The
        // second closes the box, which needs time to go.
        EscapeTraverse.CanEscape();
        Assert.True(screen.IsThere("lives"));
        EscapeTraverse.CanEscape();
        World.Run(1);
        Assert.False(UIBoxOverlay.HasBox());
    }

    [Fact]
    public void A_link_to_a_section_that_is_gone_shows_all_questions()
    {
        DeepLink.Instance.OpenURL("kestrand://support/?sectionid=gone");
        DeepLink.Instance.Activate();
        World.Run(1);
        // Counts the known articles whose key is on the screen, so an unknown section must fall
        // back to the full list of 5 and not to an empty page.
        Assert.Equal(5, HelpArticle.All.Count(known => new WorldDriver(World).IsThere(known.Key)));
    }

    /// <summary>
    /// The digests of "a", "b" and "z" begin with 12, 146 and 251. After the last level the number of the bonus level counts.
    /// </summary>
    [Theory]
    [InlineData("a", 5, "paid")]
    [InlineData("b", 200, "")]
    [InlineData("z", 99, "")]
    [InlineData("z", 200, "daye")]
    public void Players_are_grouped_by_device_and_level(string device, int passed, string tag)
    {
        var user = GameManager.Instance.User!;
        user.devId = device;
        // Reset takes the level to be played next, one above the last passed: 5 passed means
        // Reset(6), and the metadata then says "5".
        user.LevelStatus.Reset(passed + 1);
        Support.updateMetaData();
        // "active" is left out of the comparison. "z" has no tag at 99 but gets one at 200, while
        // "b" has none even at 200, so device and level both decide.
        Assert.Equal(tag, string.Concat(Support.support.Tags.Except(["active"])));
        Assert.Equal(passed < 100 ? $"{passed}" : $"BONUS:{BonusDataManager.GetBonusLevel()}", Support.support.Metadata["level"]);
    }
}
