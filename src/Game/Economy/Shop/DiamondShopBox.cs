namespace orvel.game;

/// <summary>
/// Sells coins for money: two rows of packs, and before them the gift of a sale and the saving pot while there are such.
/// </summary>
[Box("Popup/DiamondShop", PopupPanelType.DiamondShop)]
public sealed class DiamondShopBox : PopupPanel
{
    public const int MostPacks = 6;
    public const float ColumnWidth = 437;
    public const float GiftWidth = 596;
    public const float Gap = 20;
    public const float RowHeight = 364;

    /// <summary>Raised before the cells are filled: the moment for a sale that is due to begin.</summary>
    public const string OpeningEvent = "DiamondShopBoxOpening";

    private const float Rims = 65;
    private const float WidestWithGift = 1730;
    private const float Widest = 1550;

    /// <summary>What one row of packs after the other can take, in a tall window and in its lower rows.</summary>
    private const int TallColumns = 2;

    private const float Height = 900;

    private DiamondShopBoxInfo _info = null!;
    private bool _isTall;
    private bool _foldUI = true;

    public required DiamondShopItem[] items { get; init; }

    public required SceneObject MoreBtn { get; init; }

    public required UiRect Rect_Grid { get; init; }

    public required UiRect Rect_Gift { get; init; }

    public required UiRect Rect_Normail { get; init; }

    public required UiRect BgRect { get; init; }

    public required ScrollView scrollRect { get; init; }

    public required SquareFit fit { get; init; }

    public bool IsBuying { get; set; }

    /// <summary>Some packs make room for the pot or the gift.</summary>
    public bool FoldUI => _foldUI && (Gift != null || Pot != null);

    private bool IsTall => World.Screen.Aspect < 1;

    private static SaveMoneyActivityController? Pot => SaveMoneyEvent.Controller is { IsStarted: true } pot ? pot : null;

    private static DiamondPayItem? Gift => PromotionDaily.Instance is { CanShow: true } sale ? sale.CurrentGift : null;

    /// <summary>The store has named a price for every pack.</summary>
    public static bool PriceAvailable(DiamondShopBoxInfo info) => VaxoPurchaseManager.Instance is { } store
        && info.shopItemList.Count > 0 && info.shopItemList.All(pack => store.PriceStringOfItem(pack.iapId).Length > 0);

    public void UnFold()
    {
        var wasFolded = FoldUI;
        _foldUI = false;
        if (wasFolded) UpdateList();
    }

