/*
 * Displays a reward of coins, a booster or both; it adds nothing to the account itself. The caller
 * sets the amounts through the Award methods before Init reads them. Init lets the reward grow and
 * later brings the button, and Collect then starts the flights. Each thing in the air is counted
 * in _overFlag, Landed counts it down, and the last one closes the window through closeAward.
 */
namespace OrvelCore;

/// <summary>Shows what the player has just been given, and lets it fly to where it belongs.</summary>
public sealed class PopUp_Award : UI_WindowBase
{
    public const string NAME = "PopUp_Award";

    /// <summary>The <see cref="propType"/> of the spoon; those below are start boosters.</summary>
    public const int Spoon = 4;

    private const float BeforeShow = 1.5f;
    private const float GrowSeconds = 0.8f;
    /// <summary>
    /// The button comes after 2 seconds, but the reward grows until 1.5 + 0.8 = 2.3 and its number
    /// fades in only then. Collecting in between is therefore possible, and FadeOut must stop the
    /// waiting fade-in.
    /// </summary>
    private const double BeforeCollect = 2;

    /// <summary>From how many coins on so many fly.</summary>
    private static readonly (int Coins, int Flying)[] Streams = [(50000, 12), (7000, 9), (1000, 6), (0, 4)];

    /// <summary>How many things are still in the air.</summary>
    private int _overFlag;

    /// <summary>Coins that were given; shown from 1 on.</summary>
    public int coinCount { get; set; } = -1;

    /// <summary>
    /// Boosters that were given; shown from 1 on, so -1 and 0 both mean none.
    /// </summary>
    public int propCount { get; set; } = -1;

    public int propType { get; set; }

    /// <summary>Runs when it has closed by itself.</summary>
    public Action? onCloseCallBack { get; set; }

    /// <summary>Begins by dropping in and springing open.</summary>
    public SkeletonRenderer Chest { get; set; } = null!;

    public Button BtnCollect { get; set; } = null!;

    public Button BTN_Gold { get; set; } = null!;

    public Image imgGold { get; set; } = null!;

    public RollingNumber TB_Gold { get; set; } = null!;

    public SkeletonRenderer flyCoin { get; set; } = null!;

    public Image imgProp { get; set; } = null!;

    public Label txtCoinCnt { get; set; } = null!;

    public Label txtPropCnt { get; set; } = null!;

    /// <summary>Where boosters fly to.</summary>
    public UiRect posFly { get; set; } = null!;

    /// <summary>The word on the button.</summary>
    public Label txtTip { get; set; } = null!;

    private static int Cash => GameManager.Instance.User!.Cash;

    public void AwardCoin(int coins) => coinCount = coins;

    public void AwardProp(int type, int count)
    {
        propType = type;
        propCount = count;
    }

    public void AwardPropAndCoin(int coins, int type, int count)
    {
        coinCount = coins;
        propType = type;
        propCount = count;
    }

    /// <summary>
    /// Null leaves a callback that was set earlier in place; it does not clear it.
    /// </summary>
    public void SetCloseCallFunc(Action? action) => onCloseCallBack = action ?? onCloseCallBack;

    public override void Init()
    {
        var hasCoins = coinCount >= 1;
        var hasProp = propCount >= 1;
        // The coins are in the purse already, so the number starts without them: with 1200 owned
        // and 200 given it opens at 1000 and rolls to 1200 in actionCoin. Math.Max turns the -1
        // for no coins into 0, or the purse would start one too high.
        TB_Gold.Jump(Cash - Math.Max(0, coinCount));
        BtnCollect.Object.SetActive(false);
        BtnCollect.Clicked += Collect;
        Chest.Queue("still", true);
        Show(flyCoin.Object, txtCoinCnt, coinCount, hasProp);
        Show(imgProp.Object, txtPropCnt, propCount, hasCoins);
        BTN_Gold.Object.SetActive(hasCoins);
        var booster = StarGift.BoosterOf(propType, propCount);
        if (hasProp) imgProp.Sprite = AssetUtility.CreateSystemItem(booster.type, booster.subType);
        After(BeforeCollect, () =>
        {
            BtnCollect.Object.SetActive(true);
            BtnCollect.Object.RunActions(EffectUtil.CreateJellyPopAction(BtnCollect.Object, 0));
            FadeIn(txtTip, 0);
        });
    }

