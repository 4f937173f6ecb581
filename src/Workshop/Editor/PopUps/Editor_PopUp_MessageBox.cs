namespace OrvelCore;

/// <summary>A message with one or two buttons.</summary>
public sealed class Editor_PopUp_MessageBox : EditorPopUp
{
    /// <summary>More can't be read in the box, and one stroke may cut off every cell of a board.</summary>
    private const int MostComplaints = 3;

    /// <summary>Escape leaves it open.</summary>
    public bool NeedsAnswer { get; set; }

    public static void Tell(string title, string content)
    {
        var box = Open<Editor_PopUp_MessageBox>();
        box.InitWith(title, content, "确定", box.Dismiss);
    }

    public static Editor_PopUp_MessageBox Ask(string title, string content, Action confirmed)
    {
        var box = Open<Editor_PopUp_MessageBox>();
        box.InitWith(title, content, "确定", box.Dismiss + confirmed, "取消", box.Dismiss);
        return box;
    }

    /// <summary>Says why the level that was just saved can't be played. Where it can, something may follow.</summary>
    public static void TellFaults(LevelEditorEngine engine, Action? then = null) => engine.WhenChecked(engine.Faults(), faults =>
    {
        if (faults.Count > 0) Tell("已保存,但关卡有问题", Shortened(faults));
        else then?.Invoke();
    });

    public static string Shortened(List<string> complaints) => string.Join('\n', complaints.Count > MostComplaints
        ? complaints.Take(MostComplaints).Append($"(+{complaints.Count - MostComplaints})")
        : complaints);

    public override bool GoBack() => NeedsAnswer || base.GoBack();

    public void InitWith(
        string title, string content, string button1Content, Action? cb1, string? button2Content = null, Action? cb2 = null)
    {
        SetTitle(title);
        Panel_Main.AddWords("TB_Content", content, 0, 5, 760, 30).Rect.Height = 210;
        AddFootKey("Button1", button1Content, button2Content == null ? 0 : -1, cb1);
        if (button2Content != null) AddFootKey("Button2", button2Content, 1, cb2);
    }
}
