namespace orvel.game;

/// <summary>The bar of stars spent towards the next gift. When the list opens it fills, and a full one opens its box.</summary>
public sealed class MapUIGift : PropertyView<int>
{
    private RewardBoxConfig? _boxConfig;
    private bool _isMoving;

    public required Label text { get; init; }

    public required Image image { get; init; }

    /// <summary>Dims everything else while the gift is reached.</summary>
    public required Image grayImg { get; init; }

    public required SceneObject boxAnimationContainer { get; init; }

    public required UIElementEffect uiElementEffect { get; init; }

    private static UserModel User => GameManager.Instance.User!;

    private static GiftListItem? Item => GiftListConfig.Current.GetItem(User.StarInfo.GiftIndex);

    public int GetCurStarCount() => Item == null ? 0 : Math.Max(0, User.StarInfo.ReduceCount - Pending().Sum());

    public void Show()
    {
        ResetBoxTrans();
        Rest();
        ClearDelayValues();
        MapUIInfo.Current?.SetUIEventState(Item is not { } gift || CutsceneManager.IsBlocking || GetCurStarCount() < gift.star);
        StartRoutine(CheckGetGift(uiElementEffect.ShowAnim()));
    }

    public void Hide()
    {
        uiElementEffect.HideAnim();
        Rest();
    }

    public override void UpdateView()
    {
        if (!_isMoving && Item is { } gift) ShowCount(GetCurStarCount(), gift.star);
    }

    public override void PlayArrivedAni()
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this).On(ModelPropKey.UserStar, UpdateView).On<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, BoxClosed);
    }

    private void BoxClosed(RewardBoxSourceType type)
    {
        if (type == RewardBoxSourceType.Gift && Object.IsActive) Rest();
    }

    private void Rest()
    {
        StopRoutines();
        _isMoving = false;
        Dim(0);
        _boxConfig.OrNull()?.ShowImage();
        UpdateView();
    }

    private void Dim(float share) => (grayImg.Tint, image.Highlight) = (new(0, 0, 0, share * 0.5f), share * 0.5f);

    private void ShowCount(float count, int price)
    {
        text.Text = $"{(int)count}/{price}";
        image.FillTo(count / price);
    }

    private void ResetBoxTrans()
    {
        foreach (var old in boxAnimationContainer.Children.ToArray()) old.Destroy();
        _boxConfig = AssetUtility.LoadAsset(GiftViewTemplates.StarGift)?.Copy(boxAnimationContainer).GetComponent<RewardBoxConfig>();
    }

    /// <summary>Calls a step every frame with how much of so many seconds has passed, from 0 to 1.</summary>
    private Wait During(float seconds, Action<float> step)
    {
        var start = World.Clock.Now;
        return Wait.Until(() =>
        {
            var share = Math.Min(1, (float)(World.Clock.Now - start) / seconds);
            step(share);
            return share >= 1;
        });
    }

    private IEnumerator<Wait?> CheckGetGift(float showSeconds)
    {
        if (Item is not { } gift || CutsceneManager.IsBlocking) yield break;
        var counted = User.StarInfo.ReduceCount;
        var lastPaid = TaskConfig.Current.GetItem(Object.GetComponentInParent<MapUITask>()!.taskLastAndNewState.LastCompleteTask)?.starCost ?? 0;
        var (from, to) = (Math.Max(0, counted - lastPaid), Math.Min(counted, gift.star));
        _isMoving = true;
        ShowCount(from, gift.star);
        yield return Wait.Seconds(showSeconds);
        var isReached = to == gift.star;
        if (from < to)
        {
            if (isReached) yield return During(2, Dim);
            yield return During(1, share => ShowCount(float.Lerp(from, to, share), gift.star));
        }

        _isMoving = isReached;
        if (!isReached || _boxConfig is not { } box) yield break;
        box.ShowAnimation();
        box.anim.Play("still0", true);
        yield return Wait.Seconds(1);

        MapUIInfo.Current?.SetUIEventState(true);
        Dim(0);
        foreach (var award in gift.awardItems) User.GetAward(award, TrackGotSource.TaskCompleteGift);
        PopupPanelManager.Current?.ShowOpenGiftView(new(gift.awardItems, box));
        User.StarInfo.GetGift(gift.star);
        GameManager.Instance.SaveData();
        ResetBoxTrans();
        if (Item is not { star: var next }) yield break;
        yield return During(0.6f, share =>
        {
            _boxConfig?.image!.Tint = Color.White.WithAlpha(share);
            ShowCount(float.Lerp(next, Math.Min(next, GetCurStarCount()), share), next);
        });
    }
}
