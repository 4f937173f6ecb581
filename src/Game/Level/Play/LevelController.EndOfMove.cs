namespace orvel.game;

/// <content>What follows when the engine has run a move to its end.</content>
public sealed partial class LevelController
{
    private ShuffleCmd? _shuffleCmd;
    private bool _tutorCheckFirstTime = true;
    private bool _isJudgeTutor;

    /// <summary>Nothing is left to play with.</summary>
    public bool MeetGameOverCondition() => level.moves < 1 || LevelFailState != LevelFailReason.None;

    /// <summary>
    /// Whether the settings button of the level reacts: from the end of the first move on, and not during a tutorial.
    /// </summary>
    public bool IsSetBtnOprate() => _isJudgeTutor && !TutorManager.isTutorExsitOrOver;

    private void OnEngineStateChange(EngineState state)
    {
        if (state == EngineState.RoundRunning)
        {
            StopGuideActions();
            level.SetupGenerators(engine.round.isSwapDoneThisRound, PlayStep != LevelPlayStep.Start);
        }
        else if (state == EngineState.RoundEnded)
        {
            elemMoveSpeedController.Reset();
            DecideAfterMove();
        }
    }

    private void DecideAfterMove()
    {
        if (level.isComplete)
        {
            AddLevelPlayCount();
            if (PlayStep != LevelPlayStep.JammingTime) OnLevelSucceed();
            else OnBonusPhaseOver();
            return;
        }

        if (!engine.CheckSwappable() && !Grid.HasAnyTriggerableElement() && !DoShuffle())
        {
            LevelEndWithFailure();
            AddLevelPlayCount();
            EndLevelThenShowStartBox();
            return;
        }

        if (MeetGameOverCondition())
        {
            if (!DevTools.Current.RobotDecidesWhatFollows()) OnLevelFail();
            return;
        }

        Teach();
        _isJudgeTutor = true;
        _tutorCheckFirstTime = false;
        if (!inTutor && !UseStartProps() && !AddElementFromBufferToBoard()) StartGuideActions();
    }

    /// <summary>An open lesson makes way for a box, and comes back when the player stays.</summary>
    public void PutLessonAside()
    {
        if (!TutorManager.isTutorAct) return;
        TutorManager.Instance.Abandon();
        StartRoutine(TakeLessonUpAgain());
    }

    private IEnumerator<Wait?> TakeLessonUpAgain()
    {
        yield return null;
        yield return Wait.Until(() => _isOver || (IsOperatable(true) && !LevelScreens.IsAnyOpen));
        if (!_isOver && !TutorManager.isTutorAct) Teach();
    }

    /// <summary>Opens the step of a lesson that is due, if there is one.</summary>
    private void Teach()
    {
        // Added moves can bring it below 0, which stands for the start box.
        var made = Math.Max(0, level.costMoves);
        inTutor = TutorManager.Instance.CheckActive(TutorManager.LEVEL_SCENE, 0, level.id, made, _tutorCheckFirstTime);
        TutorManager.Instance.IsTutorOver = !inTutor;
    }

    /// <summary>Deals the board anew; pieces under curtains only take part where it can't be done without them.</summary>
    private bool DoShuffle()
    {
        var cells = engine.Shuffle();
        if (cells.Count == 0)
        {
            engine.round.shuffleType = ShuffleType.ContainCellsUnderCurtains;
            cells = engine.Shuffle();
            engine.round.shuffleType = ShuffleType.Normal;
            if (cells.Count == 0) return false;
        }

        var cmd = _shuffleCmd = new ShuffleCmd(cells);
        cmd.DoneEvent += _ => _shuffleCmd = null;
        levelLog.shuffleCount++;
        cmd.Start();
        return true;
    }
}
