namespace orvel.game;

/// <summary>What a settled board does before a move may end.</summary>
public sealed partial class Engine
{
    private const float MinCameraDelay = 1;

    private int _comboMatchCount;

    /// <summary>Plain and marked jellies eliminated since the last combo announcement.</summary>
    internal int comboElimCount { get; set; }

    /// <summary>The score of this level. No hit is worth any yet, and nothing shows it.</summary>
    public int scoreCount { get; private set; }

    public void AddScore(int score)
    {
        if (score <= 0) return;
        scoreCount += score;
        levelPlay.AddScore(score);
    }

    /// <summary>Starts counting for the next combo announcement.</summary>
    public void ResetComboInfo() => _comboMatchCount = comboElimCount = 0;

    /// <summary>The faster the longer a cascade lasts.</summary>
    internal void UpdateElementMoveSpeedInfo()
    {
        var waves = round.collapseTimes + round.jammingTimeAutoBombTimes;
        if (waves <= 3) return;
        var isBonusPhase = levelPlay.PlayStep == LevelPlayStep.JammingTime;
        if (isBonusPhase) level.ItemGeneratorManager?.EnableCommonGenerator();
        elemMoveSpeedController.UpdateSpeed(Math.Min(1 + (0.1f * (waves - 3)), isBonusPhase ? 1.5f : 1.3f));
    }

    internal void EliminateMatches(IReadOnlyList<MatchInfo> matches)
    {
        foreach (var match in matches)
        {
            matchCount++;
            _comboMatchCount++;
            PlayMatchSound(match);
            foreach (var cell in match.matchCells)
            {
                currCheckMatchCells.Add(cell);
                TryAddSideShake(cell.pos, null, 0.1f, 0.2f);
            }

            commander.AddCommand(new MatchCmd(match));
            currCheckMatchCells.Clear();
        }

        StartSideEliminate();
        StartSideShake();
    }

    private void PlayMatchSound(MatchInfo match)
    {
        if (matchCount > 1)
        {
            sounds.ElimElement(Math.Min(matchCount, 9));
            return;
        }

        if (match.containClock)
        {
            sounds.PlayClockSound(SoundManager.ClockSoundType.Match);
            return;
        }

        switch (match.matchCells[0].element?.type)
        {
            case ElementType.CupCake: sounds.ElimTeaCup(); break;
            case ElementType.Waffle: sounds.ElimBook(); break;
            case ElementType.HoneyJar: break;
            case ElementType.MiceBox: sounds.ElimMiceBox(0); break;
            default: sounds.ElimElement(1); break;
        }
    }

    /// <summary>Announces a good run of matches and gives the announcement's length in seconds.</summary>
    private float ShowCombo()
    {
        var name = (_comboMatchCount, comboElimCount) switch
        {
            (> 7, _) or (_, > 23) => "big",
            (> 5, _) or (_, > 17) => "middle",
            (> 3, _) or (_, > 11) => "small",
            _ => null,
        };
        ResetComboInfo();
        if (levelPlay.comboAnim is { Length: > 0 } wanted) name = wanted;
        return name == null || levelPlay.inTutor ? 0 : levelPlay.ShowCombAnim(name);
    }

    /// <summary>Moves on to the next part of the board once the targets of this one are met.</summary>
    private bool TriggerCameraTrack(float delay)
    {
        if (grid.cameraInfo.GetNextSegment(grid) is not { } next) return false;
        round.isCameraMoved = true;
        delay = Math.Max(delay, MinCameraDelay);
        var cameraMove = new CameraMoveCmd([next]);
        commander.AddCommand(cameraMove, delay);
        if (level.keepBombsToNextBoard) commander.AddCommand(new TransferSpeicalPiecesCmd(cameraMove, grid, unmatcher), delay);
        return true;
    }

    /// <summary>Features that react whenever the board is stable; the first that starts something ends the search.</summary>
    private bool CheckStableStateBasedTasks() =>
        LawnmowersToRun() || TriggerJamJars() || TriggerPopcorns() || TriggerBubbleNozzles() || TryRollToyTrain();

    private bool CheckEndOfMoveTasks() => round.isSwapDoneThisRound ? CheckRoundEndTasks()
        : round.isUsedPropThisRound && CheckRoundEndTasksUseProp();

    /// <summary>Features that have one turn a move. The rest waits while one of them runs.</summary>
    private bool CheckRoundEndTasks() =>
        (FirstTime(ref round.isClimberMoved) && MoveClimbers())
        || (FirstTime(ref round.isConveyorMoved) && ConveyorsRun())
        || (FirstTime(ref round.isDyeRugsTakEffect) && DyeRugsTakeEffect())
        || (FirstTime(ref round.isAlternaterChanged) && ChangeAlternater())
        || (FirstTime(ref round.isLittleMushroomGrowuped) && LittleMushroomGrowUp())
        || (FirstTime(ref round.isBubbleMoved) && BreakBubblesAtHeads())
        || (!round.isCottonEliminated && FirstTime(ref round.isCottonSprawled) && SprawlCottonCandy())
        || (FirstTime(ref round.isClockChecked) && TryTriggerClockCountDown())
        || (FirstTime(ref round.isCuckooClockCountDown) && TryTriggerCuckooClockCountDown())
        || (FirstTime(ref round.isTelephoneRinged) && TryRingNextTelephone())
        || (FirstTime(ref round.isCurtainSwitched) && TrySwitchCurtains())
        || (FirstTime(ref round.isClimberGenerated) && GenerateClimbers());

    /// <summary>After a booster without a swap only a telephone that was picked up passes the call on.</summary>
    private bool CheckRoundEndTasksUseProp() =>
        FirstTime(ref round.isTelephoneRinged) && grid.telephoneCurrent is { isDead: true } && TryRingNextTelephone();

    private static bool FirstTime(ref bool flag)
    {
        if (flag) return false;
        flag = true;
        return true;
    }
}
