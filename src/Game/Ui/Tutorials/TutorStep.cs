namespace orvel.game;

/// <summary>One thing that a tutorial shows, and what the player does to go on.</summary>
public sealed class TutorStep(CustomJSONObject row)
{
    public const int SWAP_TYPE = 0;
    public const int PRESS_TYPE = 3;
    public const int USE_PROP = 4;
    private const int AfterMoves = 5;
    private const int StepsOfRun = 100;

    private readonly int _moves = row.GetInt("trigger", 0) == AfterMoves ? row.GetInt("tiggermove", 0) : 0;

    public int tutoIndex { get; } = row.GetInt("tutoIndex", 0);

    /// <summary>The step that follows; the run is over where it belongs to another hundred.</summary>
    public int nextIndex { get; } = row.GetInt("nextIndex", 0);

    public int Level { get; } = row.GetInt("actLv", 0) + 1;

    /// <summary>The screen that it speaks of, by the name under which it is registered.</summary>
    public string actScene { get; } = row.GetString("actScene", "");

    /// <summary>The next step follows at once.</summary>
    public bool ChainsOn { get; } = row.GetInt("actNext", 0) > 0;

    public int tutoType { get; } = row.GetInt("tutoType", 0);

    public IReadOnlyList<GridPosition> hightCells { get; } = Cells(row, "hightCells");

    public IReadOnlyList<GridPosition> ctrlCells { get; } = Cells(row, "ctrlCells");

    /// <summary>What it lifts out of the dark.</summary>
    public IReadOnlyList<string> gameObjNames { get; } = [.. row.Get("gameObjNames")!.list!.Select(name => name!.s)];

    public int introPos { get; } = row.GetInt("introPos", 0);

    /// <summary>Key of the text.</summary>
    public string desc { get; } = row.GetString("desc", "");

    public bool EndsRun => tutoIndex / StepsOfRun != nextIndex / StepsOfRun;

    /// <summary>Whether it comes after so many moves; the start box counts as less than none.</summary>
    public bool IsDue(int made) => _moves == 0 ? made <= 0 : made == _moves;

    private static GridPosition[] Cells(CustomJSONObject row, string key) =>
        [.. row.Get(key)!.list!.Select(pair => new GridPosition(pair!.list![0]!.i, pair.list[1]!.i))];
}
