namespace orvel.game;

/// <summary>The player's stars. Spending them fills a counter that brings the next star gift.</summary>
public sealed class StarInfo(UserModel user) : IUserRecord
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

    public void Reset() => _stars = _giftIndex = _reduceCount = StarSpent = 0;

    public CustomJSONObject SerializeToJson(UserDataSerializeType type)
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("base", _stars);
        json.Add("starSpent", StarSpent);
        json.Add("giftIndex", _giftIndex);
        json.Add("reduceCount", _reduceCount);
        return json;
    }

    public void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        if (json is not { isDict: true })
        {
            Reset();
            return;
        }

        Base = json.GetInt("base", 0);
        StarSpent = Math.Max(json.GetInt("starSpent", 0), StarSpent);
        GiftIndex = json.GetInt("giftIndex", _giftIndex);
        ReduceCount = json.GetInt("reduceCount", _reduceCount);
    }

    private void Change(ref int field, int value)
    {
        field = value;
        if (user.CurrUser) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserStar));
    }
}
