/*
 * Shows one text field with two buttons, whose handlers get the typed text and decide whether the
 * window closes. AskNumber builds on InitWith for whole numbers. A hint below the field can be
 * left standing or faded out: SetHintString shows it, FadeOutHintString sets a speed, and OnUpdate
 * lowers its alpha from frame to frame.
 */
namespace OrvelCore;

/// <summary>Asks for one text. Its opener decides what is accepted, and closes it.</summary>
public sealed class Editor_PopUp_InputString : EditorPopUp
{
    private InputField _input = null!;
    private Label _hint = null!;
    private float _fadePerSecond;

    /// <summary>Asks for a number, with the button that confirms on the right. One that is not accepted is shaken off.</summary>
    public static void AskNumber(string title, Func<int, bool> accept)
    {
        var box = Open<Editor_PopUp_InputString>();
        box.InitWith(title, "数值", InputField.Content.WholeNumber, "取消", "确定", _ => box.Dismiss(), text =>
        {
            // Empty text, or a number too large for an int, is passed over without a hint, and the
            // window stays open.
            if (!int.TryParse(text, out var number)) return;
            if (accept(number))
            {
                box.Dismiss();
                return;
            }

            GameActionManager.GetInstance().GetActionByName("Editor_Shake")?.m_Action.Run(box._input.Object);
            box.SetHintString("数值范围不正确!", Color.Hex("#ff6b6b"));
            box.FadeOutHintString(1);
        });
    }

    public void InitWith(
        string title, string placeHolderContent, InputField.Content ct, string button1Content, string button2Content,
        Action<string>? Button1CheckFunc, Action<string>? Button2CheckFunc)
    {
        SetTitle(title);
        _input = Panel_Main.AddField("IF_String", "", 0, 35, 530);
        _input.Accepts = ct;
        ((Label)_input.Placeholder!).Text = EditorTexts.Say(placeHolderContent);
        _input.Focus();
        _hint = Panel_Main.AddWords("TB_Hint", "", 0, -35, 760);
        AddFootKey("Button1", button1Content, -1, () => Button1CheckFunc?.Invoke(_input.Text));
        AddFootKey("Button2", button2Content, 1, () => Button2CheckFunc?.Invoke(_input.Text));
    }

    /// <summary>Puts in a text that the next key overwrites.</summary>
    public void Suggest(string text) => _input.Replace(text);

    public void SetHintString(string str, Color color)
    {
        _hint.Text = EditorTexts.Say(str);
        _hint.Color = color;
        // Stops a fade that still runs from the last hint, so FadeOutHintString has to be called
        // after this method, not before.
        _fadePerSecond = 0;
        _hint.Object.SetActive(true);
    }

    /// <summary>
    /// Takes the speed from the present alpha: alpha 1 with a time of 0.5 gives 2 per second.
    /// </summary>
    public void FadeOutHintString(float time) => _fadePerSecond = _hint.Color.A / time;

    protected override void OnUpdate(float delta)
    {
        base.OnUpdate(delta);
        // At 0 the hint stands still. Otherwise its alpha sinks, and at 0 the hint is switched
        // off.
        if (_fadePerSecond == 0) return;
        _hint.Color = _hint.Color.WithAlpha(Math.Max(0, _hint.Color.A - (_fadePerSecond * delta)));
        _hint.Object.SetActive(_hint.Color.A > 0);
    }
}
