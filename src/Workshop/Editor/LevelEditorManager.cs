namespace orvel.game;

/// <summary>What the editor keeps from one visit to the next, and the beat to which its marks blink.</summary>
public sealed class LevelEditorManager : Singleton<LevelEditorManager>
{
    private const int Frames = 99999;

    private int _timer;

    /// <summary>On only while the editor's scene is there.</summary>
    public static bool IsInLevelEditorMode
    {
        get => DevTools.Current.IsInLevelEditorMode;
        set => DevTools.Current.IsInLevelEditorMode = value;
    }

    public SeedConfig? CurrentModifySeedConfig { get; set; }

    /// <summary>The level that the editor opens when it comes up: the one that was just played from it. 0 for none.</summary>
    public int LevelToOpen { get; set; }

    public int GetTimer() => _timer;

    public CellConfig? GetCellConfig(int row, int col) => CurrentModifySeedConfig?.grids[0].cells[row][col];

    public CollectionConfig? GetCollectionConfig(int row, int col) =>
        CurrentModifySeedConfig?.grids[0].collections.Find(hidden => hidden.row == row && hidden.col == col);

    protected override void OnUpdate(float delta) => _timer = (_timer + 1) % Frames;
}
