namespace orvel.game;

/// <summary>
/// The player's lives. One comes back after each interval of the wall clock, also while the game is closed; while unlimited
/// time runs they read as full and none is lost. All times are UTC seconds.
/// </summary>
public sealed class EnergyStatus(UserModel user) : SavedSection
{
    private int _energy;
    private int _unLimitEnergyRemainTime;
    private int _cachedUnlimitedEnergyTime;

    /// <summary>Up to where the unlimited time was counted before the clock was set back.</summary>
    private long _latestUnLimitEnergyTime;

    public static int MaxEnergy => CommonConfig.energyMax;

    /// <summary>Seconds until a life comes back.</summary>
    public static int MaxEnergyTime => Math.Max(1, CommonConfig.recoverInterval);

    /// <summary>The lives as the player sees them.</summary>
    public int Energy
    {
        get => IsUnLimitEnergy ? MaxEnergy : _energy;
        private set
        {
            var wasFull = IsFull;
            _energy = Math.Clamp(value, 0, MaxEnergy);
            if (wasFull && !IsFull)
            {
                LastEnergyTime = Now;
                lastEnergyCount = MaxEnergyTime;
            }

            if (user.CurrUser) Announce(ModelPropKey.UserEnergy);
        }
    }

    /// <summary>The stored lives, without the unlimited time.</summary>
    public int RealEnegy => _energy;

    public bool IsFull => Energy >= MaxEnergy;

    /// <summary>From when on the next life is counted.</summary>
    public long LastEnergyTime { get; set; }

    /// <summary>Seconds until the next life.</summary>
    public int lastEnergyCount { get; private set; }

    /// <summary>Lives that came back while the player was away.</summary>
    public int OfflineEnergyRecover { get; private set; }

    /// <summary>One was taken for a level that nobody has seen yet. It is saved as if it were still here.</summary>
    public bool IsPaidAhead { get; set; }

    public bool IsUnLimitEnergy => _unLimitEnergyRemainTime > 0;

    /// <summary>Seconds without losing lives.</summary>
    public int UnLimitEnergyRemainTime
    {
        get => _unLimitEnergyRemainTime;
        set
        {
            var change = value - _unLimitEnergyRemainTime;
            _unLimitEnergyRemainTime = Math.Max(0, value);
            Announce(ModelPropKey.UserUnlimitedEnergy, change);
        }
    }

    /// <summary>When the unlimited time was last counted down.</summary>
    public long LastUnLimitEnergyTime { get; set; }

    public double LastFreeVideoTime { get; set; }

    /// <summary>Lives that videos still bring today.</summary>
    public int TodayFreeVideoCount { get; set; }

    public bool isFreeVideoCountOut => TodayFreeVideoCount < 1;

    private static long Now => TimeUtil.GetUTCTimestamp(true);

    public void AddEnergy(int num, TrackGotSource trackSource, bool playSound)
    {
        Energy = int.CreateSaturating((long)Energy + num);
        if (user.CurrUser) WalletLedger.Current.Gain("Energys", num, trackSource);
        if (playSound) WalletLedger.Current.Hear(WalletCue.GainLife);
    }

    public void FullEnergy() => AddEnergy(Math.Max(0, MaxEnergy - _energy), TrackGotSource.Recharge, true);

    /// <summary>Takes lives, unless unlimited time runs.</summary>
    public void ReduceEnergy(int num)
    {
        if (IsUnLimitEnergy) return;
        if (user.CurrUser) WalletLedger.Current.Spend("Energys", num, TrackGotSource.PassLevel);
        Energy -= num;
    }

    /// <summary>The player goes elsewhere before he has seen the level that he paid for.</summary>
    public void TakeBackPaidAhead()
    {
        if (!IsPaidAhead) return;
        IsPaidAhead = false;
        AddEnergy(1, TrackGotSource.LeaveLevelWithNoMoves, false);
    }

    /// <summary>Brings back what time has earned. Call it every frame.</summary>
    public void RecoverLife(bool login)
    {
        if (IsUnLimitEnergy) CountDownUnlimited();
        if (IsFull) return;

        // A clock that was set back starts the interval again instead of making the player wait for the old time.
        var now = Now;
        LastEnergyTime = Math.Min(LastEnergyTime, now);
        var (gained, rest) = Math.DivRem(now - LastEnergyTime, MaxEnergyTime);
        if (gained > 0)
        {
            LastEnergyTime = now - rest;
            var before = _energy;
            AddEnergy((int)Math.Min(gained, MaxEnergy), login ? TrackGotSource.OffLine : TrackGotSource.OnLine, false);
            if (login) OfflineEnergyRecover = Math.Max(0, _energy - before);
        }

        lastEnergyCount = MaxEnergyTime - (int)rest;
        Announce(ModelPropKey.UserEnergy);
    }

