namespace orvel.game;

/// <summary>Shows one target of a level: its icon, how many are still missing, and a tick once it is met.</summary>
public sealed class Require : Component
{
    private readonly TargetCollectEffect _targetCollectEffect = new();
    private Func<int>? _way;
    private int _stepsShown;

    // Parts of the widget; all but the place of the icon may be missing.
    public SceneObject? complete { get; set; }

    public SceneObject? uncomplete { get; set; }

    public Label? numLabel { get; set; }

    public Image? numBg { get; set; }

    /// <summary>Holds the icon and gives its size.</summary>
    public required UiRect itemRender { get; set; }

    /// <summary>The icon.</summary>
    public SceneObject? itemSpine { get; private set; }

    /// <summary>The number that is shown.</summary>
    public int num
    {
        get;
        set
        {
            field = value;
            UpdateNum();
        }
    }

    public bool ShowNum
    {
        get;
        set
        {
            field = value;
            UpdateNum();
        }
    }

    public bool Completed
    {
        get;
        set
        {
            field = value;
            UpdateMarks();
        }
    }

    /// <summary>Whether the marks for met and missed targets are used.</summary>
    public bool ShowCompleted
    {
        get;
        set
        {
            field = value;
            UpdateMarks();
        }
    }

    private bool ShowsTick => ShowCompleted && Completed;

    /// <param name="board">Where the target is to be met; without it, it is counted as the bar above the board does.</param>
    public void InitView(RequireType type, TargetModel target, GridModel? board = null)
    {
        itemSpine?.Destroy();
        itemSpine = TargetIcon.CreateTargetSpine(target, itemRender.Object, itemRender.Width);
        _targetCollectEffect.SetView(itemSpine, type == RequireType.LevelTopBar ? TargetIcon.TypeOf(target) : TargetType.None);

        // The climber has no marks: it faces the board, and is grey where it has not arrived.
        if (IsLollipop(target) && itemSpine.GetComponentInChildren<SkeletonRenderer>() is { } climber)
        {
            climber.FlipX = type == RequireType.LevelTopBar;
            climber.Grey = type == RequireType.LevelFailed && !target.isComplete ? 1 : 0;
        }

        Completed = type is RequireType.LevelFailed or RequireType.LevelAddFive && target.isComplete;
        ShowCompleted = type == RequireType.LevelAddFive || (type == RequireType.LevelFailed && !IsLollipop(target));
        ShowNum = type switch
        {
            RequireType.LevelTopBar => !IsLollipop(target),
            RequireType.LevelFailed or RequireType.LevelStartPreview => false,
            _ => !target.isDynamic || target.numReq > 0,
        };
        _way = board == null ? LevelTopBar.Current?.WidgetOf(target)?._way : GoalWay.To(target, board);
        num = type == RequireType.LevelRequirePreview ? target.numReq : target.GetRemainNum();
        if (type == RequireType.LevelAddFive) ShowProgress(target);
    }

    /// <summary>How far from the icon's middle pieces land, in world units.</summary>
    public Vector3 GetCollectFlyTargetOffset() => _targetCollectEffect.targetType switch
    {
        TargetType.CupCake => new(0.2f, 0, 0),
        TargetType.Waffle => new(0.1f, -0.1f, 0),
        TargetType.Alternater => new(0.2f, -0.1f, 0),
        TargetType.Button => new(0, -0.1f, 0),
        TargetType.Umbrella => new(0.15f, -0.11f, 0),
        TargetType.Bear => new(-0.02f, -0.22f, 0),
        TargetType.Table => new(0.2f, 0.05f, 0),
        TargetType.CuckooClock => new(0.2f, 0.04f, 0),
        TargetType.Clock => new(0.06f, -0.06f, 0),
        _ => Vector3.Zero,
    };

    /// <summary>A piece has landed.</summary>
    public void ShowCollectAnimAndPlaySound()
    {
        _targetCollectEffect.ShowAnimCollected();
        LevelController.Sound.CollectElement();
    }

    public void ShowParticleEffect(string name, float destroyDelay)
    {
        if (EffectController.Current is not { uiEffectsHolder: { } holder } effects) return;
        effects.ShowEffectAndDestroy(
            name, holder.WorldToLocal(itemRender.Object.Position) with { Z = 0 }, duration: destroyDelay, parent: holder);
    }

    /// <summary>The tick takes the number's place.</summary>
    public void ShowCompleteAnim(TargetModel target)
    {
        Completed = true;
        ShowNum = false;
        if (!IsLollipop(target)) ShowCompleted = true;
        if (complete is not { } tick) return;
        tick.LocalScale = new(2, 2, 1);
        tick.RunActions(new KKScaleTo(0.2f, 0.8f, 0.8f, 1), new KKScaleTo(0.2f, 1.2f, 1.2f, 1), new KKScaleTo(0.1f, 1, 1, 1));
    }

    /// <summary>More has come of what was met.</summary>
    public void TakeTickBack()
    {
        Completed = false;
        ShowCompleted = false;
        ShowNum = true;
    }

    /// <summary>Icon and number change sides.</summary>
    public void ReverseUI()
    {
        foreach (var part in Object.Children) part.UiRect?.AnchoredPosition *= new Vector2(-1, 1);
    }

    protected override void OnUpdate(float delta)
    {
        if (_way != null && _stepsShown != _way()) UpdateNum();
    }

    private static bool IsLollipop(TargetModel target) =>
        target is { type: ItemType.Element, subType: (int)ElementType.Lollipop };

    private void ShowProgress(TargetModel target)
    {
        if (numLabel == null) return;
        numLabel.Text = target.isComplete
            ? $"<color=#178100FF>{target.numElim}</color><color=#8b4506ff>/{target.numReq}</color>"
            : LangConfig.Current.GetLangByKey("TextLeftNum", "#da1e1eff", Missing(target.GetRemainNum()));
    }

    /// <summary>A goal whose way has been walked still has to be counted itself.</summary>
    private int Missing(int goals) => _way == null ? goals : Math.Max(1, _way());

    private void UpdateNum()
    {
        if (numLabel != null)
        {
            _stepsShown = _way?.Invoke() ?? 0;
            if (ShowNum) numLabel.Text = $"{(num > 0 ? Missing(num) : 0)}";
            numLabel.Object.SetActive(ShowNum && !ShowsTick);
        }

        numBg?.Object.SetActive(ShowNum);
    }

    private void UpdateMarks()
    {
        complete?.SetActive(ShowsTick);
        uncomplete?.SetActive(ShowCompleted && !Completed);
        if (ShowsTick) numLabel?.Object.SetActive(false);
    }
}
