namespace orvel.game;

/// <summary>
/// The top bar: lives, coins and stars. Screens ask for the counters that they need; the newest request holds. A counter
/// that a reward flies to shows itself until it has landed.
/// </summary>
public sealed partial class UserInfo : Component, UICacheInfo
{
    private const int Hour = 3600;
    private const int Day = 24 * Hour;

    /// <summary>
    /// In a level in a wide window the upper left corner belongs to the moves: the counters make room as far as the window
    /// allows.
    /// </summary>
    private const float RoomForMoves = 430;

    private const float MiddleOfPrizes = 700;

    /// <summary>In a level in a tall window the middle belongs to the level's name.</summary>
    private static readonly Vector2 PlaceInTallLevel = new(0, 12);

    private readonly List<UserInfoParams> _paramses = [];
    private UserInfoParams? _baseParams;
    private UserInfoParams _propertyParams = new();
    private EnergyPropertyBaseView? _currEnergyPropertyView;
    private bool _currShowHeart, _currShowGold, _currShowStar;

    /// <summary>Whether a tap on the coins means anything in this place.</summary>
    private bool _answersForGold;

    /// <summary>None before the interface stands.</summary>
    public static UserInfo? Current => UIManager.Instance?.GetCacheGameObject<UserInfo>();

    /// <summary>Holds the counters.</summary>
    public UiRect row { get; set; } = null!;

    /// <summary>How the coins come and go.</summary>
    public UIElementEffect goldView { get; set; } = null!;

    public GoldPropertyView goldPropertyView { get; set; } = null!;

    public SceneObject goldPlusView { get; set; } = null!;

    public UIElementEffect starView { get; set; } = null!;

    public StarPropertyView starPropertyView { get; set; } = null!;

    /// <summary>Where coins fly to.</summary>
    public SceneObject goldIcon { get; set; } = null!;

    public SceneObject starIcon { get; set; } = null!;

    public EnergyPropertyBaseView _defaultEnergyPropertyView { get; set; } = null!;

    public UIHolderType HolderType => UIHolderType.Info;

    public bool GlobalCache => true;

    public SceneObject CacheGameObject => Object;

    /// <summary>Something is shown, and there is a player to show it of.</summary>
    public bool IsActive => (_currShowHeart || _currShowGold || _currShowStar) && GameManager.Instance is { User: not null };

    /// <summary>
    /// The counters lie over the list of tasks, too. What they open would end up over the scene that was paid, or beneath a list
    /// that is on its way.
    /// </summary>
    public static bool IsHeld => MapUIInfo.Current is { IsHeld: true } || BrumeEnvController.Current is { IsChangingMode: true };

    public EnergyPropertyBaseView energyPropertyView => _currEnergyPropertyView.OrNull() ?? _defaultEnergyPropertyView;

    /// <summary>The text for time without losing lives.</summary>
    public static string FormatUnlimitedTime(int seconds) => seconds switch
    {
        > Day => LangConfig.Current.GetLangByKey("timeDisplay.days", ((seconds - 1) / Day) + 1),
        > Hour => LangConfig.Current.GetLangByKey("timeDisplay.hours", (seconds + Hour - 1) / Hour),
        _ => $"{seconds / 60:00}:{seconds % 60:00}",
    };

    /// <summary>The same in the older way, which rounds to the nearest unit; simple writes the unit as one letter.</summary>
    public static string FormatUnlimitedTime_Obsolete(int seconds, bool simple)
    {
        if (seconds < Hour) return FormatUnlimitedTime(seconds);
        var (unit, letter, one, many) = seconds >= Day
            ? (Day, "d", "timeDisplay.day", "timeDisplay.days")
            : (Hour, "h", "timeDisplay.hour", "timeDisplay.hours");
        var count = (int)Math.Round(seconds / (double)unit);
        if (simple) return $"{count}{letter}";
        return LangConfig.Current.GetLangByKey(count < 2 ? one : many, count);
    }

    /// <summary>What is seen while no screen asks for anything else; null for nothing.</summary>
    public void SetBase(UserInfoParams? request)
    {
        if (request == _baseParams) return;
        _baseParams = request;
        UpdateActive();
    }

    /// <summary>Asks for counters until <see cref="Hide"/> is called with the same object.</summary>
    public void Show(UserInfoParams request)
    {
        _paramses.Remove(request);
        _paramses.Add(request);
        UpdateActive();
    }

    public void Hide(UserInfoParams request)
    {
        if (_paramses.Remove(request)) UpdateActive();
    }

    /// <summary>Forgets all requests.</summary>
    public void Reset()
    {
        _baseParams = null;
        _paramses.Clear();
        UpdateActive();
    }

