namespace orvel.game;

/// <content>From the first frame to the player's first move.</content>
public sealed partial class LevelController
{
    /// <summary>The name under which tutorials find the parts of a level's screen.</summary>
    public const string TUTOR_LEVEL_NAME = "level";

    private const double BeforeTargets = 0.9;
    private const double BeforeMoves = 1;
    private const double BeforeFairy = 0.1;
    private const double FairyLeaves = 2;

    private ComboAnim? _comboAnim;

    /// <summary>The preview of the targets has gone: play begins, after a tour of a large board.</summary>
    public void LevelDoStart()
    {
        if (IntroduceObstacle()) return;
        if (board is not { } shown)
        {
            // Nobody sees the tour, so play begins where it would end.
            Grid.cameraInfo.curCameraTarget = Math.Abs(Grid.cameraSequenceLevelBegin[^1]);
            Grid.activeRange = Grid.cameraInfo.GetCurrentSegment().cellRangeBelongToThisPoint;
            if (Grid.cameraInfo.HasPreview) Grid.OnCameraMoveFinished();
            StartRoutine(BeginPlay());
            return;
        }

        RegistCameraMove(shown.gridCamera);
        if (!Grid.cameraInfo.HasPreview)
        {
            StartRoutine(BeginPlay());
            return;
        }

        shown.gridCamera.MoveCompleteEvent += OnTourOver;
        shown.gridCamera.LookAtSequenceExceptFirst(Grid.cameraSequenceLevelBegin);
    }

    /// <summary>The preview of the targets slides out: the fairy leaves, curtains open, and the bars take their places.</summary>
    public void OnLevelPreviewMoveOut()
    {
        if (bgHolder?.Find("fairyEnter") is { } fairy)
        {
            fairy.ShowSpineAnim("enter2");
            fairy.Destroy(FairyLeaves);
        }

        foreach (var curtain in bgHolder?.Find("CurtainView")?.Children ?? []) curtain.ShowSpineAnim("open");
        if (topBar is not { } bar) return;
        After(BeforeTargets, bar.ShowTargets);
        After(BeforeMoves, bar.ShowMoves);
    }

    /// <summary>A tutorial has ended: boosters that waited for it are placed, otherwise the hints begin.</summary>
    public void OnTutorFinished(bool startGuide)
    {
        GameDebug.Log("LevelController OnTutorFinished");
        if (!engine.isRoundEnded || !startGuide || TutorManager.Instance.CheckHasNextTutorial(TutorManager.LEVEL_SCENE, level.id))
            return;
        if (!UseStartProps()) StartGuideActions();
    }

    protected override void OnFirstFrame()
    {
        engine.InitAllTargetFinders();
        PlayStep = LevelPlayStep.Start;
        Recorder?.StartTrackGamePlay(level);
        if (board is not { } shown)
        {
            LevelDoStart();
            return;
        }

        DevTools.Current.StretchBegins?.Invoke(nameof(SceneType.PlayScene));
        UpdateActiveRange();
        RegisterForTutorials();
        _comboAnim = AssetUtility.CreateComboAnim();
        _comboAnim?.Object.SetParent(shown.effects.gridEffectsHolder, false);
        _comboAnim?.Object.SetActive(false);
        LevelScreens.ShowTargets();
        After(BeforeFairy, LetFairyEnter);
        EventManager.ExecuteEvent(LEVEL_OPENED_EVENT);

        // The curtain tells when it has uncovered a level. On the way from the level select there is none.
        if (LoadingTips.IsLoading) return;
        Game.OnLevelSeen();
        EventManager.ExecuteEvent(ProgressScene.LEVEL_SCENE_WALLPAPER_HIDED);
    }

    private void LetFairyEnter()
    {
        if (bgHolder?.Find("fairyEnter") is not { } fairy) return;
        fairy.SetActive(true);
        fairy.ShowSpineAnim("enter1");
        fairy.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
    }

    private void RegisterForTutorials()
    {
        var parts = new TutorObj(TUTOR_LEVEL_NAME);
        if (topBar is { } bar)
        {
            parts.AddObject(nameof(LevelPart.moves), bar.GetMoveTextObj());
            parts.AddObject(nameof(LevelPart.target), bar.GetTargetObj());
        }

        if (bottomBar?.GetItem(PropsType.Spoon) is { } spoon) parts.AddObject(nameof(LevelPart.propSpoon), spoon);
        TutorManager.Instance.Register(TUTOR_LEVEL_NAME, parts);
    }

    private void OnTourOver(Vector3 position)
    {
        board!.gridCamera.MoveCompleteEvent -= OnTourOver;
        StartRoutine(BeginPlay());
    }

    /// <summary>The board settles in a first move of its own; only then does the player come in.</summary>
    private IEnumerator<Wait?> BeginPlay()
    {
        yield return null;
        Game.OnLevelSeen();
        engine.Run();
        PlayStep = LevelPlayStep.Playing;
        EventManager.ExecuteEvent(LEVEL_DOSTART_EVENT);
    }
}