    public override bool GoBack() => Press(BtnCollect);

    /// <summary>A reward that comes alone stands in the middle.</summary>
    private void Show(SceneObject thing, Label count, int number, bool hasNeighbour)
    {
        thing.SetActive(number >= 1);
        count.Object.SetActive(number >= 1);
        if (number < 1) return;
        if (!hasNeighbour)
        {
            thing.LocalPosition = thing.LocalPosition with { X = 0 };
            count.Object.LocalPosition = count.Object.LocalPosition with { X = 0 };
        }

        // Read before the scale goes to zero, because it is the size to grow back to.
        var size = thing.LocalScale;
        thing.LocalScale = Vector3.Zero;
        count.Text = StringUtil.FormatXNum(number);
        thing.RunActions(new KDelayTime(BeforeShow), new KKEaseBackOut(new KKScaleTo(GrowSeconds, size)));
        FadeIn(count, BeforeShow + GrowSeconds);
    }

    private static void FadeIn(Label text, float delay)
    {
        text.Tint = Color.White.WithAlpha(0);
        text.RunActions(new KDelayTime(delay), new KKFadeTo(0.3f, 1));
    }

    /// <summary>A quick player collects before the amount has come.</summary>
    private static void FadeOut(Label text)
    {
        text.Object.StopAllActions();
        text.RunActions(new KKFadeTo(0.3f, 0));
    }

    private void Collect()
    {
        BtnCollect.Object.SetActive(false);
        if (coinCount >= 1) actionCoin();
        if (propCount >= 1) actionProp();
        // Nothing took off, so no Landed will come to close the window.
        if (_overFlag == 0) closeAward();
    }

    private void actionCoin()
    {
        FadeOut(txtCoinCnt);
        // The steps fall from high to low, so First finds the highest one reached: 8000 coins miss
        // 50000 and match 7000, which gives 9. The step at 0 makes sure that there is always a
        // match.
        var count = Streams.First(stream => coinCount >= stream.Coins).Flying;
        _overFlag += count;
        // Ends the rolling with the last coin. For 6 coins it is 0.6 + 0.9 = 1.5 seconds; the last
        // coin waits 0.5 + 0.2 and flies for 0.8, which is 1.5 too.
        TB_Gold.Seconds = (count / 10f) + 0.9f;
        TB_Gold.Value = Cash;
        for (var i = 0; i < count; i++)
            CoinFlight.Start(flyCoin.Object, imgGold.Object, new(-1, -0.3f), 0.8f, (i / 10f) + 0.2f, Landed);
        flyCoin.Object.SetActive(false);
    }

    private void actionProp()
    {
        // Counted before the flight starts, like the coins, so that the counter can't reach zero
        // while something is still to land.
        _overFlag++;
        FadeOut(txtPropCnt);
        var start = imgProp.Object.Position;
        var end = posFly.Object.Position;
        // Bends the path by way of a point 0.7 to the right of the middle and 2 above it. The
        // flight takes 1 second, while the shrinking waits 0.7 and takes 0.5, so it ends 0.2
        // seconds after the arrival.
        var via = new Vector3(((start.X + end.X) / 2) + 0.7f, ((start.Y + end.Y) / 2) + 2, start.Z);
        imgProp.Object.RunActions(
            new KDelayTime(0.3f),
            new KKSpawn(
                new KKEaseSineInOut(Flight.Through(imgProp.Object, via, end, 1)),
                new KKSequence(new KDelayTime(0.7f), new KKScaleTo(0.5f, 0.3f))),
            new VaxoCallFunc(Landed));
    }

    private void Landed()
    {
        // With 6 coins and a booster the first six landings only count down and the seventh
        // closes. A flight may outlast the window, hence the check.
        if (--_overFlag == 0 && this.Exists()) closeAward();
    }

    /// <summary>
    /// Waits half a second, then runs the callback just before the window leaves.
    /// </summary>
    private void closeAward() => After(0.5, () =>
    {
        onCloseCallBack?.Invoke();
        Leave();
    });
}
