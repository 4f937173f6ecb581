/*
 * Gives scripts steps to open the level editor, paint on its board and fill in its fields.
 * Painting turns cells into screen pixels through PixelsOf and hands them to a WorldDriver as a
 * tap or a drag. Filling clicks the target first and then types into whatever field has the focus.
 */
namespace orvel.game;

/// <summary>What scripts may do in the level editor.</summary>
public sealed class EditorScriptSteps : ScriptStepBook
{
    protected override string Help => """
          editor                   go to the level editor
          paint ROW,COL [ROW,COL]  click a cell of the edited board, or drag from it to another
          fill TARGET TEXT         click a field and type this in place of what it holds
        """;

    protected override void AddTo(ScriptSteps steps)
    {
        steps.Add("editor", _ => GoToEditor());
        steps.Add("paint", words => words switch
        {
            [var cell] => new WorldDriver(World.Current).Tapping(PixelsOf(cell)),
            [var from, var to] => new WorldDriver(World.Current).Dragging(PixelsOf(from), PixelsOf(to)),
            _ => throw new ArgumentException("It needs one cell or two."),
        });
        // The remaining words are joined with single spaces, so the text may consist of several.
        steps.Add("fill", words => words.Count > 1
            ? Fill(words[0], string.Join(' ', words.Skip(1)))
            : throw new ArgumentException("It needs a field and a text."));
    }

    private static IEnumerator<Wait?> GoToEditor()
    {
        GameManager.Instance.GotoLevelEditorScene();
        yield return Wait.Until(() => !GameManager.Instance.HasProgressScene);
    }

    private static IEnumerator<Wait?> Fill(string target, string text)
    {
        // Passes on each wait of the click, so the focus is looked up after the click has
        // finished.
        for (var press = WindowScriptSteps.Press(target); press.MoveNext();) yield return press.Current;
        var field = World.Current.Pointers.Focused?.GetComponent<InputField>() ?? throw new ArgumentException("It is no field.");
        // With everything selected, the typed text replaces the old content.
        field.SelectAll();
        World.Current.Input.Type(text);
        yield return null;
    }

    /// <summary>
    /// Row comes first in the text but is the y coordinate: 2,5 becomes the local point (5, 2, 0).
    /// </summary>
    private static Vector2 PixelsOf(string cell)
    {
        var board = World.Current.Scenes.FindComponent<EditorBoard>() ?? throw new ArgumentException("The editor is not open.");
        return cell.Split(',') is [var row, var col]
            ? Camera.Main!.WorldToScreen(board.Object.LocalToWorld(new(Number(col), Number(row), 0)))
            : throw new ArgumentException("A cell is written as ROW,COL.");
    }
}