    public void UpdateList()
    {
        var pot = Pot;
        var gift = Gift;
        var budget = MostPacks;
        if (FoldUI) budget -= (pot != null ? 2 : 0) + (gift != null ? 2 : 0) + 1;
        var packs = _info.shopItemList.OrderBy(pack => pot != null && pack.iapKey != SaveMoneyActivityController.IAP_KEY_TARGET)
            .Take(budget).ToList();

        var potCell = Rect_Normail.Object.Find("savingPotItem")!;
        potCell.SetActive(pot != null);
        if (pot != null)
        {
            var cell = potCell.GetComponent<DiamondShopItemSavePot>()!;
            var id = IAPConfig.Current.GetIAPItemByKey(SaveMoneyActivityController.IAP_KEY)?.iapID ?? "";
            cell.UpdateDiamondPayItem(this, id, SaveMoneyActivityController.IAP_KEY, _info.paySourceVia);
            cell.InitSavePot(pot);
        }

        // In a tall window only so much stands in the two upper rows, beside the gift and the pot, and the rest below.
        _isTall = IsTall;
        var first = pot != null ? 1 : 0;
        var columns = (packs.Count + 1) / 2;
        if (_isTall) columns = TallColumns - first - (gift != null ? 1 : 0);
        var more = packs.Count < MostPacks ? 1 : 0;
        var below = _isTall ? Math.Max(0, packs.Count + more - (2 * columns) + 1) / 2 : 0;
        var width = ((first + columns) * ColumnWidth) - Gap + (gift != null ? GiftWidth : 0);
        var lift = below * RowHeight / 2;
        for (var i = 0; i < items.Length; i++)
        {
            items[i].Object.SetActive(i < packs.Count);
            if (i >= packs.Count) continue;
            items[i].UpdateDiamondPayItem(this, packs[i], _info.paySourceVia);
            Place(items[i].Object, i);
        }

        MoreBtn.SetActive(more > 0);
        if (packs.Count > 0) Place(MoreBtn, packs.Count);
        Rect_Gift.Object.SetActive(gift != null);
        if (gift != null)
        {
            Rect_Gift.Object.Find("shopItemGift")!.GetComponent<DiamondShopItem>()!
                .UpdateDiamondPayItem(this, gift, _info.paySourceVia);
        }
        Resize(first + columns, gift != null, below);
        var potPlace = potCell.GetUiRect();
        potPlace.AnchoredPosition = potPlace.AnchoredPosition with { Y = lift };
        Rect_Gift.AnchoredPosition = Rect_Gift.AnchoredPosition with { Y = lift };

        void Place(SceneObject cell, int index)
        {
            var left = first * ColumnWidth;
            var row = 0;
            var lower = index - (2 * columns);
            if (_isTall && lower >= 0)
            {
                left = ((width - (TallColumns * ColumnWidth) + Gap) / 2) - (gift != null ? GiftWidth : 0);
                index = lower % TallColumns;
                row = 2 + (lower / TallColumns);
            }
            else
            {
                row = index / columns;
                index %= columns;
            }

            cell.GetUiRect().AnchoredPosition =
                new(left + (index * ColumnWidth) + ((ColumnWidth - Gap) / 2), ((0.5f - row) * RowHeight) + lift);
        }
    }

    /// <summary>Switches every button off, and shows the cell's as busy.</summary>
    public void StartBuy(DiamondShopItem cell)
    {
        IsBuying = true;
        SetButtons(Object, UIButtonStatus.disenable);
        SetButtons(cell.Object, UIButtonStatus.loading);
    }

    public void FinishedBuy()
    {
        IsBuying = false;
        OnClose();
        SetButtons(Object, UIButtonStatus.enable);
    }

    public void OnClose()
    {
        if (IsHiding() || PopupPanelManager.Current is not { } boxes) return;
        ScientificRevenueManager.NotifyPaymentWallClosed();
        boxes.ReturnFromShop(_info);
        boxes.HideDiamondShopBox(this);
    }

    protected override void OnEscape()
    {
        if (!IsBuying) OnClose();
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _info = (DiamondShopBoxInfo)AnimInfo!.data!;
        ScientificRevenueManager.NotifyPaymentWallViewed(_info.adKey, _info.paySourceVia.ToString());
        EventManager.ExecuteEvent(OpeningEvent);
        UpdateList();
    }

    protected override void OnUpdate(float delta)
    {
        base.OnUpdate(delta);
        if (_info != null && _isTall != IsTall && !IsBuying) UpdateList();
    }

    private static void SetButtons(SceneObject part, UIButtonStatus status)
    {
        foreach (var handle in part.GetComponentsInChildren<UIButtonStatusHandle>(true)) handle.SetStatus(status);
    }

    private void Resize(int columns, bool hasGift, int rowsBelow)
    {
        var gifts = hasGift ? GiftWidth : 0;
        Rect_Normail.Width = (columns * ColumnWidth) - Gap;
        Rect_Normail.AnchoredPosition = new(gifts, 0);
        Rect_Grid.Width = Rect_Normail.Width + gifts;
        Rect_Grid.AnchoredPosition = Vector2.Zero;
        var total = Rect_Grid.Width + Rims;
        var limit = hasGift ? WidestWithGift : Widest;
        scrollRect.IsHorizontal = total > limit;
        BgRect.Width = Math.Min(total, limit);
        BgRect.Height = Height + (rowsBelow * RowHeight);
        fit.Needs = new(BgRect.Width + 120, 1080 + (rowsBelow * RowHeight));
    }
}
