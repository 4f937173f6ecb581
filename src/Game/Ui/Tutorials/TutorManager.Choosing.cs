namespace orvel.game;

/// <content>Which step is due.</content>
public sealed partial class TutorManager
{
    private int _startResetIndex;

    private static UserModel? User => GameManager.Instance.User;

    /// <summary>Opens the step that is due. Returns whether there is one.</summary>
    /// <param name="moves">Moves made in the level; below 0 in its start box.</param>
    public bool CheckActive(int currentScene, float delay, int currentSceneLv, int moves, bool firstCheckInLevel)
    {
        // Between two levels the marker still tells of the one before.
        if (moves < 0 && Steps.Find(CurrentSceneTutor)?.Level != currentSceneLv) CurrentSceneTutor = 0;
        if (Pending(currentScene, currentSceneLv) is not { } pending) return false;
        if (firstCheckInLevel) _startResetIndex = pending.resetIndex;
        var goesOn = CurrentSceneTutor == pending.resetIndex || CurrentSceneTutor == LevelController.Current?.InLvTutorIndex;
        var step = goesOn ? pending : Steps.Find(pending.resetIndex);

        // The box that offers another try stands in the level's scene, over a board that is done with.
        if (moves < 0 && step is { IsInLevel: true }) return false;
        HashSet<TutorStep> tried = [];
        while (step != null && tried.Add(step) && step.IsDue(moves) && Fits(step, currentScene, currentSceneLv) is { } screen)
        {
            if (Open(screen, step, delay)) return true;
            if (step.EndsRun) return false;

            // Passed over for this attempt only: the player's document does not hear of it.
            MoveTo(step.nextIndex);
            step = Steps.Find(step.nextIndex);
        }

        return false;
    }

    /// <summary>Whether the run that the level began with has more to teach.</summary>
    public bool CheckHasNextTutorial(int currentScene, int currentSceneLv) =>
        Pending(currentScene, currentSceneLv)?.resetIndex == _startResetIndex;

    /// <summary>Opens the step that the player's document points at, whether or not it is due.</summary>
    public void ActiveNext(float delay)
    {
        if (User is { } user && Steps.Find(user.TutorIndex) is { } step && GetTutorObj(step.actScene) is { } screen)
        {
            Open(screen, step, delay);
        }
    }

    internal void MoveTo(int tutoIndex)
    {
        CurrentSceneTutor = tutoIndex;
        LevelController.Current?.InLvTutorIndex = tutoIndex;
    }

    private TutorStep? Pending(int scene, int level)
    {
        if (!active || !LevelSetConfig.Current.OpenTutor || !GameConfig.Instance.enableTutor) return null;
        if (CurrentSceneTutor == 0)
        {
            if (scene == MAP_SCENE && GameManager.Instance.isLevelScene) return null;
            CurrentSceneTutor = scene == LEVEL_SCENE ? Steps.FirstOf(true, level - 1) : Steps.FirstOf(false, level);
        }

        var isNew = User is { } user && !user.IsTutorPassed(level) && level >= user.CurrMaxLevel;
        var isWanted = isNew || GameConfig.Instance.debugTutor || GameManager.Instance.IsTryingLevel;
        return CurrentSceneTutor != 0 && isWanted ? Steps.Find(CurrentSceneTutor) : null;
    }

    /// <summary>The screen of a step that belongs to this level; none otherwise.</summary>
    private TutorObj? Fits(TutorStep step, int scene, int level)
    {
        if (step.Level != level && (scene != LEVEL_SCENE || step.Level != User?.CurrMaxLevel)) return null;
        if (GetTutorObj(step.actScene) is not { } screen) return null;
        var fits = step.tutoType == SWAP_TYPE ? step.Level == level : screen.isObjectExist() || step.gameObjNames.Count == 0;
        return fits ? screen : null;
    }

    private bool Open(TutorObj screen, TutorStep step, float delay)
    {
        if (_tutoLayerList.Exists(layer => layer.step == step)) return true;
        if (!isTutorCvasExsit || !step.CanBeDone(screen, LevelController.Current)) return false;
        ResetCam();
        _tutoLayerList.Add(TutorLayer.Create(screen, step, delay));
        return true;
    }
}
