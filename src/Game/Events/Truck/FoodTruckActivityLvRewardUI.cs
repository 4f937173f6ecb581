namespace orvel.game;

/// <summary>On the reward panel of a level: a scoop drops into the cup, and at a milestone its gifts jump out.</summary>
public sealed class FoodTruckActivityLvRewardUI : Component, ILevelRewardGuest
{
    private const float DropSeconds = 2.8f;
    private const float HideDelay = 0.5f;

    /// <summary>So far the coins step aside for the waiting cup.</summary>
    private const float RoomForCup = 110;

    /// <summary>
    /// The rows part by shares of the window's height. So much higher they must begin in a tall one, or the lower one covers the
    /// title.
    /// </summary>
    private const float RiseInTallWindows = 0.1f;

    private const float StepSeconds = 0.5f;

    /// <summary>When the present leaps out of the cup, after the scoop has fallen in.</summary>
    private const float PresentLeaps = 1.85f;

    /// <summary>Its lid flies off so long after it begins to open.</summary>
    private const float LidSeconds = 0.36f;

    /// <summary>
    /// So far from the present, which has a row of gifts above it, stand the cup and whoever rejoices. The widest has room there.
    /// </summary>
    private const float CupAside = 348, HeroineAside = 312;

    private const float HeroineBesidePresent = 0.52f, CupBesidePresent = 0.56f;

    private const float GiftSize = 1.4f, GiftSizeInTwoRows = 1.15f;

    /// <summary>So much lower is the middle of two rows. The present makes room for them.</summary>
    private const float TwoRowsLower = 64;

    /// <summary>How far they step aside for two rows at most, and how near to the window's edges.</summary>
    private const float StepWidth = 700, EdgeToMiddle = 245;

    private const float CupOverEdge = 120;

    private const int MostInOneRow = 4;

    private UILevelReward _uiLevelReward = null!;
    private List<SceneObject> _rewardTrans = [];
    private bool _canTake;
    private int _flyPropCount;

    public required SkeletonRenderer _iceCream { get; init; }

    /// <summary>The cup waits aside, and moves here when the star has left.</summary>
    public required SceneObject stage { get; init; }

    /// <summary>Where it stands open, in the middle. It comes out of the cup.</summary>
    public required SkeletonRenderer present { get; init; }

    /// <summary>Takes the place of the coins.</summary>
    public required Label count { get; init; }

    private static FoodTruckActivityController? CurController => FoodTruckActivityController.Current;

    private static IReadOnlyList<SystemAwardItem> Gifts => CurController?.currAwards ?? [];

    private static bool HasTwoRows => Gifts.Count > MostInOneRow;

    private static int CurStep => CurController?.GetUserModel().foodCount ?? 0;

    public static FoodTruckActivityLvRewardUI? Join(UILevelReward panel)
    {
        var cup = AssetUtility.LoadAsset(TruckTemplates.LevelReward)
            ?.Copy(panel.eventHolder).GetComponent<FoodTruckActivityLvRewardUI>();
        if (cup == null) return null;
        cup._uiLevelReward = panel;
        panel.ImageCoinRewardTran.Parent!.LocalPosition -= new Vector3(RoomForCup, 0, 0);
        return cup;
    }

    /// <summary>The cup comes up in its place when its time has come, and the coins stand where they were.</summary>
    public void MakeRoomForGains()
    {
        _uiLevelReward.ImageCoinRewardTran.Parent!.LocalPosition += new Vector3(RoomForCup, 0, 0);
        _iceCream.Object.LocalPosition = stage.LocalPosition;
        _iceCream.Object.LocalScale = new(0, 0, 1);
    }

    public void OnCollected() => OnClickPlay();

    /// <summary>It hides the panel when the scoop has dropped, which has its own time.</summary>
    public void Complete() => count.Text = $"{CurStep}/{FoodTruckActivityController.MAX_FOOD_COUNT}";

    public void OnContinue() => OnClickReward();

    public void OnClickPlay()
    {
        _iceCream.Play($"{CurStep - 1}_{CurStep}", false, 1);
        _iceCream.RunAction(
            new KKEaseSineInOut(
                new KKSpawn(
                    new KKMoveTo(0.6f, stage.LocalPosition), new KKScaleTo(0.6f, stage.LocalScale.X, stage.LocalScale.Y, 1))));
        SoundManager.Instance?.PlayIceCreanDrop();
        if (Gifts.Count > 0) After(PresentLeaps, BringPresent);
        After(DropSeconds, ShowReward);
    }

