/*
 * Shows its widgets on the cards of a DemoSheet, each card filled by a method or lambda that gets
 * its stage. AddRow builds the scrolling row that both the centring card and the nested one use,
 * and AddFillings shares the card of the check boxes. The strip and the panorama are set moving,
 * while rows and boxes wait for the pointer.
 */
using OrvelCore;

namespace orvel.game;

/// <summary>Widgets that no screen has yet. The rows can be dragged and the boxes ticked.</summary>
public sealed class SpareWidgetsDemo : Demo
{
    /// <summary>
    /// AddRow's pictures and the cellWidth given to ScrollRectCenter both take this width, and
    /// would drift apart if only one changed.
    /// </summary>
    private const float Cell = 140;

    public override void Build()
    {
        // It fills the view behind the cards.
        var meadow = Place("Meadow", 0, 0);
        meadow.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite("scenes/meadow")));
        meadow.AddComponent(new UIBackgroundAdjustor { fitter = FitterPattern.Max });

        var sheet = new DemoSheet(3, 6, 8);
        sheet.Add(nameof(CheckBoxGroup), AddCheckBoxes);
        sheet.Add(nameof(ScrollRectCenter),
            stage => AddRow(stage).Object.AddComponent(new ScrollRectCenter { cellWidth = Cell }));
        sheet.Add(nameof(UI_NestedScrollRect), AddNested);
        sheet.Add(nameof(ScrollHelper), AddPanorama);
        sheet.Add(nameof(TextUtil), stage =>
        {
            var text = stage.AddLabel("Text", "", 0, 0, 420, 90, 60);
            // Wrapping goes off first, so that the long text stays on one line while its font is
            // fitted.
            text.Wraps = false;
            TextUtil.SetContentWithAdjustFont(text, "As many letters as there are, all in one line", false, true, 60);
        });
        sheet.Add(nameof(UIStripbg), stage =>
        {
            var strip = new UIStripbg { strip = AssetStore.Current.Sprite("scenes/garden") };
            stage.AddBox("Strip", 0, 0, 480, 270).AddComponent(strip);
            // Each round shifts the strip by 3 and then waits 0.02 seconds, so it would move about
            // 150 a second if frames kept up.
            strip.Object.RepeatForever(new VaxoCallFunc(() => strip.stripOffsetX += 3), new KDelayTime(0.02f));
        });
    }

    /// <summary>
    /// Three boxes stand at x = -130, 0 and 130 in one group, and only the middle one starts
    /// ticked.
    /// </summary>
    private static void AddCheckBoxes(SceneObject stage)
    {
        var group = stage.AddBox("Group").AddComponent(new CheckBoxGroup { allowSwitchOff = true });
        for (var i = -1; i <= 1; i++)
        {
            stage.AddImage($"Box{i}", null, i * 130, 0, 100, 100).Object.AddComponent(new CheckBox
            {
                checkedSprite = HouseStyle.Art("button_round_green"),
                unCheckedSprite = HouseStyle.Art("button_round"), group = group, isOn = i == 0,
            });
        }

        AddFillings(stage);
    }

    /// <summary>Each way to fill a picture, from its second origin on; a click shows the whole of it.</summary>
    private static void AddFillings(SceneObject stage)
    {
        foreach (var method in Enum.GetValues<ImageOptions.FillMethod>())
        {
            var half = new ImageAdvancedOptions
            {
                mUsingAdvancedOptions = true,
                m_ImageType = SpriteShape.Mode.Filled, m_FillMethod = method, m_FillOrigin = 1, m_Clockwise = false,
                m_Material = new(Grey: 0.5f),
            };
            // The box starts unticked, so the partial filling shows first. Both states share one
            // picture, and only the options tell them apart.
            var box = new CheckBox { UnCheckSpriteAdvancedOptions = half, isOn = false };
            box.checkedSprite = box.unCheckedSprite = HouseStyle.Art("button_round_green");
            // The enum's number gives the place: 0 stands at x = -200, and 2 in the middle.
            var place = stage.AddBox($"{method}", ((int)method - 2) * 100, -120, 90, 90);
            place.AddComponent(box);
            box.OnCheckBoxTypeChanged();
            box.Refresh();
        }
    }

    /// <summary>A row of sweets that scrolls sideways.</summary>
    private static ScrollView AddRow(SceneObject parent, float y = 0)
    {
        string[] sweets = ["red", "blue", "green", "yellow", "purple", "pink", "brown"];
        // The window is four cells wide, 560, and the content seven, 980, so 420 of it is out of
        // sight.
        var window = parent.AddImage("Row", HouseStyle.Art("panel_inset"), 0, y, 4 * Cell, 150).Object;
        window.AddComponent<Mask>();
        var content = window.AddBox("Content", 0, 0, sweets.Length * Cell, 150);
        // Pivot and anchor both sit at the left edge, so the row starts with its first sweet;
        // centred, it would begin 210 left of the window.
        content.GetUiRect().Pivot = new(0, 0.5f);
        content.GetUiRect().AnchorAt(0, 0.5f).AnchoredPosition = default;
        content.AddComponent(new HorizontalLayout { Alignment = Alignment.MiddleLeft });
        foreach (var sweet in sweets)
        {
            content.AddImage(sweet, AssetStore.Current.Sprite("pieces/" + sweet), 0, 0, Cell, Cell).KeepsAspect = true;
        }

        return window.AddComponent(new ScrollView { Content = content.GetUiRect(), IsHorizontal = true, IsVertical = false });
    }

    private static void AddNested(SceneObject stage)
    {
        var window = stage.AddBox("Window", 0, 0, 4 * Cell, 300);
        window.AddComponent<Mask>();
        var content = window.AddBox("Content", 0, 0, 4 * Cell, 640);
        window.AddComponent(new ScrollView { Content = content.GetUiRect(), IsVertical = true });
        for (var i = 0; i < 4; i++)
        {
            // Rows stand at 240, 80, -80 and -240, each 150 high, and so span 630 of the content's
            // 640.
            AddRow(content, 240 - (i * 160)).Object.AddComponent(new UI_NestedScrollRect { thisIsUpAndDown = false });
        }
    }

    private static void AddPanorama(SceneObject stage)
    {
        var window = stage.AddBox("Window", 0, 0, 480, 300);
        window.AddComponent<Mask>();
        var content = window.AddBox("Content", 0, 0, 900, 300);
        var view = window.AddComponent(new ScrollView { Content = content.GetUiRect(), IsHorizontal = true, IsVertical = false });
        var helper = new ScrollHelper(view, content.GetUiRect());
        helper.SetContent(stage.AddImage("Picture", AssetStore.Current.Sprite("scenes/pond"), 0, 0, 1000, 562).Object, true);
        helper.elasticRect = new(50, 130, 900, 300);
        // The moves lead to x = 200 in 2 seconds and to x = -200 in 3.
        helper.AutoScrollAction(true, new KKMoveTo(2, new(200, 0, 0)), new KKMoveTo(3, new(-200, 0, 0)));
    }
}
