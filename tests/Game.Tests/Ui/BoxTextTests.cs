namespace Game.Tests.Ui;

public sealed class BoxTextTests : BoxTestBase
{
    /// <summary>Smaller letters are hard to read, in units of the box.</summary>
    private const float SmallestText = 25;

    private const float SmallestShare = 0.55f;

    public static TheoryData<string> Languages => [.. LangConfig.ActiveLang];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_text_of_every_box_fits_its_place(string language)
    {
        LangConfig.Current.CurLangCode = language;
        var tooLong = new List<string>();
        foreach (var name in BoxDemo.Names)
        {
            BoxDemo.PreparePlayer();
            BoxDemo.Open(name);
            World.Run(0.2);
            foreach (var label in Holder.Parent!.GetComponentsInChildren<Label>())
            {
                if (label.ShownSize < Math.Max(SmallestText, label.Size * SmallestShare))
                    tooLong.Add($"{name}: {label.Object.Path} shows \"{label.ShownText}\" in {label.ShownSize:0} instead of {label.Size:0}");
            }

            UIBoxOverlay.Current!.lastUIBoxOverlayInfo?.Object.DestroyNow();
        }

        Assert.True(tooLong.Count == 0, string.Join('\n', tooLong));
    }
}
