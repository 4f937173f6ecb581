/*
 * Binds the two switches to music and sound; both ways out go through GoOn, which leaves and
 * raises the unfold event, and the language button then opens its box.
 */
namespace OrvelCore;

/// <summary>Music and sounds, on or off, and the way to another language.</summary>
public sealed class PopUp_MainOption : UI_WindowBase
{
    public const string NAME = "PopUp_MainOption";

    public SwitchButton btnMusic { get; set; } = null!;

    public SwitchButton btnSound { get; set; } = null!;

    public Button BTN_Language { get; set; } = null!;

    public Button BTN_Close { get; set; } = null!;

    public override void Init()
    {
        btnMusic.BindMusic();
        btnSound.BindSound();
        BTN_Close.Clicked += GoOn;
        BTN_Language.Clicked += () =>
        {
            GoOn();
            PopupPanelManager.Current?.ShowLanguageSettingBox();
        };
        // Started with the window, so the names are under way before the language box is asked
        // for.
        StartRoutine(LanguageSettingBox.PrepareNames());
    }

    public override bool GoBack() => Press(BTN_Close);

    private void GoOn()
    {
        Leave();
        Raise("UnFoldControl_Option");
    }
}
