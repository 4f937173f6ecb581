/*
 * Opens the boxes of the shelf one after another, preparing the player anew before each. One
 * theory measures texts per language through TextFit, the other looks for covered or dark buttons
 * per window size through Reach. Complaints gather in a list that is asserted only after the loop,
 * so one run names all of them. The open box is destroyed before the next comes, or it would lie
 * in the way.
 */
namespace Game.Tests.Ui;

public sealed class BoxTextTests : BoxTestBase
{
    public static TheoryData<string> Languages => [.. LangConfig.ActiveLang];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_text_of_every_box_fits_its_place(string language)
    {
        LangConfig.Current.CurLangCode = language;
        var tooLong = new List<string>();
        foreach (var name in BoxShelf.All.Keys)
        {
            BoxDemo.PreparePlayer();
            BoxShelf.All[name](PopupPanelManager.Current!);
            World.Run(0.2);
            tooLong.AddRange(TextFit.Misfits(name, Holder.Parent!));
            UIBoxOverlay.Current!.lastUIBoxOverlayInfo?.Object.DestroyNow();
        }

        Assert.True(tooLong.Count == 0, string.Join('\n', tooLong));
    }

    [Theory]
    [MemberData(nameof(Reach.Windows), MemberType = typeof(Reach))]
    public void Every_button_of_every_box_can_be_clicked_in_any_window(int width, int height)
    {
        World.Screen.Resize(width, height);
        var dead = new List<string>();
        foreach (var name in BoxShelf.All.Keys)
        {
            BoxDemo.PreparePlayer();
            BoxShelf.All[name](PopupPanelManager.Current!);
            World.Run(2);

            // Two of them lie over all boxes.
            UIManager.Instance.GetHolderByType(UIHolderType.Info).SetActive(false);
            ErrorBox.current?.Object.DestroyNow();
            // An entry that leaves no box in the overlay has nothing to probe or destroy.
            if (UIBoxOverlay.Current!.lastUIBoxOverlayInfo is not { } box) continue;
            dead.AddRange(Reach.DeadButtons(name, box.Object));
            box.Object.DestroyNow();
        }

        Assert.True(dead.Count == 0, string.Join('\n', dead));
    }
}
