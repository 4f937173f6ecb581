/*
 * Shows a box, opens it and hands out its rewards batch by batch. OnShowEffectStart takes the
 * Data, queues the batches and puts the box in place; OpenRewardBox runs once the box has flown in
 * or, without a curve, once the view has appeared. The event raised by the opening animation calls
 * ShowAwardItems, which takes one batch from the queue and lets it pop out. When it has landed,
 * continueView comes up, and a click leads through HideAwardItems to the next batch. An empty
 * queue closes the view, which then destroys the box and announces the closing.
 */
namespace orvel.game;

/// <summary>
/// Opens a gift that the player has been given already. Its rewards pop out a batch at a time, and fly off at a click.
/// </summary>
[Box("Popup/OpenGiftView", PopupPanelType.OpenGiftView)]
public sealed partial class OpenGiftView : PopupPanel
{
    public const string OPEN_GIFT_VIEW_CLOSED = "OPEN_GIFT_VIEW_CLOSED";

    private const float BetweenItems = 1 / 15f;

    /// <summary>
    /// The views of the batch on show, itemPerfab among them; ResetAwardItems empties it between
    /// batches.
    /// </summary>
    private readonly List<SystemAwardItemView> _items = [];
    private readonly Queue<SystemAwardItem[]> _itemsQueue = [];
    private Data _data = null!;
    private PopupEffectType _popupEffectType;
    private float _defaultAlphaValue;

    /// <summary>Set while a piece of furniture is shown, which fades in place of flying.</summary>
    private UIElementEffect? _currUIElementEffect;

    public required SceneObject itemsHolder { get; init; }

    /// <summary>The first view of every batch, and the pattern of the others. Its first child is what moves.</summary>
    public required SystemAwardItemView itemPerfab { get; init; }

    public required SceneObject continueView { get; init; }

    public required UITextLanguage introduceWord { get; init; }

    public required SceneObject animationContainer { get; init; }

    /// <summary>Sends the batch on its way, once all of it has landed.</summary>
    public void HideAwardItems()
    {
        // The button, the overlay, the content and escape all end up here. The button's visibility
        // is the gate: clicks while a batch is still landing or already leaving do nothing.
        if (!continueView.ActiveSelf) return;
        continueView.SetActive(false);
        if (_currUIElementEffect != null)
        {
            _currUIElementEffect.HideAnim();
            _currUIElementEffect.actionFinishCallback += HideAwardItemsFinishCallback;
            return;
        }

        _data.ClearDelayInfo();
        // Counts the coin views still pouring, plus one for this method itself, so the next batch
        // can't start before the loop is through. With two coin rewards it starts at 3 and the
        // last of three calls to Gone moves on; without coins it is 1 and the call below the loop
        // does so at once.
        var pouring = _items.Count(view => view.awardItem!.type == SysteItemType.Diamond) + 1;
        foreach (var view in _items.ToArray())
        {
            var fly = view.Object.GetComponentInChildren<FlyProp>()!;
            var visual = view.Object.Children[0];
            if (view.awardItem!.type == SysteItemType.Diamond)
            {
                fly.Fly(() => Gone(visual), null);
                continue;
            }

            fly.Fly();
            visual.SetActive(false);
        }

        Gone(null);

        void Gone(SceneObject? coins)
        {
            coins.OrNull()?.SetActive(false);
            if (--pouring == 0 && !IsDestroyed) ShowNextBatch();
        }
    }

    protected override void OnEscape() => HideAwardItems();