    /// <summary>Puts another counter of lives in the place of the usual one; null brings that back.</summary>
    public void SetCurrEnergyPropertyView(EnergyPropertyBaseView? view)
    {
        if (_currEnergyPropertyView != null) _currEnergyPropertyView.onDelayInfoChanged -= PropertyInfoChanged;
        _currEnergyPropertyView = view;
        if (view != null) view.onDelayInfoChanged += PropertyInfoChanged;

        // It has missed the bar's last coming or going.
        energyPropertyView.OnPramasChanged(false, _currShowHeart, !_currShowHeart);
        UpdateActive();
    }

    /// <summary>Counters that are on their way out are gone at once.</summary>
    public void EndFades()
    {
        foreach (var view in (UIElementEffect[])[energyPropertyView.effectView, goldView, starView])
        {
            if (view.IsHideAction) view.FinishAction();
        }
    }

    public void UpdateActive()
    {
        var heart = _currShowHeart;
        var gold = _currShowGold;
        var star = _currShowStar;
        var request = _paramses.LastOrDefault() ?? _baseParams;
        _currShowHeart = _propertyParams.showHeart || request is { showHeart: true };
        _currShowGold = _propertyParams.showGold || request is { showGold: true };
        _currShowStar = _propertyParams.showStar || request is { showStar: true };
        energyPropertyView.OnPramasChanged(request is { showHeartPlus: true }, _currShowHeart, heart);

        // Without a shop no plus promises more coins, but the counter still tells what they are for.
        _answersForGold = request is { showGoldPlus: true };
        goldPlusView.SetActive(_answersForGold && IPublisherServices.Current != null);
        if (_currShowGold != gold) goldView.TriggerAction(_currShowGold ? goldView.showAction : goldView.hideAction);
        else if (_currShowGold) goldView.SetSelectable(_answersForGold);
        if (_currShowStar != star) starView.TriggerAction(_currShowStar ? starView.showAction : starView.hideAction);
        Arrange();
        UpdateView();
    }

    public void UpdateView()
    {
        if (!IsActive) return;
        energyPropertyView.UpdateView();
        goldPropertyView.UpdateView();
        starPropertyView.UpdateView();
    }

    public void OnGoldPlusClick()
    {
        if (_answersForGold && !IsHeld) PopupPanelManager.Current?.ShowDiamondShopBox(new(PaySourceVia.UserBar));
    }

    protected override void OnCreated()
    {
        if (!UIManager.Instance!.AddCacheGameObject(this)) return;
        World.SetSingle<IRewardCounters>(this);
        World.Screen.Resized += Arrange;
        goldPropertyView.onDelayInfoChanged += PropertyInfoChanged;
        starPropertyView.onDelayInfoChanged += PropertyInfoChanged;
        _defaultEnergyPropertyView.onDelayInfoChanged += PropertyInfoChanged;
        goldView.actionFinishCallback += GoldButtonActionFinishCallback;
        UpdateActive();
    }

    protected override void OnDestroyed() => World.Screen.Resized -= Arrange;

    private void Arrange()
    {
        // What fades out does so where it was.
        if (!_currShowHeart && !_currShowGold && !_currShowStar) return;
        var isLevel = GameManager.Instance is { isLevelScene: true };
        var isTall = World.Screen.Aspect <= 1;
        var width = Screen.Design.Y * World.Screen.Aspect;

        // Only a won level shows stars. They stand with the coins in the middle, above the prize.
        var aside = _currShowStar ? (width / 2) - MiddleOfPrizes : Math.Min(width - TopBarTemplate.FullWidth, RoomForMoves);
        var placeInLevel = isTall ? PlaceInTallLevel : new(Math.Max(0, aside), 0);
        row.AnchoredPosition = isLevel ? placeInLevel : Vector2.Zero;
        if (!_currShowGold) return;
        var isAlone = !_currShowHeart && !_currShowStar;
        goldView.Object.GetUiRect().AnchoredPosition =
            new((isLevel && isTall && isAlone ? TopBarTemplate.Lives : TopBarTemplate.Coins).X, TopBarTemplate.FromTop);
    }

    private void PropertyInfoChanged()
    {
        _propertyParams = new(
            energyPropertyView.HasDelayInfo, false, goldPropertyView.HasDelayInfo, false, starPropertyView.HasDelayInfo);
        UpdateActive();
    }

    private void GoldButtonActionFinishCallback(bool interrupted)
    {
        if (!interrupted && goldView.IsShowAction) goldView.SetSelectable(_answersForGold);
    }
}
