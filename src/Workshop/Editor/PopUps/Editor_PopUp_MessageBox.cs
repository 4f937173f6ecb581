namespace OrvelCore;

/// <summary>A message with one or two buttons.</summary>
public sealed class Editor_PopUp_MessageBox : EditorPopUp
{
    public static void Tell(string title, string content)
    {
        var box = Open<Editor_PopUp_MessageBox>();
        box.InitWith(title, content, "确定", box.Dismiss);
    }

    public static void Ask(string title, string content, Action confirmed)
    {
        var box = Open<Editor_PopUp_MessageBox>();
        box.InitWith(title, content, "确定", (Action)box.Dismiss + confirmed, "取消", box.Dismiss);
    }

    public void InitWith(
        string title, string content, string button1Content, Action? cb1, string? button2Content = null, Action? cb2 = null)
    {
        SetTitle(title);
        Panel_Main.AddWords("TB_Content", content, 0, 5, 760, 30).Rect.Height = 210;
        AddFootKey("Button1", button1Content, button2Content == null ? 0 : -1, cb1);
        if (button2Content != null) AddFootKey("Button2", button2Content, 1, cb2);
    }
}
