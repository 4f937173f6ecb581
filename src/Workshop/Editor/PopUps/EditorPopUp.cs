namespace OrvelCore;

/// <summary>A window of the editor that lies over the others. Its opener fills it right away.</summary>
public abstract class EditorPopUp : UI_WindowBase
{
    private Button? _confirms;

    protected SceneObject Panel_Main => Object.FindBelow("Panel_Main")!;

    /// <summary>The height at which its buttons stand.</summary>
    protected float Foot => 56 - (Panel_Main.GetUiRect().Height / 2);

    public static T Open<T>() where T : UI_WindowBase => UI_Manager.Instance.OpenPopUp<T>(typeof(T).Name)!;

    public void Dismiss() => Leave();

    public override bool GoBack()
    {
        Dismiss();
        return true;
    }

    /// <summary>Enter does what the green button does, once the fields have taken what was typed in this frame.</summary>
    protected override void OnLateUpdate(float delta)
    {
        base.OnLateUpdate(delta);
        if (_confirms is { } button
            && !IsLeaving
            && UI_Manager.Instance.TopPopUp == Object
            && World.Input.Keys.Contains(Key.Enter))
        {
            Press(button);
        }
    }

    protected void SetTitle(string title) => Panel_Main.Find("TB_Title")!.GetComponent<Label>()!.Text = EditorTexts.Say(title);

    /// <summary>
    /// One of the buttons at its foot: left for -1, right for 1. The one that confirms is green wherever it stands.
    /// </summary>
    protected Button AddFootKey(string name, string text, int side, Action? click)
    {
        var isConfirming = text == "确定";
        var key = Panel_Main.AddKey(name, text, side * 140, Foot, 250, click, isConfirming ? EditorParts.Green : null);
        if (isConfirming) _confirms = key;
        return key;
    }
}
