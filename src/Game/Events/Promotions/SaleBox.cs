/*
 * Shows an offer and takes it through the store. OnShowEffectStart reads the offer from AnimInfo,
 * finds its store item, writes the prices and lets the subclass show the rewards. Purchase hands
 * this box to the store as listener; the store's callbacks then set and clear Purchasing, which
 * blocks Close and a second Purchase. Subclasses follow along through OnBuying, OnClosing and
 * OnBought.
 */
namespace orvel.game;

/// <summary>The box of an offer: it buys it, and can't be closed while the store is asked.</summary>
public abstract class SaleBox : PopupPanel, VaxoPurchaseManagerPurchaseListener
{
    /// <summary>The source of a box that opens by itself.</summary>
    public const string AutoPop = "AutoPop";

    public Label Price1 { get; set; } = null!;

    /// <summary>On the button.</summary>
    public Label Price2 { get; set; } = null!;

    public Label OriginalPrice { get; set; } = null!;

    public UITextLanguage? PriceOff { get; set; }

    public SceneObject LoadingImage { get; set; } = null!;

    public SceneObject ButtonContent { get; set; } = null!;

    /// <summary>Degrees a second of the spinner.</summary>
    public float Speed { get; set; } = -360;

    public bool Purchasing { get; private set; }

    protected DiamondPayItem payItem { get; private set; } = null!;

    protected IAPItem? iapItem { get; private set; }

    protected string sourse { get; private set; } = "";

    /// <summary>
    /// False for a null offer, without a store, and for an empty price.
    /// </summary>
    public static bool PriceAvailable(DiamondPayItem? payItem) =>
        payItem != null && VaxoPurchaseManager.Instance?.PriceStringOfItem(payItem.iapId) is { Length: > 0 };

    /// <summary>
    /// Rounds up to whole percents: 4.99 instead of 9.99 saves 50.05 percent and gives "51". A
    /// price that is zero or below gives "--".
    /// </summary>
    public static string PercentOff(double price, double original) =>
        price > 0 && original > 0 ? $"{(int)MathF.Ceiling((float)((original - price) / original * 100))}" : "--";

    public void Purchase()
    {
        // iapItem is null when the configuration has no such item, and then nothing is bought.
        if (!Purchasing && !IsHiding() && iapItem != null)
        {
            VaxoPurchaseManager.Instance?.PurchaseItem(iapItem.iapID, nameof(PaySourceVia.GiftBox), this);
        }
    }

    public void Close()
    {
        if (Purchasing || IsHiding()) return;
        OnClosing();
        HidePopupPanel(PopupPanelManager.CreateDefaultPopupPanelAnimInfo(GetType()));
    }

    public void OnPurchaseStarted(string key)
    {
        // Callbacks for other items are ignored, here and on finishing.
        if (key != iapItem?.iapID) return;
        SetPurchasing(true);
        OnBuying();
    }

    public void OnPurchaseFinished(string key, VaxoPurchaseResult result)
    {
        if (key != iapItem?.iapID) return;
        // Must come before Close, which does nothing while Purchasing is set.
        SetPurchasing(false);
        PopupPanelManager.Current?.ShowPurchasePromptBox(new(result, key));
        Close();
        OnBought(result);
    }

    /// <summary>Fills in what the offer holds; the prices are there already.</summary>
    protected abstract void ShowRewards(IAPItem item);

    protected virtual void OnClosing()
    {
    }

    protected virtual void OnBuying()
    {
    }

    protected virtual void OnBought(VaxoPurchaseResult result)
    {
    }

    protected override void OnEscape() => Close();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        payItem = (DiamondPayItem)AnimInfo!.data!;
        sourse = AnimInfo.trackV4;
        // Puts the spinner and button at rest before the early return below can be taken.
        SetPurchasing(false);
        iapItem = IAPConfig.Current.GetIAPItemByID(payItem.iapId);
        // Without an item or a store the labels and rewards are left as they were.
        if (iapItem is not { } item || VaxoPurchaseManager.Instance is not { } store) return;
        Price1.Text = Price2.Text = store.PriceStringOfItem(item.iapID);
        // With no original price the label repeats the current one.
        OriginalPrice.Text = payItem.GetOriginalPriceString() is { Length: > 0 } original ? original : Price1.Text;
        PriceOff?.arg = PercentOff(store.PriceDoubleOfItem(item.iapID), payItem.GetOriginalPriceDouble());
        ShowRewards(item);
    }

    protected override void OnUpdate(float delta)
    {
        if (Purchasing) LoadingImage.LocalEuler += new Vector3(0, 0, Speed * delta);
    }

    private void SetPurchasing(bool isOn)
    {
        Purchasing = isOn;
        LoadingImage.SetActive(isOn);
        ButtonContent.SetActive(!isOn);
    }
}
