namespace OrvelCore;

/// <summary>One line that the player should know.</summary>
public sealed class PopUp_Tips : UI_WindowBase
{
    public const string NAME = "PopUp_Tips";

    public Label txtTip { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    /// <summary>Opens it with the text of a key.</summary>
    public static void Show(string key, params object?[] arguments)
    {
        if (UI_Manager.Instance.OpenPopUp<PopUp_Tips>(NAME) is { } tips)
            tips.setTipsString(LangConfig.Current.GetLangByKey(key, arguments));
    }

    public void setTipsString(string tips) => txtTip.Text = tips;

    public override void Init() => CloseButton.Clicked += Leave;

    public override bool GoBack() => Press(CloseButton);
}
