namespace orvel.game;

/// <summary>The player's stars. Spending them fills a counter that brings the next star gift.</summary>
public sealed class StarInfo(UserModel user) : SavedSection
{
    private int _stars;
    private int _giftIndex;
    private int _reduceCount;

    public int Star => _stars;

    /// <summary>Never below 0.</summary>
    public int Base
    {
        get => _stars;
        set => Change(ref _stars, Math.Max(0, value));
    }

    /// <summary>The place of the next gift in the list.</summary>
    public int GiftIndex
    {
        get => _giftIndex;
        set => Change(ref _giftIndex, value);
    }

    /// <summary>Stars spent towards the next gift.</summary>
    public int ReduceCount
    {
        get => _reduceCount;
        set => Change(ref _reduceCount, value);
    }

    /// <summary>The next gift is paid for, and waits to be opened.</summary>
    public bool HasGift => GiftListConfig.Current.GetItem(_giftIndex) is { } gift && _reduceCount >= gift.star;

    /// <summary>All stars ever spent.</summary>
    public int StarSpent { get; private set; }

    public void AddStar(int num, TrackGotSource type)
    {
        Base = int.CreateSaturating((long)_stars + num);
        if (!user.CurrUser) return;
        user.MarkSync();
        WalletLedger.Current.Gain("Stars", num, type);
    }

    /// <summary>Whoever asks has checked that there are enough: what is missing is not owed.</summary>
    public void ReduceStar(int num, UseStarSourceType type)
    {
        _reduceCount += num;
        StarSpent += num;
        Base -= num;
        if (user.CurrUser)
        {
            user.MarkSync();
            WalletLedger.Current.Spend("Stars", num, type);
        }

        WalletLedger.Current.Hear(WalletCue.SpendStars);
    }

    /// <summary>Notes that a star gift of this price was given.</summary>
    public void GetGift(int starCount)
    {
        _giftIndex++;
        ReduceCount -= starCount;
    }

    public override void Reset() => _stars = _giftIndex = _reduceCount = StarSpent = 0;

    protected override void ReadNothing() => Reset();

    protected override void KeepFields(SavedFields saved)
    {
        _stars = Math.Max(0, saved.Keep("base", _stars));
        StarSpent = Math.Max(StarSpent, saved.Keep("starSpent", StarSpent));
        _giftIndex = saved.KeepOrLeave("giftIndex", _giftIndex);
        _reduceCount = saved.KeepOrLeave("reduceCount", _reduceCount);
        if (!saved.IsWriting) Announce();
    }

    private void Change(ref int field, int value)
    {
        field = value;
        Announce();
    }

    private void Announce()
    {
        if (user.CurrUser) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserStar));
    }
}
