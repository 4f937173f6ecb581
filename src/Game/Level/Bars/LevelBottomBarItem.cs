namespace orvel.game;

/// <summary>The button of one booster: locked, to buy, or with the number that the player has.</summary>
public sealed class LevelBottomBarItem : Component, ITutorTarget
{
    private const int BoughtMoves = 5;
    private const float Asleep = 0.5f;
    private const float FadeSeconds = 0.4f;

    /// <summary>A usual move is over by then: a bar that pales with each of them would seem to blink.</summary>
    private const float UntilAsleep = 4;

    private float _busySeconds;

    public required PropsType type { get; init; }

    /// <summary>Covers the lock once the booster is unlocked.</summary>
    public required Image LockedBG { get; init; }

    /// <summary>Tells how many of a locked booster the player has already got.</summary>
    public required Image LockedHalfBG { get; init; }

    public required SceneObject numBg { get; init; }

    public required Label numText { get; init; }

    public required SceneObject plusIcon { get; init; }

    public required Image daojuImage { get; init; }

    /// <summary>It grows pale where no press counts for longer.</summary>
    public required CanvasGroup group { get; init; }

    public bool Show
    {
        get;
        set
        {
            field = value;
            UpdateView();
        }
    }

    public bool CanBeTaught => Show && IsUnlocked && Count > 0;

    private static UserModel? User => GameManager.Instance.User;

    private static bool IsReady => LevelController.Current is not { level: not null } play || play.IsOperatable(true);

    private bool IsUnlocked => PropConfig.Current.IsPropUnlock(type, User?.CurrMaxLevel ?? 0);

    private int Count => User?.GetProp(type, true) ?? 0;

    public void UpdateView()
    {
        Object.SetActive(Show);
        if (!Show) return;
        var isUnlocked = IsUnlocked;
        var count = Count;
        var extra = isUnlocked ? 0 : count - PropConfig.Current.GetPropInitNum(type);
        LockedBG.Object.SetActive(isUnlocked);
        LockedHalfBG.Object.SetActive(extra > 0);
        if (LockedHalfBG.Object.GetComponentInChildren<Label>(true) is { } label) label.Text = $"{extra}";
        daojuImage.Object.SetActive(isUnlocked);
        numBg.SetActive(isUnlocked && count > 0);
        plusIcon.SetActive(isUnlocked && count < 1);
        numText.Text = $"{count}";
    }

    public void OnCliked()
    {
        if (!Show) return;
        if (!IsUnlocked || !IsReady)
        {
            Refuse();
            return;
        }

        if (Count < 1)
        {
            // It would lie over the shop.
            LevelController.Current?.PutLessonAside();
            LevelBottomBar.Current?.CancelPropState();
            LevelScreens.BuyBooster(new((int)type, PropBuyInfo.InLevel));
        }
        else if (type == PropsType.Add5Moves)
        {
            AddMoves();
        }
        else if (LevelController.Current is { MustUsePropWhenShowTutor: true }
            && LevelBottomBar.Current is { activeProp: not PropsType.None })
        {
            // Put down again, it would end the lesson that wants it used.
            TutorManager.Instance.Remind();
        }
        else if (LevelController.Current is { CanUsePropWhenShowTutor: true } || !TutorManager.isTutorAct)
        {
            if (TutorManager.isTutorAct) TutorManager.Instance.TutoDone();
            LevelBottomBar.Current?.Press(this);
        }
    }

    protected override void OnUpdate(float delta)
    {
        _busySeconds = IsReady ? 0 : _busySeconds + delta;
        var step = delta / FadeSeconds;
        group.Alpha = Math.Clamp(group.Alpha + (_busySeconds < UntilAsleep ? step : -step), Asleep, 1);
    }

    /// <summary>A locked booster also tells from which level on there is one.</summary>
    private void Refuse()
    {
        EffectUtil.Refuse(Object);
        if (!IsUnlocked && PropConfig.Current.GetPropItemByEnum(type) is { UnlockLevel: > 0 } booster)
            PromptInfo.Current?.ShowPrompt(LangConfig.Current.GetLangByKey("level.title", booster.UnlockLevel));
    }

    private void AddMoves()
    {
        if (LevelController.Current is not { } play) return;
        if (play.level.moves >= LevelModel.MostMoves)
        {
            Refuse();
            return;
        }

        LevelBottomBar.Current?.PutDown();
        LevelController.Sound.PropButtonSelect();
        play.level.moves += BoughtMoves;
        play.levelLog.AddPropUsed(type, 1);
        GameManager.Instance.UseProp(type);
        DevTools.Current.Recorder?.TrackUsePropOperation(type, 0, 0);
        play.topBar?.PlayAdd5Animation(BoughtMoves, Object.Position);
    }
}
