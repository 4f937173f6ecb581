namespace orvel.game;

/// <summary>Shows developers the latest error over everything else.</summary>
public sealed class ErrorBox : Component
{
    public const string TemplatePath = "ErrorBox";

    /// <summary>The one that is open.</summary>
    public static ErrorBox? current => SingleObject.Get<ErrorBox>();

    public ScrollView scrollText { get; set; } = null!;

    public Label textError { get; set; } = null!;

    /// <summary>Shows a text from its beginning.</summary>
    public void Show(string error)
    {
        textError.Text = error;
        textError.Rect.Height = textError.PreferredHeight;
        scrollText.NormalizedPosition = new(0, 1);
    }

    public void Hide() => Object.Destroy();
}
