namespace orvel.game;

/// <summary>What has happened in the current move. Each end-of-move feature has its turn once and marks it here.</summary>
public sealed class RoundInfo
{
    /// <summary>Moves started in this level.</summary>
    public int step;

    public bool isBubbleMoved;
    public bool isClimberMoved;
    public bool isClimberGenerated;
    public bool isCottonSprawled;
    public bool isDyeRugsTakEffect;
    public bool isConveyorMoved;
    public bool isCameraMoved;
    public bool isAlternaterChanged;
    public bool isLittleMushroomGrowuped;
    public bool isClockChecked;
    public bool isUsedPropThisRound;
    public bool isSwapDoneThisRound;
    public bool isCottonEliminated;
    public bool isAnyBombExploded;
    public bool isCuckooClockCountDown;
    public bool isTelephoneRinged;
    public bool isCurtainSwitched;

    /// <summary>Cascade waves of this move.</summary>
    public int collapseTimes;

    /// <summary>Waves of special pieces set off by the bonus phase in this move.</summary>
    public int jammingTimeAutoBombTimes;

    public ShuffleType shuffleType;

    public void Start() => step++;

    public void End()
    {
        isBubbleMoved = isClimberMoved = isClimberGenerated = isCottonSprawled = false;
        isDyeRugsTakEffect = isConveyorMoved = isCameraMoved = isAlternaterChanged = isLittleMushroomGrowuped = false;
        isClockChecked = isUsedPropThisRound = isSwapDoneThisRound = isCottonEliminated = isAnyBombExploded = false;
        isCuckooClockCountDown = isTelephoneRinged = isCurtainSwitched = false;
        collapseTimes = jammingTimeAutoBombTimes = 0;
        shuffleType = ShuffleType.Normal;
    }
}
