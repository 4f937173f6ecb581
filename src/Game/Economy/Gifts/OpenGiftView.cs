namespace orvel.game;

/// <summary>Opens a gift that the player has been given already. Its rewards pop out a batch at a time, and fly off at a click.</summary>
[Box("Popup/OpenGiftView", PopupPanelType.OpenGiftView)]
public sealed class OpenGiftView : PopupPanel
{
    public const string OPEN_GIFT_VIEW_CLOSED = "OPEN_GIFT_VIEW_CLOSED";

    private const float FlyInSeconds = 0.5f;
    private const float BetweenItems = 1 / 15f;
    private const float Spacing = 250;

    private Data _data = null!;
    private Queue<SystemAwardItem[]> _itemsQueue = new();
    private List<SceneObject> _items = [];

    public required SceneObject itemsHolder { get; init; }

    public required SceneObject continueView { get; init; }

    public required SceneObject animationContainer { get; init; }

    /// <summary>Sends the batch on its way, once all of it has landed.</summary>
    public void HideAwardItems()
    {
        if (!continueView.ActiveSelf) return;
        continueView.SetActive(false);
        _data.ClearDelayInfo();
        var waitsForCoins = false;
        foreach (var fly in _items.Select(view => view.GetComponentInChildren<FlyProp>()).OfType<FlyProp>().ToList())
        {
            var isCoins = !waitsForCoins && fly.item?.type == SysteItemType.Diamond;
            waitsForCoins |= isCoins;
            if (fly.item?.type != SysteItemType.Skin) fly.Fly(isCoins ? ShowAwardItems : null, null);
            if (!isCoins) fly.Object.SetActive(false);
        }

        if (!waitsForCoins) ShowAwardItems();
    }

    protected override void OnEscape() => HideAwardItems();

    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType wayType) => PopupEffectType.FADE;

    protected override void OnShowEffectStart()
    {
        _data = (Data)AnimInfo!.data!;
        base.OnShowEffectStart();
        var skins = _data.awards.ToLookup(award => award.type == SysteItemType.Skin);
        SystemAwardItem[] first = [.. skins[false].OrderBy(award => award.type switch { SysteItemType.Energy or SysteItemType.UnlimitEnergy => 0, SysteItemType.Diamond => 1, _ => 2 })];
        _itemsQueue = new(skins[true].Select(skin => (SystemAwardItem[])[skin]).Prepend(first).Where(batch => batch.Length > 0));
        continueView.SetActive(false);
        EventTriggerListener.Get(Object).onClick += _ => HideAwardItems();
        var box = _data.rewardBoxConfig;
        box.ShowImage();
        box.Object.SetParent(animationContainer, true);
        box.Object.RunActions(
            new KKEaseSineInOut(new KKSpawn(new KKMoveTo(FlyInSeconds, Vector3.Zero), new KKScaleTo(FlyInSeconds, 1, 1, 1))), new VaxoCallFunc(OpenRewardBox));
    }

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        EventManager.ExecuteEvent(OPEN_GIFT_VIEW_CLOSED, _data.rewardBoxConfig.sourceType);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (GameManager.GameIsActive) _data?.ClearDelayInfo();
    }

    private void OpenRewardBox()
    {
        var box = _data.rewardBoxConfig;
        if (box.sourceType is RewardBoxSourceType.DailyBonus or RewardBoxSourceType.Gift or RewardBoxSourceType.BonusGift) SoundManager.Instance?.OpenGiftBox();
        box.ShowAnimation();
        box.anim.Happened += (_, _) => ShowAwardItems();
        box.anim.Play("shou");
    }

    private void ShowAwardItems()
    {
        foreach (var view in _items) view.SetActive(false);
        if (!_itemsQueue.TryDequeue(out var batch))
        {
            PopupPanelManager.Current?.HideOpenGiftView(this);
            return;
        }

        _items = [.. batch.Select(award => AssetUtility.CreateRewardItem(award, itemsHolder)).OfType<SceneObject>()];
        var start = itemsHolder.WorldToLocal(_data.rewardBoxConfig.rewardItemMoveBeginPos.Position);
        for (var i = 0; i < _items.Count; i++)
        {
            var target = new Vector3((i - ((_items.Count - 1) / 2f)) * Spacing, 0, 0);
            KKSpawn Step(float seconds, float overshoot, float size) =>
                new(new KKMoveTo(seconds, target + ((target - start) * overshoot)), new KKScaleTo(seconds, size, size, 1));
            (_items[i].LocalPosition, _items[i].LocalScale) = (start, new(0.2f, 0.2f, 1));
            _items[i].RunActions(new KDelayTime(i * BetweenItems), Step(0.2f, 1 / 9f, 1.05f), Step(7 / 30f, -1 / 18f, 0.95f), Step(1 / 6f, 0, 1));
        }

        After(((_items.Count - 1) * BetweenItems) + 0.6f, () => continueView.SetActive(true));
    }

    /// <summary>What is opened. From here on the counters hold the rewards back, and the box lies over everything.</summary>
    public sealed class Data
    {
        private readonly RewardHold? _hold;

        public Data(IReadOnlyList<SystemAwardItem> awards, RewardBoxConfig box)
        {
            (this.awards, rewardBoxConfig) = (awards, box);
            if (UserInfo.Current is { } counters) _hold = new(counters, awards);
            UIManager.Instance.AddToHolder(UIHolderType.Effect, box.Object, true);
        }

        public IReadOnlyList<SystemAwardItem> awards { get; }

        public RewardBoxConfig rewardBoxConfig { get; }

        public void ClearDelayInfo() => _hold?.Release();
    }
}