    public void ShowReward()
    {
        if (Gifts.Count == 0)
        {
            Hide();
            return;
        }

        // They jump out of the present.
        var start = Object.AddBox("Gifts");
        start.Position = present.Object.Position;
        _uiLevelReward.ShowLives();
        SoundManager.Instance?.PlayIceCreanRewardFlyIn();
        var target = Object.Find("TargetTrans")!;
        var window = _uiLevelReward.mainContent.GetUiRect().Size;

        // In a narrow window they stand closer together.
        var size = Math.Max(1, (HasTwoRows ? GiftSizeInTwoRows : GiftSize) * Math.Min(1, window.X / Screen.Design.X));
        start.LocalScale = new(size, size, 1);
        target.LocalPosition += new Vector3(0, RiseInTallWindows * (window.Y - Screen.Design.Y), 0);
        if (HasTwoRows)
        {
            target.LocalPosition -= new Vector3(0, TwoRowsLower, 0);
            present.Object.RunActions(new KDelayTime(StepSeconds), new KKEaseBackIn(new KKScaleTo(StepSeconds, 0, 0, 1)));
        }

        _rewardTrans = MiscUtils.CreateGiftRewards(Gifts, start, target, () => LetTake(true));
    }

    public void OnClickReward()
    {
        if (!_canTake) return;
        LetTake(false);
        CurController?.ClearDelayInfos();
        foreach (var reward in _rewardTrans)
        {
            reward.GetComponentInChildren<FlyProp>()!.Fly(() => reward.SetActive(false), OnRewardArrived);
        }
    }

    public void Hide() => _uiLevelReward.Hide();

    /// <summary>It is open when the gifts are due.</summary>
    private void BringPresent()
    {
        var box = present.Object;
        var place = box.LocalPosition;
        var size = box.LocalScale;
        box.Position = _iceCream.Object.Find($"RewardPivot{CurStep}")?.Position ?? box.Position;
        box.LocalScale *= new Vector3(0.2f, 0.2f, 1);
        box.SetActive(true);
        present.Play("still1");
        box.RunActions(
            new KKEaseSineInOut(new KKSpawn(new KKMoveTo(StepSeconds, place), new KKScaleTo(StepSeconds, size.X, size.Y, 1))));
        After(DropSeconds - PresentLeaps - LidSeconds, Open);
        MakeRoom();

        void Open()
        {
            present.Play("shou");
            present.Queue("still", true);
            SoundManager.Instance?.OpenGiftBox();
        }
    }

    /// <summary>Heroine and cup stand beside the present; from the lower corners they watch two rows of gifts.</summary>
    private void MakeRoom()
    {
        var heroine = _uiLevelReward._lunittaHolder;
        if (!HasTwoRows)
        {
            StepTo(heroine, heroine.LocalPosition with { X = -HeroineAside }, HeroineBesidePresent);
            StepTo(_iceCream.Object, stage.LocalPosition with { X = CupAside }, CupBesidePresent);
            return;
        }

        var window = _uiLevelReward.mainContent.GetUiRect().Size;
        var aside = Math.Min(StepWidth, (window.X / 2) - EdgeToMiddle);
        StepTo(heroine, new(-aside, window.Y / -2, 0), heroine.LocalScale.X);
        StepTo(_iceCream.Object, new(aside, (window.Y / -2) + CupOverEdge, 0), stage.LocalScale.X);
    }

    private static void StepTo(SceneObject thing, Vector3 place, float size) => thing.RunActions(
        new KKEaseSineInOut(new KKSpawn(new KKMoveTo(StepSeconds, place), new KKScaleTo(StepSeconds, size, size, 1))));

    protected override void OnFirstFrame() => _iceCream.Play($"strike_{CurStep - 1}", true);

    private void LetTake(bool canTake)
    {
        _canTake = canTake;
        _uiLevelReward.ShowContinueText(canTake);
    }

    private void OnRewardArrived()
    {
        if (++_flyPropCount == _rewardTrans.Count) After(HideDelay, Hide);
    }
}
