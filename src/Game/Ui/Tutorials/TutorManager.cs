namespace orvel.game;

/// <summary>
/// Guides the player through levels step by step. Screens register what steps may point at and ask here what the player may
/// touch meanwhile.
/// </summary>
public sealed partial class TutorManager : Singleton<TutorManager>
{
    public const int SWAP_TYPE = 0;
    public const int SHOW_TYPE = 1;
    public const int BTN_TYPE = 2;
    public const int TRIGGER_TURN_END = 5;
    public const int MAP_SCENE = 0;
    public const int LEVEL_SCENE = 1;
    public const string TUTO_KEY = "tutoIndex";

    private readonly Dictionary<string, TutorObj> _activeDict = [];

    /// <summary>The open steps, the oldest first.</summary>
    private readonly List<TutorLayer> _tutoLayerList = [];

    private SceneObject? _tutoCanvas;

    /// <summary>A step is on screen.</summary>
    public static bool isTutorAct => IsInstantiated && Instance.isTutorActive;

    /// <summary>The level's tutorial has more to come, whether or not a step is on screen.</summary>
    public static bool isTutorExsitOrOver => IsInstantiated && Instance is { IsTutorOver: false, isTutorCvasExsit: true };

    /// <summary>False while the editor tries a level out: no step opens, and none ends.</summary>
    public bool active { get; set; } = true;

    public TutorSteps Steps { get; set; } = new([]);

    public bool isTutorActive => isTutorCvasExsit && _tutoCanvas!.ActiveSelf;

    public bool isTutorCvasExsit => _tutoCanvas.Exists();

    /// <summary>The step that is on screen.</summary>
    public TutorStep? OpenStep => _tutoLayerList is [var layer, ..] ? layer.step : null;

    /// <summary>The step that the running level is at; 0 for none.</summary>
    public int CurrentSceneTutor { get; set; }

    public bool IsTutorOver { get; set; }

    /// <summary>The only cells that the player may touch; all where there are none.</summary>
    public List<CellModel> CtrlList { get; } = [];

    public static void UnRegist(string keyStr)
    {
        if (IsInstantiated) Instance.UnRegister(keyStr);
    }

    /// <summary>Reads the steps and makes the canvas that all of them share. Whatever was there before is forgotten.</summary>
    public void Init()
    {
        Abandon();
        _activeDict.Clear();
        Steps = TutorSteps.Read();
        _tutoCanvas?.DestroyNow();
        _tutoCanvas = AssetUtility.InstantiatePrefab(TutorTemplates.CanvasPath);
        _tutoCanvas?.SetParent(Object, false);
        _tutoCanvas?.SetActive(false);
    }

    /// <summary>The player turns away from an open step, which comes again next time.</summary>
    public void Abandon()
    {
        foreach (var layer in _tutoLayerList.ToArray()) layer.Abandon();
    }

    public SceneObject? GetTutoCanvas() => _tutoCanvas;

    public void ResetCam()
    {
        _tutoCanvas?.GetComponent<Canvas>()!.Camera = Camera.Main;
        _tutoCanvas?.SetActive(true);
    }

    public void Register(string keyStr, TutorObj? obj)
    {
        if (obj != null) _activeDict[keyStr] = obj;
    }

    /// <summary>A screen goes, and with it an open step that speaks of it. That step comes again next time.</summary>
    public void UnRegister(string keyStr)
    {
        _activeDict.Remove(keyStr);
        foreach (var layer in _tutoLayerList.FindAll(layer => layer.step.actScene == keyStr)) layer.Abandon();
    }

    public TutorObj? GetTutorObj(string keyStr) => _activeDict.GetValueOrDefault(keyStr);

    public bool IsAllowMove(CellModel? cell) => cell == null || CtrlList.Count == 0 || CtrlList.Contains(cell);

    /// <summary>The player tries something else than what the open step asks for: whoever speaks hops.</summary>
    public void Remind()
    {
        if (isTutorActive) _tutoCanvas!.GetComponent<tutoBtn>()!.Remind();
    }

    /// <summary>None of the cells is pointed at.</summary>
    public bool CheckCellClickable(IReadOnlyList<CellModel> cells) => !cells.Any(CheckCellHighlight);

    /// <summary>The cell is pointed at.</summary>
    public bool CheckCellHighlight(CellModel cell) => _tutoLayerList.Exists(layer => layer.highlightPoses.Contains(cell.pos));

    /// <summary>The player has done what the open step asks for.</summary>
    public void TutoDone()
    {
        if (!active || _tutoLayerList is not [var layer, ..]) return;
        var type = layer.TutoDone();
        if (_tutoLayerList.Count == 0) AllTutoDone(type);
    }

    public static void AllTutoDone(int lastTutoType) =>
        LevelController.Current?.OnTutorFinished(lastTutoType == TutorLayer.DISPLAY_TYPE);

    /// <summary>For developers: whether every picture that a step names can be made, and a report.</summary>
    public bool CheckTutorImage(out string content)
    {
        content = string.Concat(Steps.All.Where(step => step.img.Length > 0 && AssetUtility.CreateTutorImage(step.img) == null)
            .Select(step => $"Index = {step.tutoIndex}, imageName = {step.img}\n"));
        if (content.Length > 0) return false;
        content = "Happy, All ImageName have resouce~";
        return true;
    }

    /// <summary>A layer has closed, in whatever way.</summary>
    internal void Forget(TutorLayer layer)
    {
        _tutoLayerList.Remove(layer);
        CtrlList.Clear();
    }
}
