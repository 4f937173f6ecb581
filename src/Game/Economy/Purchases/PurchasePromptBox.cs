/*
 * Shows how a purchase ended and hands over what a successful one brought. OnShowEffectStart takes
 * the PurchasePromptBoxInfo from AnimInfo and picks the view; for a success, ShowProduct lays out
 * a row and a flight for each award, then UpdatePurchaseResult grants them through _held and
 * completes the purchase. The button and escape both lead to OnContinue, which releases the held
 * gains, starts the flights and closes through Leave. Bought reads _info, so nothing that uses it
 * may run before OnShowEffectStart has set it.
 */
namespace orvel.game;

/// <summary>
/// The end of every purchase. A success is granted and saved as the box comes; its button only lets the awards fly.
/// </summary>
[Box("Popup/PurchasePromptBox")]
public sealed class PurchasePromptBox : PopupPanel
{
    private const string GiftCardKey = "com.quillaby.kestrand.amazongiftcard4999";
    private const string SummerSaleKey = "com.quillaby.kestrand.summerprojectsale499";
    private const int LastLevelOfSummerTip = 17;

    private readonly List<FlyProp> _flights = [];
    /// <summary>
    /// Every award is granted through this. OnContinue releases it, and so does OnDestroyed, for a
    /// box that goes without a press.
    /// </summary>
    private readonly HeldGains _held = new();
    private PurchasePromptBoxInfo _info = null!;
    private bool _coldIsFlying;

    public required SceneObject succView { get; init; }

    public required SceneObject failedView { get; init; }

    public required Image succIcon { get; init; }

    public required UITextLanguage succName { get; init; }

    public required UITextLanguage failedTitle { get; init; }

    public required UITextLanguage failedDes { get; init; }

    public required UITextLanguage failedButton { get; init; }

    /// <summary>The row of the first award; the others get copies.</summary>
    public required SceneObject infoItem { get; init; }

    /// <summary>
    /// Null also for a success whose product the tables don't know; the box then shows the failed
    /// view with the "failed" texts and grants nothing.
    /// </summary>
    private IAPItem? Bought => _info.type == VaxoPurchaseResult.Succ ? _info.item : null;

    public void OnContinue()
    {
        // A second press after a success would start the same flights again. A failure has no
        // flights, so its presses go straight to Leave.
        if (_coldIsFlying) return;
        _coldIsFlying = Bought != null;
        _held.Release();
        // Just the coin flights carry Leave, so the box waits for them; without coins it leaves at
        // once, while other awards are still flying. Two coin awards may call Leave twice, which
        // its IsHiding check allows for.
        foreach (var flight in _flights) flight.Fly(IsCoins(flight) ? Leave : null, null);
        if (!_flights.Exists(IsCoins)) Leave();

        static bool IsCoins(FlyProp flight) => flight.item!.type == SysteItemType.Diamond;
    }

    protected override void OnEscape() => OnContinue();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _info = (PurchasePromptBoxInfo)AnimInfo!.data!;
        succView.SetActive(Bought != null);
        failedView.SetActive(Bought == null);
        if (Bought is { } item)
        {
            ShowProduct(item);
            UpdatePurchaseResult(item);
            return;
        }

        failedTitle.langKeyTail = failedDes.langKeyTail = failedButton.langKeyTail = _info.type switch
        {
            VaxoPurchaseResult.Invalid => "invalid",
            VaxoPurchaseResult.ServerError => "serverError",
            _ => "failed",
        };
    }

    protected override void OnHideEffectDone()
    {
        if (Bought?.iapKey == GiftCardKey)
        {
            PopupPanelManager.Current?.ShowAlert(
                PopupPanelType.Alert_AmazonGiftTip,
                new() { content = LangConfig.Current.GetLangByKey("amazon_gift_card_success") }, AlertType.OK);
        }
        else if (Bought?.iapKey == SummerSaleKey && GameManager.Instance.User!.CurrMaxLevel <= LastLevelOfSummerTip)
        {
            PopupPanelManager.Current?.ShowAlertOKItemAward();
        }

        base.OnHideEffectDone();
    }

    protected override void OnDestroyed()
    {
        if (GameManager.GameIsActive) _held.Release();
        base.OnDestroyed();
    }

    private void ShowProduct(IAPItem item)
    {
        if (AssetUtility.CreateIconImage(item.icon, "IAPDefault") is { } picture) succIcon.Sprite = picture;
        succName.langKeyTail = item.iapKey;
        infoItem.SetActive(_info.Awards.Count > 0);
        foreach (var award in _info.Awards)
        {
            // Copies are taken from the first row after it was filled in, so everything that
            // differs between awards, including which label is active, has to be set again for
            // each.
            var row = _flights.Count == 0 ? infoItem : infoItem.Copy(infoItem.Parent);
            var flight = row.GetComponentInChildren<FlyProp>(true)!;
            var image = flight.GetComponent<Image>()!;
            flight.item = award;
            image.Sprite = AssetUtility.CreateSystemItem(award.type, award.subType);
            _flights.Add(flight);

            var gold = row.Find("GoldText")!;
            var other = row.Find("ItemText")!;
            gold.SetActive(award.type == SysteItemType.Diamond);
            other.SetActive(!gold.ActiveSelf);
            var amount = (gold.ActiveSelf ? gold : other).GetComponent<Label>()!;
            amount.Text = award.numToString();
            // The row shrinks to its text, capped at the label's own width. With a picture of 100
            // and an item label of 180, a text of 90 gives 190 and a text of 300 gives 280.
            row.GetUiRect().Width = Math.Min(amount.PreferredWidth, amount.Rect.Width) + image.Rect.Width;
        }

        FitAwards(infoItem.Parent!);
    }

    /// <summary>A large pack would stick out of the box.</summary>
    private static void FitAwards(SceneObject row)
    {
        // The room has to be read before the width is changed. With a room of 830, awards that
        // need 1000 get a width of 1000 and a scale of 0.83; fewer awards keep the scale of 1.
        var rect = row.GetUiRect();
        var room = rect.Width;
        rect.Width = Math.Max(room, row.GetComponent<HorizontalLayout>()!.Measure(0).Preferred);
        row.LocalScale = new(room / rect.Width);
    }

    private void UpdatePurchaseResult(IAPItem item)
    {
        var game = GameManager.Instance;
        var user = game.User!;
        // A receipt that the player's document already holds was granted before, so the box may
        // show it again but adds nothing.
        if (user.HasReceipt(_info.Receipt)) return;
        var awards = _info.Awards;
        foreach (var award in awards) _held.Grant(award, TrackGotSource.IAP);
        if (awards.Any(award => award.type == SysteItemType.Diamond))
        {
            if (game.CurrSceneType == SceneType.AreaScene) SoundManager.Instance?.PlayPurchaseCoins();
            else if (game.isLevelScene) SoundManager.Instance?.PlayPurchaseCoinsInLevel();
        }

        // Stays after the grants, because this saves them together with the receipt.
        game.CompletePurchase(item, _info.Receipt);
    }

    private void Leave()
    {
        if (this.Exists() && !IsHiding()) PopupPanelManager.Current?.HidePurchasePromptBox(this, _info);
    }
}
