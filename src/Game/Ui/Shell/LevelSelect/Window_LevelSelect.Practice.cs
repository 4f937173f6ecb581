using System.Globalization;

namespace OrvelCore;

/// <content>Any level for practice, by its number.</content>
public sealed partial class Window_LevelSelect
{
    private bool _isPractice;

    /// <summary>Takes the number of another level.</summary>
    public InputField input { get; set; } = null!;

    /// <summary>Says what practice is, from the first touch of the field until the next level is offered again.</summary>
    public SceneObject PracticeNote { get; set; } = null!;

    /// <summary>On the note: back to the next level.</summary>
    public Button BTN_EndPractice { get; set; } = null!;

    private void InitPractice()
    {
        input.Ended += InputEnd;
        if (GameConfig.Instance.levelIdList is [var first, .., var last]) ((Label)input.Placeholder!).Text = $"{first}-{last}";
        BTN_EndPractice.Clicked += () =>
        {
            World.Pointers.Focus(null);
            ChooseLevel(NextLevel);
        };
    }

    private void ShowPracticeNote()
    {
        BTN_EndPractice.Object.SetActive(_isPractice);
        PracticeNote.SetActive(_isPractice || input.IsFocused);
    }

    private void InputEnd(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var level) && level > 0) ChooseLevel(level);
        input.Text = "";
    }
}
