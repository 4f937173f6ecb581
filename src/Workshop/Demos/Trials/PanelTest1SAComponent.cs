namespace OrvelCore;

/// <summary>A panel of a trial layout, which knows its parts until it is told to forget them.</summary>
public sealed class PanelTest1SAComponent : Component
{
    public const string NAME = nameof(PanelTest1SAComponent);

    public UiRect? Image { get; set; }

    public Graphic? Button { get; set; }

    public UiRect? Button1 { get; set; }

    public Label? Text { get; set; }

    public SceneObject? ChildPanel { get; set; }

    public static void ShowLog(string content) => Log.Info($"[ {NAME}:]{content}");

    public void ClearUIComponents()
    {
        Image = null;
        Button = null;
        Button1 = null;
        Text = null;
        ChildPanel = null;
    }
}
