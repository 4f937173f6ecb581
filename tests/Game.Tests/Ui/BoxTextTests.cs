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
}
