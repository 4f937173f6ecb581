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

    /// <summary>How far heroine and cup step aside at most, and how near to the window's edges.</summary>
    private const float StepWidth = 700, EdgeToMiddle = 245;

    private const float CupOverEdge = 120;

    private UILevelReward _uiLevelReward = null!;
    private List<SceneObject> _rewardTrans = [];
    private bool _canTake;
    private int _flyPropCount;

    public required SkeletonRenderer _iceCream { get; init; }

    /// <summary>The cup waits aside, and moves here when the star has left.</summary>
    public required SceneObject stage { get; init; }

    /// <summary>Takes the place of the coins.</summary>
    public required Label count { get; init; }

    private static FoodTruckActivityController? CurController => FoodTruckActivityController.Current;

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
        After(DropSeconds, ShowReward);
    }

    public void ShowReward()
    {
        if (CurController?.currAwards is not [_, ..] awards || _iceCream.Object.Find($"RewardPivot{CurStep}") is not { } pivot)
        {
            Hide();
            return;
        }

        // They jump out of the cup, but don't move on with it.
        var start = Object.AddBox("Gifts");
        start.Position = pivot.Position;
        _uiLevelReward.ShowLives();
        SoundManager.Instance?.PlayIceCreanRewardFlyIn();
        var target = Object.Find("TargetTrans")!;
        var window = _uiLevelReward.mainContent.GetUiRect().Size;
        target.LocalPosition += new Vector3(0, RiseInTallWindows * (window.Y - Screen.Design.Y), 0);

        // Heroine and cup make room for them, and watch from the lower corners.
        var aside = Math.Min(StepWidth, (window.X / 2) - EdgeToMiddle);
        StepTo(_uiLevelReward._lunittaHolder, new(-aside, window.Y / -2, 0));
        StepTo(_iceCream.Object, new(aside, (window.Y / -2) + CupOverEdge, 0));
        _rewardTrans = MiscUtils.CreateGiftRewards(awards, start, target, () => LetTake(true));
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

    private static void StepTo(SceneObject thing, Vector3 place) =>
        thing.RunActions(new KKEaseSineInOut(new KKMoveTo(StepSeconds, place)));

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
