/*
 * Builds the rows of a rule list and keeps them in step with the list behind them. Show draws a
 * row for each rule and passes a fresh RuleRows to the fill function, whose calls to Number,
 * Numbers and Switch line up controls from left to right. Moving or deleting changes the list
 * itself and then draws all rows again.
 */
namespace OrvelCore;

/// <summary>One row of a list of rules. Each call puts the next control behind the piece's picture.</summary>
internal sealed class RuleRows(SceneObject row)
{
    public const float Height = 104;

    private const float Pitch = 172;

    private float _x = -620;

    public static SceneObject Add(SceneObject list, int index, ElementConfig piece, float iconX)
    {
        // The width of 100 is nominal, since the grid of the list sizes its cells.
        var row = list.AddPlate($"Row{index + 1}", 0, 0, 100, Height, Color.Hex("#1b3a50"));
        row.AddBox("Icon", iconX).Preview(PieceLooks.Of(piece), 84);
        return row;
    }

    /// <summary>Shows rules in their order, each with buttons that move and delete it.</summary>
    public static void Show<T>(SceneObject list, List<T> rules, Func<T, ElementConfig> pieceOf, Action<RuleRows, T>? fill)
    {
        list.RemoveAllChildren();
        foreach (var (i, rule) in rules.Index())
        {
            var row = Add(list, i, pieceOf(rule), -610);
            fill?.Invoke(new(row), rule);
            // Reversing two neighbours swaps them: in A, B, C the last row reverses two from index
            // 1, giving A, C, B. The first row has nothing above it, so its key is off.
            row.AddKey("BTN_MoveUp", "上移", 395, 0, 96, () => Change(() => rules.Reverse(i - 1, 2))).SetUsable(i > 0);
            row.AddKey("BTN_MoveDown", "下移", 497, 0, 96, () => Change(() => rules.Reverse(i, 2))).SetUsable(i + 1 < rules.Count);
            row.AddKey("BTN_Delete", "删除", 603, 0, 104, () => Change(() => rules.RemoveAt(i)), EditorParts.Red);
        }

        void Change(Action change)
        {
            change();
            // The keys hold the index their row was drawn with, so a changed list needs new rows.
            Show(list, rules, pieceOf, fill);
        }
    }

    public RuleRows Number(string name, string caption, int value, Action<int> store)
    {
        row.AddNumber(name, value, Next(caption), -17, Pitch - 20, store, "0");
        return this;
    }

    /// <summary>Numbers with blanks between them.</summary>
    public void Numbers(string name, string caption, List<int> values, Action<List<int>> store)
    {
        var field = row.AddField(
            name, string.Concat(values.Select(number => $"{number} ")), Next(caption), -17, Pitch - 20, isNumber: false);
        field.Changed += text =>
        {
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // One bad word keeps the whole text from being stored. An empty field passes, as there
            // is no word to fail, and stores an empty list.
            if (words.All(word => int.TryParse(word, out _))) store([.. words.Select(int.Parse)]);
            else field.Replace("5");
        };
    }

    public void Switch(string name, string caption, bool on, Action<bool> store) =>
        row.AddChoice(name, "启用", Next(caption), -17, Pitch - 20, on, store);

    private float Next(string caption)
    {
        // Moves on before placing, so the controls stand at -448, -276, -104 and so on.
        _x += Pitch;
        row.AddWords("Caption", caption, _x, 30, Pitch - 6, 21);
        return _x;
    }
}
