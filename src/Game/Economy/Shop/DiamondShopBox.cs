/*
 * Lays out the coin shop when it opens, unfolds or turns between wide and tall, and sees a
 * purchase through from locked buttons to closing. OnShowEffectStart stores the info that the
 * later steps read; UpdateList then takes the running pot and gift, chooses the packs, and fills
 * and places the cells by a DiamondShopGrid. The cells call back: StartBuy when a purchase starts,
 * FinishedBuy when it ends, which closes the box. IsBuying spans that time and holds back Escape
 * and a new layout.
 */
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

    /// <summary>
    /// The list's window is inset by 32 and 33 at its sides, so the panel must be this much wider
    /// than the grid.
    /// </summary>
    private const float Rims = 65;
    private const float WidestWithGift = 1730;
    private const float Widest = 1550;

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
        // FoldUI depends on _foldUI, so it must be read before the field is cleared; afterwards it
        // is false and the list would not be rebuilt.
        var wasFolded = FoldUI;
        _foldUI = false;
        if (wasFolded) UpdateList();
    }

    public void UpdateList()
    {
        var pot = Pot;
        var gift = Gift;
        var packs = ChoosePacks(pot != null, gift != null);
        var grid = new DiamondShopGrid(packs.Count, pot != null, gift != null, IsTall);
        _isTall = grid.IsTall;
        FillPot(pot, grid);
        FillPacks(packs, grid);
        FillGift(gift, grid);
        Resize(grid);
    }

    /// <summary>Switches every button off, and shows the cell's as busy.</summary>
    public void StartBuy(DiamondShopItem cell)
    {
        IsBuying = true;
        SetButtons(Object, UIButtonStatus.disenable);
        // Must come second: the cell lies under Object, so the call before has just set its
        // handles to disenable as well.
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
        // The close button is switched off through its status handle during a purchase, but Escape
        // passes through no button and needs this check.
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
        // _info is null until the show effect starts. A turn during a purchase is not lost:
        // _isTall keeps its old value, so the difference is still found once IsBuying is false.
        if (_info != null && _isTall != IsTall && !IsBuying) UpdateList();
    }

    private static void SetButtons(SceneObject part, UIButtonStatus status)
    {
        foreach (var handle in part.GetComponentsInChildren<UIButtonStatusHandle>(true)) handle.SetStatus(status);
    }

    private List<DiamondPayItem> ChoosePacks(bool hasPot, bool hasGift)
    {
        // Folded, the packs give up one place for the button and two each for pot and gift: 6 - 1
        // - 2 = 3 packs beside one of them, 6 - 1 - 2 - 2 = 1 beside both.
        var room = MostPacks;
        if (FoldUI) room--;
        if (FoldUI && hasPot) room -= 2;
        if (FoldUI && hasGift) room -= 2;
        // False sorts before true and the sort is stable, so beside a pot the target pack comes
        // first and survives the cut, while the others keep their order. Without a pot nothing
        // moves.
        return _info.shopItemList.OrderBy(pack => hasPot && pack.iapKey != SaveMoneyActivityController.IAP_KEY_TARGET)
            .Take(room).ToList();
    }

    private void FillPot(SaveMoneyActivityController? pot, DiamondShopGrid grid)
    {
        var cell = Rect_Normail.Object.Find("savingPotItem")!;
        cell.SetActive(pot != null);
        cell.GetUiRect().AnchoredPosition = cell.GetUiRect().AnchoredPosition with { Y = grid.Lift };
        if (pot == null) return;
        var item = cell.GetComponent<DiamondShopItemSavePot>()!;
        var id = IAPConfig.Current.GetIAPItemByKey(SaveMoneyActivityController.IAP_KEY)?.iapID ?? "";
        // Writes price.Text, which InitSavePot copies to the other buttons, so these two calls
        // must keep their order.
        item.UpdateDiamondPayItem(this, id, SaveMoneyActivityController.IAP_KEY, _info.paySourceVia);
        item.InitSavePot(pot);
    }

    private void FillPacks(List<DiamondPayItem> packs, DiamondShopGrid grid)
    {
        for (var i = 0; i < items.Length; i++)
        {
            items[i].Object.SetActive(i < packs.Count);
            if (i >= packs.Count) continue;
            items[i].UpdateDiamondPayItem(this, packs[i], _info.paySourceVia);
            items[i].Object.GetUiRect().AnchoredPosition = grid.PlaceOf(i);
        }

        MoreBtn.SetActive(grid.HasMore);
        // PlaceOf divides by the number of pack columns, which is 0 in a wide window without
        // packs; the check avoids that division.
        if (packs.Count > 0) MoreBtn.GetUiRect().AnchoredPosition = grid.PlaceOf(packs.Count);
    }

    private void FillGift(DiamondPayItem? gift, DiamondShopGrid grid)
    {
        Rect_Gift.Object.SetActive(gift != null);
        Rect_Gift.AnchoredPosition = Rect_Gift.AnchoredPosition with { Y = grid.Lift };
        if (gift == null) return;
        var item = Rect_Gift.Object.Find("shopItemGift")!.GetComponent<DiamondShopItem>()!;
        item.UpdateDiamondPayItem(this, gift, _info.paySourceVia);
    }

    private void Resize(DiamondShopGrid grid)
    {
        Rect_Normail.Width = grid.Width;
        Rect_Normail.AnchoredPosition = new(grid.GiftWidth, 0);
        Rect_Grid.Width = grid.Width + grid.GiftWidth;
        Rect_Grid.AnchoredPosition = Vector2.Zero;
        var total = Rect_Grid.Width + Rims;
        var limit = grid.HasGift ? WidestWithGift : Widest;
        // In a wide window six packs alone take 1291 + 65 = 1356 and fit within 1550. Unfolded
        // beside a pot they take 1728 + 65 = 1793, so the panel stops at 1550 and the list
        // scrolls.
        scrollRect.IsHorizontal = total > limit;
        BgRect.Width = Math.Min(total, limit);
        BgRect.Height = Height + (grid.RowsBelow * RowHeight);
        fit.Needs = new(BgRect.Width + 120, 1080 + (grid.RowsBelow * RowHeight));
    }
}
