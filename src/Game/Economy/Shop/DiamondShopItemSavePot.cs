/*
 * Shows the saving pot as an offer and puts the event's own step before the store purchase.
 * InitSavePot expects UpdateDiamondPayItem to have run, since it copies price.Text to two further
 * buttons and OnBuy needs the box. From then on OnUpdate keeps the buttons and the countdown in
 * step with the controller.
 */
namespace orvel.game;

/// <summary>The saving pot's place in the shop.</summary>
public sealed class DiamondShopItemSavePot : DiamondShopItem
{
    private const int FullPig = 4;

    private SaveMoneyActivityController? _controller;
    private SkeletonRenderer? _pig;
    /// <summary>
    /// The seconds shown are at least 0, so -1 makes the first update write the label.
    /// </summary>
    private int _lastFrameLeftTime = -1;

    public required Label SpeakBubbleText { get; init; }

    public required Label TimeText { get; init; }

    /// <summary>The pig's animations, from lean to full.</summary>
    public required string[] SpineNames { get; init; }

    /// <summary>What the pig says while there is too little in it.</summary>
    public required string Context1 { get; init; }

    public required string Context2 { get; init; }

    public required SceneObject buyButton { get; init; }

    /// <summary>Takes the button's place when the event is over.</summary>
    public required SceneObject buyButtonGray { get; init; }

    public void InitSavePot(SaveMoneyActivityController controller)
    {
        _controller = controller;
        var shape = (int)controller.GetSaveMoneyPigState();
        var isEnough = controller.GetSaveMoneyState() != SaveMoneyState.NotReachMininum;
        Object.Find("FullLabel")!.SetActive(shape == FullPig);
        if (_pig == null && SaveMoneyActivityController.CreatePig() is { } pig)
        {
            _pig = pig;
            _pig.Object.SetParent(Object.Find("PigSpineParent"), false);
            _pig.Object.LocalPosition = Vector3.Zero;
            _pig.Object.LocalEuler = Vector3.Zero;
            _pig.Object.LocalScale = Vector3.One;
        }

        // The state's number is the index, so SpineNames needs an entry for each state: FullPig,
        // 4, plays the fifth.
        _pig?.Play(SpineNames[shape]);
        SpeakBubbleText.Text = LangConfig.Current.GetLangByKey(isEnough ? Context2 : Context1);
        ShowCoins(controller.GetMoney());
        buyButton.Find("Enable/Content")!.SetActive(isEnough);
        buyButton.Find("Enable/ContentBlue")!.SetActive(!isEnough);
        buyButton.Find("Enable/ContentBlue/Text")!.GetComponent<Label>()!.Text = price.Text;
        buyButtonGray.Find("Text")!.GetComponent<Label>()!.Text = price.Text;
        OnUpdate(0);
    }

    public override void OnBuy()
    {
        if (diamondShopBox is not { } shop || _controller == null) return;
        // Set before BreakSavePot, so that Escape and a new layout wait for its callbacks. Cancel
        // and close clear it; confirm runs the base OnBuy and leaves it set until FinishedBuy.
        shop.IsBuying = true;
        _controller.BreakSavePot(base.OnBuy, Stay, Stay);

        void Stay() => shop.IsBuying = false;
    }

    protected override void OnUpdate(float delta)
    {
        if (_controller == null) return;
        buyButton.SetActive(_controller.IsStarted);
        buyButtonGray.SetActive(!_controller.IsStarted);
        // Rounded up, so 0.4 seconds still count as 1 and 0 appears only when the time has run
        // out.
        var left = Math.Max(0, (int)Math.Ceiling(_controller.State.timeLeft - delta));
        if (left == _lastFrameLeftTime) return;
        TimeText.Text = UserInfo.FormatUnlimitedTime(left);
        _lastFrameLeftTime = left;
    }
}
