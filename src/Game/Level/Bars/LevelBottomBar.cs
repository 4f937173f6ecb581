namespace orvel.game;

/// <summary>The boosters that can be used on the board. A pressed one is aimed: the next touch of a cell uses it there.</summary>
public sealed class LevelBottomBar : Component
{
    private const float HighlightDepth = -22;

    private readonly Dictionary<PropsType, LevelBottomBarItem> _items = [];
    private SceneObject? _activeHolo;

    public static LevelBottomBar? Current =>
        World.CurrentOrNull is { } world && world.TryGetSingle<LevelBottomBar>(out var bar) ? bar : null;

    /// <summary>Says what the aimed booster does.</summary>
    public SceneObject? PropIntroBox { get; set; }

    public Label? PropContent { get; set; }

    /// <summary>Darkens the bar but for the booster that is aimed.</summary>
    public SceneObject? PropMask { get; set; }

    public required StandingPlate Standing { get; init; }

    /// <summary>The booster that is aimed.</summary>
    public PropsType activeProp { get; private set; }

    private static LevelController? Play => LevelController.Current;

    public void Init()
    {
        PropMask?.SetActive(false);
        PropIntroBox?.SetActive(false);
        _items.GetValueOrDefault(PropsType.Spoon)?.Show = true;
        OnPropsChanged(null);
    }

    public SceneObject? GetItem(PropsType type) => _items.GetValueOrDefault(type)?.Object;

    /// <summary>Aims a booster; a second press takes it back.</summary>
    public void Press(LevelBottomBarItem item)
    {
        if (Play is not { } play || !play.IsOperatable(true)) return;
        LevelController.Sound.PropButtonSelect();
        if (activeProp != PropsType.None)
        {
            CancelPropState();
            return;
        }

        if (!TutorManager.isTutorAct)
        {
            play.board?.gridMaskForUseProp.Object.SetActive(true);
            play.board?.gridMaskForUseProp.Show(item.type);
            PropMask?.SetActive(true);
            PropMask?.SiblingIndex = int.MaxValue;
            item.Object.SiblingIndex = int.MaxValue;
        }

        play.CancelTouch();
        activeProp = item.type;
        if (EffectController.Current is { } effects)
        {
            _activeHolo = effects.ShowEffectAndDestroy(
                "Effects/Particle/item_highlight/item_highlight", PlaceOfGlow(effects.uiEffectsHolder, item.Object),
                parent: effects.uiEffectsHolder);
        }

        var notice = GetPropNoticeText(item.type);
        if (PropContent != null) PropContent.Text = notice;
        PropIntroBox?.SetActive(notice.Length > 0);
    }

    /// <summary>Takes a touch of the board for the aimed booster. Returns whether it did.</summary>
    public bool UsingProps(CellModel? cell)
    {
        if (activeProp == PropsType.None || Play is not { } play) return false;
        if (TutorManager.isTutorAct && !play.CanUsePropWhenShowTutor) return false;
        if (cell == null)
        {
            if (play.MustUsePropWhenShowTutor) return false;
            CancelPropState();
            return true;
        }

        if (play.MustUsePropWhenShowTutor && !TutorManager.Instance.CheckCellHighlight(cell)) return false;
        if (play.CanUsePropWhenShowTutor && TutorManager.isTutorAct) TutorManager.Instance.TutoDone();
        OnPropsUse(cell);
        return true;
    }

    /// <summary>Uses the aimed booster on a cell that accepts it. One that does not costs nothing.</summary>
    public void OnPropsUse(CellModel? curCell)
    {
        if (curCell != null && curCell.CanUseProp(activeProp) && Engine.Instance.UseProps(activeProp, curCell))
        {
            GameManager.Instance.UseProp(activeProp);
            DevTools.Current.Recorder?.TrackUsePropOperation(activeProp, curCell.row, curCell.col);
        }
        else if (GetItem(activeProp) is { } button)
        {
            EffectUtil.Refuse(button);
        }

        CancelPropState();
    }

    /// <summary>Puts an aimed booster down. Returns whether there was one.</summary>
    public bool PutDown()
    {
        if (activeProp == PropsType.None) return false;
        CancelPropState();
        return true;
    }

    public void CancelPropState()
    {
        Play?.board?.gridMaskForUseProp.Hide();
        activeProp = PropsType.None;
        PropMask?.SetActive(false);
        PropIntroBox?.SetActive(false);
        if (_activeHolo.Exists()) AssetUtility.PoolDestroy(_activeHolo);
        _activeHolo = null;
    }

    /// <summary>No booster has a text yet; the box stays away without one.</summary>
    public static string GetPropNoticeText(PropsType type) => "";

    protected override void OnCreated()
    {
        World.SetSingle(this);
        foreach (var item in Object.GetComponentsInChildren<LevelBottomBarItem>(true)) _items[item.type] = item;
        ModelBinder.BindProp(nameof(ModelPropKey.UserProps), OnPropsChanged);
    }

    protected override void OnDestroyed()
    {
        if (Current == this) World.RemoveSingle<LevelBottomBar>();
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserProps), OnPropsChanged);
    }

    /// <summary>The booster moves when the window changes its shape, and its glow with it.</summary>
    protected override void OnLateUpdate(float delta)
    {
        if (_activeHolo.Exists() && GetItem(activeProp) is { } button)
            _activeHolo.LocalPosition = PlaceOfGlow(_activeHolo.Parent!, button);
    }

    private static Vector3 PlaceOfGlow(SceneObject holder, SceneObject button) =>
        holder.WorldToLocal(button.Position) with { Z = HighlightDepth };

    private void OnPropsChanged(object? value)
    {
        foreach (var item in _items.Values) item.UpdateView();
    }
}