    protected override void BoxOverlayClick() => HideAwardItems();

    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType wayType) => _popupEffectType;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Kept because OnShowEffectStart overwrites the overlay's value, with 0 for a gift without
        // shade.
        _defaultAlphaValue = GetComponent<UIBoxOverlayInfo>()!.alphaValue;
        EventTriggerListener.Get(mainContent).onClick += _ => HideAwardItems();
    }

    protected override void OnShowEffectStart()
    {
        _data = (Data)AnimInfo!.data!;
        var box = _data.rewardBoxConfig;
        GetComponent<UIBoxOverlayInfo>()!.alphaValue = _data.showBlackShade ? _defaultAlphaValue : 0;
        // A box that flies in replaces the view's own entrance. OnShowEffectDone puts the base's
        // choice back.
        _popupEffectType = box.curve != null ? PopupEffectType.NONE : base.GetEffectTypeByWayType(AnimInfo.wayType);
        base.OnShowEffectStart();
        UIBoxOverlay.StaticUpdateView();
        QueueBatches();
        BringFurniture();
        ResetAwardItems();
        continueView.SetActive(false);

        // Removed before it is added, so that the box never calls twice for one event and no batch
        // is skipped.
        box.anim.Happened -= OnGiftAnimEvent;
        box.anim.Happened += OnGiftAnimEvent;
        box.anim.ClearTracks();
        box.anim.Play("still1");
        box.ShowImage();
        // Has to come before SetupCurveAndExcude, which reads the distance to fly from the box's
        // place in this container: from (200, 500) it flies by (-200, -500).
        _data.SetContainerParent(animationContainer);
        box.curve?.endCallBack = OpenRewardBox;
        box.SetupCurveAndExcude();

        introduceWord.Object.SetActive(_data.introduceKey.Length > 0);
        if (_data.introduceKey.Length == 0) return;
        introduceWord.langKey = _data.introduceKey;
        introduceWord.Refresh(false);
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        _popupEffectType = base.GetEffectTypeByWayType(AnimInfo!.wayType);
        if (_data.rewardBoxConfig.curve == null) OpenRewardBox();
    }

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        _data.rewardBoxConfig.Object.Destroy();
        EventManager.ExecuteEvent(OPEN_GIFT_VIEW_CLOSED, _data.rewardBoxConfig.sourceType);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Furniture leaves HideAwardItems before the release there, so a gift of furniture alone
        // gives up its hold on the counters here. The data is null if the view was never shown.
        if (GameManager.GameIsActive) _data?.ClearDelayInfo();
    }

    /// <summary>First everything that flies, lives and coins leading; then each piece of furniture by itself.</summary>
    private void QueueBatches()
    {
        _itemsQueue.Clear();
        // Furniture, coins, energy and a second piece of furniture become three batches: energy
        // with coins, the first piece, the second piece.
        var skins = _data.awards.ToLookup(award => award.type == SysteItemType.Skin);
        if (skins[false].Any())
            _itemsQueue.Enqueue(
                [.. skins[false].OrderBy(
                    award => award.type switch
                    {
                        SysteItemType.Energy or SysteItemType.UnlimitEnergy => 0,
                        SysteItemType.Diamond => 1,
                        _ => 2,
                    })]);
        foreach (var skin in skins[true]) _itemsQueue.Enqueue([skin]);
    }

    /// <summary>It may belong to a room that is not built yet, and comes out last.</summary>
    private void BringFurniture()
    {
        foreach (var skin in _data.awards.Where(award => award.type == SysteItemType.Skin))
        {
            if (AssetUtility.CreateSystemItem(skin.type, skin.subType) is { } look) MapArt.BringSoon(this, look);
        }
    }

    private void OpenRewardBox()
    {
        var box = _data.rewardBoxConfig;
        if (box.sourceType == RewardBoxSourceType.DailyBonus) SoundManager.Instance?.OpenDailyChest();
        else if (box.sourceType is RewardBoxSourceType.Gift or RewardBoxSourceType.BonusGift)
        {
            SoundManager.Instance?.OpenGiftBox();
        }

        box.ShowAnimation();
        box.UseDefaultMat();
        box.anim.Play("shou");
    }

    /// <summary>
    /// The event's name is not looked at: each event of the animation takes a batch from the queue.
    /// </summary>
    private void OnGiftAnimEvent(SkeletonPlay play, string name) => ShowAwardItems();

    private void ShowNextBatch()
    {
        ResetAwardItems();
        ShowAwardItems();
    }

    private void ShowAwardItems()
    {
        if (!_itemsQueue.TryDequeue(out var batch))
        {
            PopupPanelManager.Current?.HideOpenGiftView(this);
            return;
        }

        // Furniture is always alone in its batch, so the first reward decides for the whole batch
        // whether it fades or flies.
        _currUIElementEffect = batch[0].type == SysteItemType.Skin ? itemPerfab.GetComponent<UIElementEffect>() : null;
        itemPerfab.Object.SetActive(true);
        for (var i = 0; i < batch.Length; i++)
        {
            var view = i == 0 ? itemPerfab : itemPerfab.Object.Copy(itemsHolder).GetComponent<SystemAwardItemView>()!;
            view.UpdateView(batch[i]);
            if (_currUIElementEffect == null) view.Object.GetComponentInChildren<FlyProp>(true)!.item = batch[i];
            _items.Add(view);
            view.StartRoutine(ItemAction(view.Object, i * BetweenItems, i == batch.Length - 1));
        }
    }

    private IEnumerator<Wait?> ItemAction(SceneObject view, float delay, bool isLast)
    {
        // The row has to be laid out before anybody knows where to go.
        var visual = view.Children[0];
        visual.SetActive(false);
        yield return null;
        visual.SetActive(true);
        visual.GetOrAddComponent<CanvasGroup>().Alpha = 1;
        // The box's opening as seen from the reward's own slot. The slot stays in the row; only
        // its child travels, from here to zero.
        var start = view.WorldToLocal(_data.rewardBoxConfig.rewardItemMoveBeginPos.Position);
        visual.LocalPosition = start;
        visual.LocalScale = new(0.2f);
        // Each step aims at a share of the start on the far side of the slot. From (0, -180) it
        // goes to (0, 20), back to (0, -10) and then to (0, 0), in 0.6 seconds. The fourth reward
        // of a batch waits 0.2 seconds first and lands after 0.8.
        visual.RunActions(
            new KDelayTime(delay), Step(0.2f, 1 / 9f, 1.05f), Step(7 / 30f, -1 / 18f, 0.95f), Step(1 / 6f, 0, 1),
            new VaxoCallFunc(() =>
            {
                // In a long frame they all land at once, in any order.
                if (isLast) continueView.SetActive(true);
            }));

        KKSpawn Step(float seconds, float overshoot, float size) =>
            new(new KKMoveTo(seconds, -start * overshoot), new KKScaleTo(seconds, size, size, 1));
    }

    private void HideAwardItemsFinishCallback(bool interrupted)
    {
        if (!interrupted) ShowNextBatch();
    }

    private void ResetAwardItems()
    {
        foreach (var view in _items.Where(view => view != itemPerfab)) view.Object.DestroyNow();
        itemPerfab.Object.SetActive(false);
        _items.Clear();
        // The same effect on itemPerfab serves every piece of furniture. A handler left on it
        // would move on twice after the next piece.
        _currUIElementEffect?.actionFinishCallback -= HideAwardItemsFinishCallback;
        _currUIElementEffect?.Reset();
    }
}
