using System.Globalization;

namespace OrvelCore;

/// <content>Any level for practice, by its number.</content>
public sealed partial class Window_LevelSelect
{
    private bool _isPractice;

    /// <summary>The back key went down over the note. It is heard when it comes up, and the note may be gone by then.</summary>
    private bool _isNoteLeft;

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
        BTN_EndPractice.Clicked += EndPractice;
    }

    public override bool GoBack()
    {
        if (!_isNoteLeft && !PracticeNote.IsActive) return false;
        _isNoteLeft = false;
        EndPractice();
        return true;
    }

    private void EndPractice()
    {
        World.Pointers.Focus(null);
        ChooseLevel(NextLevel);
    }

    private void ShowPracticeNote()
    {
        if (World.Input.Keys.Contains(Key.Escape)) _isNoteLeft = PracticeNote.IsActive;
        BTN_EndPractice.Object.SetActive(_isPractice);
        PracticeNote.SetActive(_isPractice || input.IsFocused);
    }

    private void InputEnd(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var level) && level > 0) ChooseLevel(level);
        input.Text = "";
    }
}