    /// <summary>
    /// Receives unlimited seconds, which <see cref="UpdateUnlimitedEnergyTime"/> sets going. Negative ones count at once.
    /// </summary>
    public void AddUnLimitTime(int seconds)
    {
        var waiting = IsUnLimitEnergy ? _cachedUnlimitedEnergyTime : 0;
        if (seconds < 0) UnLimitEnergyRemainTime += seconds;
        else _cachedUnlimitedEnergyTime = int.CreateSaturating((long)waiting + seconds);
    }

    public void UpdateUnlimitedEnergyTime()
    {
        LastUnLimitEnergyTime = Now;
        UnLimitEnergyRemainTime = int.CreateSaturating((long)_unLimitEnergyRemainTime + _cachedUnlimitedEnergyTime);
        _cachedUnlimitedEnergyTime = 0;
    }

    public void UpdateLastFreeVideoStatus()
    {
        LastFreeVideoTime = TimeUtil.GetUTCTimestamp();
        TodayFreeVideoCount--;
    }

    public long getLastFreeVideoTimeInt64() => (long)Math.Round(LastFreeVideoTime);

    public override void Reset()
    {
        OfflineEnergyRecover = lastEnergyCount = 0;
        IsPaidAhead = false;
        Energy = 0;
        LastEnergyTime = 0;
        UnLimitEnergyRemainTime = 0;
        TodayFreeVideoCount = 0;
        LastUnLimitEnergyTime = _latestUnLimitEnergyTime = 0;
        LastFreeVideoTime = 0;
    }

    public override void ForgetFuture(long now) => LastFreeVideoTime = Math.Min(LastFreeVideoTime, now);

    protected override void KeepFields(SavedFields saved)
    {
        saved.Keep("energy", IsPaidAhead ? _energy + 1 : _energy, lives => Energy = lives);
        LastEnergyTime = saved.KeepOrLeaveText("lastEnergyTime", LastEnergyTime);
        saved.Keep("unLimitEnergyRemainTime", _unLimitEnergyRemainTime, seconds => UnLimitEnergyRemainTime = seconds);
        LastUnLimitEnergyTime = saved.KeepOrLeaveText("lastUnLimitEnergyTime", LastUnLimitEnergyTime);
        if (!saved.IsWriting || _latestUnLimitEnergyTime > LastUnLimitEnergyTime)
            _latestUnLimitEnergyTime = saved.Keep("latestUnLimitEnergyTime", _latestUnLimitEnergyTime);
        LastFreeVideoTime = saved.KeepOrLeaveText("lastFreeVideoTime", LastFreeVideoTime);
        TodayFreeVideoCount = saved.KeepOrLeave("todayFreeVideoCount", TodayFreeVideoCount);
        if (saved.IsWriting) return;
        _latestUnLimitEnergyTime = Math.Max(LastUnLimitEnergyTime, _latestUnLimitEnergyTime);
        LastEnergyTime = TimeUtil.GetFixUTCTimestamp(LastEnergyTime, true);
        LastUnLimitEnergyTime = TimeUtil.GetFixUTCTimestamp(LastUnLimitEnergyTime, true);
    }

    private static void Announce(ModelPropKey key, object? value = null) => ModelBinder.OnPropChanged(key.ToString(), value);

    private void CountDownUnlimited()
    {
        var now = Now;

        // A clock that was behind for a while and is right again has shown the time in between twice. It passes once.
        _latestUnLimitEnergyTime = Math.Max(_latestUnLimitEnergyTime, LastUnLimitEnergyTime);
        var counted = now < _latestUnLimitEnergyTime ? LastUnLimitEnergyTime : _latestUnLimitEnergyTime;
        var elapsed = Math.Max(0, now - counted);
        LastUnLimitEnergyTime = now;
        if (elapsed > 0) UnLimitEnergyRemainTime = (int)Math.Max(0, _unLimitEnergyRemainTime - elapsed);
        if (!IsUnLimitEnergy && _energy < MaxEnergy) AddEnergy(MaxEnergy - _energy, TrackGotSource.UnLimitEnergyOver, false);
    }
}
