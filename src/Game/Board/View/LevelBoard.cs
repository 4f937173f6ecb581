namespace orvel.game;

/// <summary>
/// Everything that shows a level's boards: their views, the camera that looks at them, masks, frame and effects. It is made
/// from the template "Level/Board"; cells are its units, and its size is the size of a cell in the world.
/// </summary>
public sealed class LevelBoard : Component
{
    private readonly Dictionary<int, Grid> _grids = [];

    /// <summary>The boards of the scene that is open.</summary>
    public static LevelBoard? Current =>
        World.CurrentOrNull is { } world && world.TryGetSingle<LevelBoard>(out var board) ? board : null;

    public required SceneObject gridsHolder { get; init; }

    public required GridCamera gridCamera { get; init; }

    public required GridMask gridMask { get; init; }

    public required GridMaskForUseProp gridMaskForUseProp { get; init; }

    public required GridBorder gridBorder { get; init; }

    public required GridBorderFixed gridBorderFixed { get; init; }

    public required EffectController effects { get; init; }

    /// <summary>The level that is shown; there from <see cref="Open"/> on.</summary>
    public LevelModel level { get; private set; } = null!;

    /// <summary>World units a cell.</summary>
    public float boardScale => Object.LocalScale.X;

    /// <summary>Where skeletons run, in the world; everywhere while nobody has said.</summary>
    public Rect? visibilityRange { get; set; }

    /// <summary>The view of the board that is played.</summary>
    public Grid currGridView => _grids[level.currentGrid!.id];

    /// <summary>
    /// Shows the level of an engine and lets the engine show through it. The camera stands at the board's first point; put the
    /// main camera below <see cref="GridCamera.cameraHolder"/> before where boards are larger than the screen.
    /// </summary>
    public void Open(Engine engine)
    {
        level = engine.level;
        foreach (var board in level.grids)
        {
            if (AssetUtility.InstantiatePrefab("Level/Grid/Grid") is not { } made) return;
            made.SetParent(gridsHolder, false);
            var view = made.GetComponent<Grid>()!;
            view.scene = this;
            view.collider!.Offset = new((board.colSpan - 1) / 2f, (board.rowSpan - 1) / 2f);
            view.collider.Enabled = board == level.currentGrid;
            view.model = board;
            _grids[board.id] = view;
        }

        var current = level.currentGrid!;
        gridCamera.Init(current, boardScale);
        gridMask.Init();
        gridMaskForUseProp.Init(current);
        gridBorder.Init(current);
        gridBorderFixed.Init(current);
        gridCamera.LookAtGridInitPoint(current);

        if (SoundManager.Instance is { } sounds) engine.sounds = sounds;
        engine.currGridView = currGridView;
        engine.effects = effects;
        engine.camera = gridCamera;
        engine.mask = gridMask;
    }

    public Grid? GetGridViewById(int id) => _grids.GetValueOrDefault(id);

    protected override void OnCreated() => World.SetSingle(this);

    protected override void OnDestroyed()
    {
        if (Current == this) World.RemoveSingle<LevelBoard>();
    }
}
