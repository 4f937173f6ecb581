namespace orvel.game;

/// <summary>
/// One middling player's way through all levels without a store, to see whether coins, boosters and lives add up. The player
/// comes once a day, takes daily bonuses and star gifts, buys moves when the goal is close, and takes a
/// booster along after a loss. Nothing goes into furniture and no event pays anything.
/// </summary>
public sealed class RobotCampaign(World world)
{
    private const int AttemptsADay = 12, HopelessAttempts = 50;

    /// <summary>The share of its targets that may be left of a level which is worth more moves.</summary>
    private const double Close = 0.2;

    private static readonly StartPropType[] Boosters = [StartPropType.ColorBomb, StartPropType.Square, StartPropType.Stripe];

    private readonly UserModel _user = UserModel.Create(false);
    private int _bonusDays;

    public int Passed { get; private set; }

    public int Attempts { get; private set; }

    public int MostAttemptsAtOneLevel { get; private set; }

    public int Days { get; private set; }

    /// <summary>Days that ended early because the last life was gone.</summary>
    public int DaysOutOfLives { get; private set; }

    public int MovesBought { get; private set; }

    /// <summary>So often the goal was close and the coins were too few.</summary>
    public int TooPoor { get; private set; }

    public int BoostersUsed { get; private set; }

    public int Earned { get; private set; }

    public int FullestPurse { get; private set; }

    /// <summary>Plays up to a level, or until one is hopeless. The world needs the game's tables.</summary>
    public void Play(int lastLevel)
    {
        // The level then waits when its moves run out.
        DevTools.Current.RobotDecidesWhatFollows = static () => true;
        _user.CashBase = CommonConfig.initCash;
        var status = new LevelStatus(_user, 1, LevelGroupType.Other);
        while (Passed < lastLevel && status.PlayCount < HopelessAttempts) PlayADay(status, lastLevel);
    }

    private void PlayADay(LevelStatus status, int lastLevel)
    {
        Days++;
        if (Passed >= CommonConfig.dailyBonuesEnableLevel)
        {
            Take(BrumeDailyBonusConfig.Current.GetAwardAtDay(++_bonusDays, _user)?.items ?? []);
        }
        var lives = EnergyStatus.MaxEnergy;
        for (var i = 0; i < AttemptsADay && lives > 0 && Passed < lastLevel; i++)
        {
            Attempts++;
            MostAttemptsAtOneLevel = Math.Max(MostAttemptsAtOneLevel, status.PlayCount + 1);
            if (Attempt(status)) Pass(status);
            else lives--;
        }

        if (lives == 0) DaysOutOfLives++;
    }

    private bool Attempt(LevelStatus status)
    {
        var play = RobotGame.Open(world, status);
        var lessons = status.PlayCount == 0 ? Lessons.Current.Of(status.Level) : [];
        if (status.PlayCount > 0) TakeBooster(play, status.PlayCount);
        var isOver = false;
        play.Ended += _ => isOver = true;
        for (var end = world.Clock.Now + RobotGame.LongestGame; !isOver; world.Step(RobotGame.Frame))
        {
            if (world.Clock.Now > end) throw new InvalidOperationException($"Level {status.Level} never ends.");
            if (play.PlayStep == LevelPlayStep.JammingTime) continue;
            if (Engine.Instance.isStable && play.MeetGameOverCondition())
            {
                if (!BuyMoves(play)) return false;
            }
            else if (play.IsOperatable(false))
            {
                RobotGame.Move(play, lessons, RobotSkill.Middling);
            }
        }

        if (!play.level.isComplete) return false;
        Take([new(SysteItemType.Diamond, 0, play.CoinReward)]);
        return true;
    }

    /// <summary>The star goes into the house at once, and may bring a gift.</summary>
    private void Pass(LevelStatus status)
    {
        status.Reset(++Passed + 1);
        var stars = _user.StarInfo;
        stars.ReduceCount++;
        if (GiftListConfig.Current.GetItem(stars.GiftIndex) is not { } gift || stars.ReduceCount < gift.star) return;
        stars.GetGift(gift.star);
        Take(gift.awardItems);
    }

    private bool BuyMoves(LevelController play)
    {
        var targets = play.level.targets;
        var left = targets.Average(target => target.isComplete ? 0 : 1 - ((double)target.numElim / target.numReq));
        if (left > Close) return false;
        play.levelLog.failedCount++;
        if (AddMovesConfig.Instance.GetAddMovesData(play.levelLog.failedCount) is not { } offer) return false;
        if (_user.Cash < offer.Cost)
        {
            TooPoor++;
            return false;
        }

        MovesBought++;
        _user.ReduceCash(offer.Cost, UseCashSourceType.AddFiveMoves);
        play.OnConfirmAddFive(offer);
        play.OnAddFiveLevelHide(offer);
        return true;
    }

    /// <summary>The best that there is. After the second loss a pack is bought where there is none.</summary>
    private void TakeBooster(LevelController play, int losses)
    {
        var open = Array.FindAll(Boosters, kind => PropConfig.Current.IsPropUnlock(kind, Passed));
        if (losses > 1 && open is [.., var cheapest] && Array.TrueForAll(open, kind => _user.GetStartProp(kind) == 0)
            && PropConfig.Current.GetPropItemByEnum(cheapest) is { } pack && _user.Cash >= pack.price)
        {
            _user.ReduceCash(pack.price, UseCashSourceType.PropBuy);
            _user.AddStartProp(cheapest, pack.num, TrackGotSource.none);
        }

        if (Array.FindAll(open, kind => _user.GetStartProp(kind) > 0) is not [var best, ..]) return;
        BoostersUsed++;
        _user.ReduceStartProp(best, 1, TrackGotSource.none);
        foreach (var piece in StartPieces.Of(best)) play.AddElementToBuffer(piece);
    }

    private void Take(IEnumerable<SystemAwardItem> awards)
    {
        var before = _user.Cash;
        foreach (var award in awards.Where(award => award.type is SysteItemType.Diamond or SysteItemType.StartProp))
            _user.GetAward(award, TrackGotSource.none);
        Earned += _user.Cash - before;
        FullestPurse = Math.Max(FullestPurse, _user.Cash);
    }
}
