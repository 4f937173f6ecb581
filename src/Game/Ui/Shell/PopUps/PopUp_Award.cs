namespace OrvelCore;

/// <summary>Shows what the player has just been given, and lets it fly to where it belongs.</summary>
public sealed class PopUp_Award : UI_WindowBase
{
    public const string NAME = "PopUp_Award";

    /// <summary>The <see cref="propType"/> of the spoon; those below are start boosters.</summary>
    public const int Spoon = 4;

    private const double BeforeShow = 1.5;
    private const double BeforeCollect = 2;

    /// <summary>From how many coins on so many fly.</summary>
    private static readonly (int Coins, int Flying)[] Streams = [(50000, 12), (7000, 9), (1000, 6), (0, 4)];

    private int _flying;

    /// <summary>Coins that were given; shown from 1 on.</summary>
    public int coinCount { get; set; } = -1;

    public int propCount { get; set; } = -1;

    public int propType { get; set; }

    /// <summary>Runs when it has closed by itself.</summary>
    public Action? onCloseCallBack { get; set; }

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

    private static int Cash => GameManager.Instance.User!.Cash;

    public override void Init()
    {
        bool hasCoins = coinCount >= 1, hasProp = propCount >= 1;
        TB_Gold.Jump(Cash - Math.Max(0, coinCount));
        BtnCollect.Object.SetActive(false);
        BtnCollect.Clicked += Collect;
        Show(flyCoin.Object, txtCoinCnt, coinCount, hasProp);
        Show(imgProp.Object, txtPropCnt, propCount, hasCoins);
        BTN_Gold.Object.SetActive(hasCoins);
        if (hasProp) imgProp.Sprite = AssetUtility.CreateSystemItem(propType == Spoon ? SysteItemType.Prop : SysteItemType.StartProp, propType == Spoon ? PropsType.Spoon : (StartPropType)propType);
        After(BeforeCollect, () =>
        {
            BtnCollect.Object.SetActive(true);
            BtnCollect.Object.RunActions(EffectUtil.CreateJellyPopAction(BtnCollect.Object, 0));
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

        var size = thing.LocalScale;
        thing.LocalScale = Vector3.Zero;
        count.Text = $"x{number}";
        count.Tint = Color.White.WithAlpha(0);
        thing.RunActions(new KDelayTime((float)BeforeShow), new KKEaseBackOut(new KKScaleTo(0.5f, size)));
        count.RunActions(new KDelayTime((float)BeforeShow + 0.4f), new KKFadeTo(0.3f, 1));
    }

    private void Collect()
    {
        BtnCollect.Object.SetActive(false);
        if (coinCount >= 1) FlyCoins();
        if (propCount >= 1) FlyProp();
        if (_flying == 0) closeAward();
    }

    private void FlyCoins()
    {
        txtCoinCnt.RunActions(new KKFadeTo(0.3f, 0));
        var count = Streams.First(stream => coinCount >= stream.Coins).Flying;
        _flying += count;
        TB_Gold.Seconds = (count / 10f) + 0.9f;
        TB_Gold.Value = Cash;
        for (var i = 0; i < count; i++) CoinFlight.Start(flyCoin.Object, imgGold.Object, new(-1, -0.3f), 0.8f, (i / 10f) + 0.2f, Landed);
        flyCoin.Object.LocalScale = Vector3.Zero;
    }

    private void FlyProp()
    {
        _flying++;
        txtPropCnt.RunActions(new KKFadeTo(0.3f, 0));
        Vector3 start = imgProp.Object.Position, end = posFly.Object.Position;
        var via = new Vector3(((start.X + end.X) / 2) + 0.7f, ((start.Y + end.Y) / 2) + 2, start.Z);
        imgProp.Object.RunActions(
            new KDelayTime(0.3f), new KKSpawn(new KKEaseSineInOut(Flight.Through(imgProp.Object, via, end, 1)), new KKScaleTo(1, 0.3f)), new VaxoCallFunc(Landed));
    }

    private void Landed()
    {
        if (--_flying == 0 && this.Exists()) closeAward();
    }

    private void closeAward() => After(0.5, () =>
    {
        onCloseCallBack?.Invoke();
        Leave();
    });
}
