/*
 * Holds the coins and boosters and tells listeners when they change. Coins pass through CashBase,
 * which cuts at 0 when they are stored; boosters lie in _props uncut, and GetProp cuts them when
 * they are read. AddCash, ReduceCash and IncPropVariation are for gains and costs: for the current
 * player they also call MarkSync and enter the change in WalletLedger. CashBase and SetPropBase
 * put a value in place without those two, which is what loading, resetting and KeepWallet use.
 */
namespace orvel.game;

// Coins and boosters. Every change names its reason.
public sealed partial class UserModel
{
    /// <summary>By item id. A stock may fall below 0 inside; readers and the save see 0.</summary>
    private readonly Dictionary<string, int> _props = [];

    private int _cash;

    public int Cash => _cash;

    /// <summary>The coins, never below 0. To give or take some use <see cref="AddCash"/> and <see cref="ReduceCash"/>.</summary>
    public int CashBase
    {
        get => _cash;
        set
        {
            _cash = Math.Max(0, value);
            // Raised at each set, even when the value is the same as before.
            if (CurrUser) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserCash), _cash);
        }
    }

    public void AddCash(int num, TrackGotSource reason)
    {
        // Added as long and cut to the range of int: 2147483000 and 1000 give 2147483647 and not a
        // negative number.
        CashBase = int.CreateSaturating((long)_cash + num);
        if (!CurrUser) return;
        MarkSync();
        WalletLedger.Current.Gain("Coins", num, reason);
    }

    /// <summary>Whoever asks has checked that there are enough: what is missing is not owed.</summary>
    public void ReduceCash(int num, UseCashSourceType reason)
    {
        // With 30 coins and a price of 50 this leaves 0, while the full 50 is entered below. Hence
        // the check beforehand.
        CashBase = _cash - num;
        if (CurrUser)
        {
            PromotionDaily.Instance.CostCoins += num;
            MarkSync();
            WalletLedger.Current.Spend("Coins", num, reason);
        }

        WalletLedger.Current.Hear(WalletCue.SpendCoins);
    }

    /// <summary>Remembers coins and boosters. The result puts them back, whatever was used up, won or bought since.</summary>
    public Action KeepWallet()
    {
        // The dictionary is copied because the live one goes on changing. Raw stocks are kept, so
        // one below 0 comes back below 0.
        var (cash, props) = (_cash, new Dictionary<string, int>(_props));
        return () =>
        {
            CashBase = cash;
            // Goes over the ids of the moment of return, so a booster first won in between has no
            // kept number and is set to 0. The ledger does not hear of it.
            foreach (var id in _props.Keys.ToList()) SetPropBase(id, props.GetValueOrDefault(id));
        };
    }

    /// <summary>The stock as it is, also below 0.</summary>
    public int GetPropBase(string id) => _props.GetValueOrDefault(id);

    /// <summary>
    /// A stock of -2 reads as 0, or as -2 when correct is false.
    /// </summary>
    public int GetProp(string id, bool correct = true) => correct ? Math.Max(0, GetPropBase(id)) : GetPropBase(id);

    public int GetProp(PropsType type, bool correct = true) => GetProp(GetSystemId(SysteItemType.Prop, type), correct);

    public int GetStartProp(StartPropType type, bool correct = true) =>
        GetProp(GetSystemId(SysteItemType.StartProp, type), correct);

    /// <summary>
    /// Builds a new dictionary at each call, so changing the result does not touch the stock.
    /// </summary>
    public Dictionary<string, int> PropsValue(bool correct) => _props.Keys.ToDictionary(id => id, id => GetProp(id, correct));

    /// <summary>
    /// Replaces the stock outright, with no reason and no entry in the ledger. Gains and costs
    /// belong in IncPropVariation.
    /// </summary>
    public void SetPropBase(SysteItemType type, object subType, int num)
    {
        _props[GetSystemId(type, subType)] = num;
        AnnounceProp(type);
    }

    public void SetPropBase(string id, int num)
    {
        // The id is taken apart only to learn which listeners to tell.
        GetTypeBySystemId(id, out var type, out _);
        _props[id] = num;
        AnnounceProp(type);
    }

    /// <summary>Changes a stock by a number, which may be negative.</summary>
    public void IncPropVariation(SysteItemType type, object subType, int num, TrackGotSource reason)
    {
        var id = GetSystemId(type, subType);
        // Starts from the raw stock, so what was missing is made up first: -1 and 3 give 2. The
        // sum is cut to the range of int and does not wrap round.
        _props[id] = int.CreateSaturating((long)_props.GetValueOrDefault(id) + num);
        if (CurrUser)
        {
            MarkSync();
            // The ledger gets the size of a change as a positive number, under gain or spend. A
            // change of 0 is not entered, though MarkSync has been called.
            if (num > 0) WalletLedger.Current.Gain(id, num, reason);
            else if (num < 0) WalletLedger.Current.Spend(id, -num, reason);
        }

        AnnounceProp(type);
    }

    public void AddProp(PropsType type, int num, TrackGotSource reason) => AddBooster(SysteItemType.Prop, type, num, reason);

    public void AddStartProp(StartPropType type, int num, TrackGotSource reason) =>
        AddBooster(SysteItemType.StartProp, type, num, reason);

    public void ReduceProp(PropsType type, int num, TrackGotSource reason) =>
        ReduceBooster(SysteItemType.Prop, type, num, reason);

    public void ReduceStartProp(StartPropType type, int num, TrackGotSource reason) =>
        ReduceBooster(SysteItemType.StartProp, type, num, reason);

    private void AddBooster(SysteItemType kind, Enum type, int num, TrackGotSource reason)
    {
        // Below 1 the stock stays as it is; passed on, a negative gift would be entered as a cost.
        if (num < 1) GameDebug.LogError("Shouldn't be negtive");
        else IncPropVariation(kind, type, num, reason);
    }

    private void ReduceBooster(SysteItemType kind, Enum type, int num, TrackGotSource reason)
    {
        if (num < 1)
        {
            // Only the ordinary boosters log this. For start boosters the call ends silently, also
            // without a change.
            if (kind == SysteItemType.Prop) GameDebug.LogError($"{num} of {type} can't be taken away: that is below 1.");
            return;
        }

        IncPropVariation(kind, type, -num, reason);
        StatisticsManager.Instance.startUploadLevelPopCountVer(LevelStatus.Level, type.ToString(), num);
    }

    private void ResetProps()
    {
        // Boosters that are not set below have no entry afterwards and read as 0.
        _props.Clear();
        foreach (var type in (StartPropType[])[StartPropType.Stripe, StartPropType.Square, StartPropType.ColorBomb])
            SetPropBase(SysteItemType.StartProp, type, PropConfig.Current.GetPropInitNum(type));
        SetPropBase(SysteItemType.Prop, PropsType.Spoon, PropConfig.Current.GetPropInitNum(PropsType.Spoon));
    }

    private void AnnounceProp(SysteItemType kind)
    {
        if (!CurrUser) return;
        // No value goes along, so listeners have to read the stock again. Kinds other than these
        // two are not announced.
        if (kind == SysteItemType.Prop) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserProps));
        else if (kind == SysteItemType.StartProp) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserStartProps));
    }
}
