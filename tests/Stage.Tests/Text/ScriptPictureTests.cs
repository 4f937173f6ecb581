/*
 * Renders one label per script through a test canvas and compares the result with a stored PNG of
 * the same name. The shaper and the screen are set up before the label is added, and the picture
 * is taken last.
 */
using Stage.MonoGame;
using Stage.Tests.Interface;

namespace Stage.Tests.Text;

/// <summary>
/// xUnit makes a new instance for each case, so canvas and shaper are not reused between scripts,
/// and Dispose runs after each.
/// </summary>
public sealed class ScriptPictureTests : IDisposable
{
    private readonly TestCanvas _ui = new();
    private readonly SystemShaper _shaper = new();

    public void Dispose()
    {
        _ui.Dispose();
        _shaper.Dispose();
    }

    /// <summary>The expected pictures were drawn with the Noto fonts that ./test installs.</summary>
    [Theory]
    [InlineData("latin", "Größe 12!")]
    [InlineData("cyrillic", "Ещё раз?")]
    [InlineData("arabic", "مرحبًا 7")]
    [InlineData("chinese", "欢迎回家！")]
    public void Scripts_look_as_they_did(string name, string text)
    {
        Lettering.Current.Shaper = _shaper;
        _ui.World.Screen.Resize(320, 90);
        _ui.World.Drawing.MainCamera!.ClearColor = Color.Hex("#6db7cf");
        _ui.World.Step(0.1);
        var label = _ui.Root.AddLabel("label", text, 0, 0, 3800, 1000, 620);
        label.Weight = 14;
        label.Color = Color.White;
        label.Outline = new(Color.Hex("#5d1f74"));
        var picture = Picture.Of(_ui.World);

        var file = Path.Combine(AppContext.BaseDirectory, "Text", "Expected", name + ".png");
        // Saving comes before the comparison, so a new picture is written even when the assertion
        // fails or the expected file is missing.
        if (Environment.GetEnvironmentVariable("KESTRAND_NEW_PICTURES") is { } folder)
        {
            picture.Save(Path.Combine(folder, name + ".png"));
        }

        Assert.InRange(picture.DifferenceTo(Picture.Load(file)), 0, 0.01);
    }
}
