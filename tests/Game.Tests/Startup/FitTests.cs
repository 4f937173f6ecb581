/*
 * Checks what adapts to the window and the language: CameraAdapter, TransformInfo and the two
 * language texts. Each test builds a small scene in its own World, resizes the screen or changes
 * the language tables, lets the world run where a component needs a frame to react, and compares
 * sizes, positions or texts.
 */
namespace Game.Tests.Startup;

/// <summary>Cameras, layouts and texts fit the window and the language.</summary>
public sealed class FitTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// The design of 720 by 1280 is 7.2 by 12.8 units. A window of 1080 by 2340 is narrower than
    /// that, so the height stays at 12.8, the width becomes 12.8 * 1080 / 2340 = 5.908, and the
    /// scale is 7.2 / 5.908 = 1.2188. One of 1536 by 2048 is wider, so the width stays and the
    /// height grows to 9.6. In the landscape row the expected size is the design turned on its
    /// side.
    /// </summary>
    [Theory]
    [InlineData(1080, 2340, 5.908, 12.8, 1, 1.2188)]
    [InlineData(1536, 2048, 7.2, 9.6, 0, 0)]
    [InlineData(2340, 1080, 12.8, 7.2, 0, 0)]
    public void A_camera_follows_the_window(
        int width, int height, double seenWidth, double seenHeight, float match, double scales)
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        var adapter = new CameraAdapter { designWidth = 720, designHeight = 1280,
            canvasScaler = new SceneObject("UI").AddComponent<Canvas>() };
        camera.Object.AddComponent(adapter);
        var told = new List<Camera>();
        EventManager.RegisterEvent<Camera>(CameraAdapter.CAMERA_ADAPTOR_SIZE_CHANGED, told.Add);

        _world.Screen.Resize(width, height);
        // Single also proves that one resize is told just once.
        Assert.Equal((camera, match), (Assert.Single(told), adapter.canvasScaler.Match!.Value));
        Assert.Equal(seenWidth, adapter.cameraSize.Width, 0.001);
        // Camera.Size is half of the height seen.
        Assert.Equal(seenHeight, camera.Size * 2, 0.001);
        Assert.Equal(scales, adapter.cameraScales, 0.001);
    }

    [Fact]
    public void The_camera_of_a_scene_crops_nothing_in_a_narrow_window()
    {
        // The window is resized before the adapter exists, so the adapter has to fit itself on
        // arrival. The width stays 19.2 and the height becomes 19.2 * 768 / 1024 = 14.4.
        _world.Screen.Resize(1024, 768);
        new SceneObject("Camera").AddComponent(new Camera { IsMain = true }).Object.AddComponent<CameraAdapter>();
        Assert.Equal(19.2, CameraAdapter.Main!.cameraSize.Width, 0.001);
        Assert.Equal(14.4, CameraAdapter.Main.cameraSize.Height, 0.001);
    }

    [Fact]
    public void A_layout_turns_with_the_window_while_it_is_enabled()
    {
        var box = new SceneObject("UI").AddComponent<Canvas>().Object.AddBox("box", 10, 20);
        var wide = TransformProperties.Of(box);
        var info = box.AddComponent(
            new TransformInfo { propertiesLandscape = wide, propertiesPortrait = wide with { sizeDelta = new(7) } });
        _world.Screen.Resize(600, 900);
        _world.Run(0.1);
        // The two layouts differ only in size, so the position must survive the turn.
        Assert.Equal((new Vector2(7), new Vector2(10, 20)), (box.UiRect!.Size, box.UiRect.AnchoredPosition));

        // Once disabled, the component must not react: the window is landscape again, but the
        // portrait size stays.
        info.Enabled = false;
        _world.Screen.Resize(900, 600);
        _world.Run(0.1);
        Assert.Equal(new(7), box.UiRect.Size);
    }

    [Fact]
    public void A_text_that_comes_before_the_tables_shows_itself_with_them_and_can_be_measured()
    {
        AssetStore.Use(FileAssetStore.Find());
        var label =
            new SceneObject("UI").AddComponent<Canvas>().Object.AddLabel("label", "common.userDataException", 0, 0, 400, 120, 60);
        var text = label.Object.AddComponent<UITextLanguage>();
        _world.Run(0.1);
        Assert.False(label.Enabled);
        GameConfig.Instance.LoadNow();
        _world.Run(0.1);
        Assert.Equal((true, LangConfig.Current.GetLangByKey(text.langKey)), (label.Enabled, label.Text));

        // Measuring alone leaves the size at 60, at which the text is higher than its box of 120.
        // Only CheckUseMinSize brings it down to fit.
        text.AutoCalculateMinFontSize(LangConfig.Current);
        Assert.Equal((60, "en"), (label.Size, LangConfig.Current.CurLangCode));
        Assert.True(label.PreferredHeight > 120);
        text.CheckUseMinSize();
        Assert.InRange(label.PreferredHeight, 40, 120);
    }

    [Fact]
    public void A_text_with_its_own_translations_is_empty_in_other_languages_and_mirrored_in_Arabic()
    {
        var label = new SceneObject("label").AddComponent<Label>();
        label.Alignment = Alignment.LowerLeft;
        label.Object.AddComponent(new UITextLocalLanguageInfo { key = "quit", infos = { ["ar"] = "خروج" } });
        var text = label.Object.AddComponent<UITextLocalLanguage>();
        // The label has only an Arabic text, so under the language set at the start it shows
        // nothing. The change of language is followed by another Refresh, which brings the text
        // and turns left into right.
        text.Refresh("quit");
        Assert.Equal("", label.Text);
        LangConfig.Current.SetAndSaveLangCode("ar", false);
        text.Refresh("quit");
        Assert.Equal(("خروج", Alignment.LowerRight), (label.Text, label.Alignment));
    }
}
