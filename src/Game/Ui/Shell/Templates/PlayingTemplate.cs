/*
 * Lays out the four controls over a running level and hands them to Window_Playing. Build creates
 * them without a real position, and the loop at the end stacks them downwards from the upper right
 * corner.
 */
namespace orvel.game;

/// <summary>The buttons in the upper right corner of a running level.</summary>
public sealed class PlayingTemplate : TemplateBook
{
    private const float Size = 104;
    private const float Step = 104;

    public override void Register(TemplateSet templates) => templates.Register(Window_Playing.NAME, Build);

    private static void Build(SceneObject root)
    {
        // There is no shade behind the level, so the canvas and the UI_Window that AddShade would
        // add are added by hand.
        root.AddComponent<Canvas>();
        root.AddComponent<CanvasScalarAdapter>();
        root.AddComponent<UI_Window>();
        var window = root.AddComponent<Window_Playing>();
        window.Spine_SceneChange = root.AddSceneChange();
        window.BTN_Home = root.AddRoundButton("BTN_Home", "home", 0, 0, Size);
        window.BTN_Sound = root.AddSwitch("BTN_Sound", "Sound", "sound", 0, 0, Size);
        window.BTN_Music = root.AddSwitch("BTN_Music", "Music", "music", 0, 0, Size);
        var gear = root.AddImage("CB_Setting", HouseStyle.Art("button_round"));
        gear.Object.AddImage("Icon", HouseStyle.Art("glyph_gear"), 0, 4, Size * 0.64f, Size * 0.64f).CatchesPointer = false;
        window.CB_Setting = gear.Object.AddComponent(new UI_CheckBox { TakesDoubleClickForOne = true });

        SceneObject[] column = [gear.Object, window.BTN_Music.Object, window.BTN_Sound.Object, window.BTN_Home.Object];
        for (var i = 0; i < column.Length; i++)
        {
            // Offsets count from the upper right corner: the centres lie at -76, -180, -284 and
            // -388, and the buttons touch because Step equals Size.
            column[i].GetUiRect().AnchorAt(1, 1).Place(-116, -76 - (i * Step), Size, Size);
            if (i > 0) column[i].Moves();
        }
    }
}
