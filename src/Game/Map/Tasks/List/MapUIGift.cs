namespace orvel.game;

/// <summary>The bar of stars spent towards the next gift. When the list opens it fills, and a full one opens its box.</summary>
public sealed class MapUIGift : PropertyView<int>
{
    private const float HighlightSeconds = 2;
    private const float MoveSeconds = 1;
    private const float ShakeSeconds = 1;
    private const float DelightSeconds = 0.5f;
    private const float EmptySeconds = 0.6f;

    /// <summary>How bright the glow gets, and how dark everything else.</summary>
    private const float Glow = 0.28f, Gloom = 0.5f;

    private RewardBoxConfig? _boxConfig;
    private bool _isHurried;

    /// <summary>How much of it came through both curtains when the gift was given.</summary>
    private float _light;

    public enum State
    {
        Normal,
        HighlightingSlider,
        SliderMoving,
        GiftBoxShake,
        DelightSliderAndBg,
        ShowingReward,
    }

    public required Label text { get; init; }

    public required Image image { get; init; }

    /// <summary>Dims the cards while the gift is reached.</summary>
    public required Image grayImg { get; init; }

    /// <summary>Runs along at the end of the fill while that moves.</summary>
    public required SceneObject flowLight { get; init; }

    public required SceneObject boxAnimationContainer { get; init; }

    public required UIElementEffect uiElementEffect { get; init; }

    public required StylePromise promise { get; init; }

    public State state
    {
        get;
        private set => flowLight.SetActive((field = value) == State.SliderMoving);
    }

    /// <summary>What the next gift holds.</summary>
    public static IEnumerable<IReadOnlyList<SystemAwardItem>> Contents => Item == null ? [] : [Item.awardItems];

    private static float Curtain => UIBoxOverlay.Current?.Darkness ?? 0;

    private static UserModel User => GameManager.Instance.User!;

    /// <summary>There is nothing left to spend stars on.</summary>
    private static bool IsAllDone => TaskConfig.Current.items.Keys.All(User.IsActive);

    /// <summary>Every gift that can be reached has been opened.</summary>
    private static bool IsOver => !User.StarInfo.HasGift && IsAllDone;

    private static GiftListItem? Item => GiftListConfig.Current.GetItem(User.StarInfo.GiftIndex);

    /// <summary>What was counted before the task that was paid last.</summary>
    private int CountBefore =>
        Math.Max(
            0,
            User.StarInfo.ReduceCount
                - (TaskConfig.Current.GetItem(Object.GetComponentInParent<MapUITask>()!.taskLastAndNewState.LastCompleteTask)
                    ?.starCost ?? 0));

    public int GetCurStarCount() => Item == null ? 0 : Math.Max(0, User.StarInfo.ReduceCount - Pending().Sum());

    public void Show()
    {
        if (!IsOver) uiElementEffect.ShowAnim();
        ResetBoxTrans();
        ShowPromise();
        Rest();
        ClearDelayValues();
        var gift = CutsceneManager.IsBlocking ? null : Item;
        MapUIInfo.Current?.SetUIEventState(gift == null || GetCurStarCount() < gift.star);

        // It comes in as the player last saw it, and not with the number that it is about to count up to.
        if (gift != null) ShowCount(CountBefore, gift.star);
    }

    public void Hide()
    {
        uiElementEffect.HideAnim();
        Rest();
        _boxConfig = null;
    }

    /// <summary>Ends what the bar is showing. Returns whether it was showing anything.</summary>
    public bool Hurry() => _isHurried = state != State.Normal;

    public override void UpdateView()
    {
        if (IsOver) return;
        if (state is State.Normal or State.DelightSliderAndBg && Item is { } gift) ShowCount(GetCurStarCount(), gift.star);
    }

    public override void PlayArrivedAni()
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this).On(ModelPropKey.UserStar, UpdateView)
            .On<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, BoxClosed);
        uiElementEffect.actionFinishCallback += interrupt =>
        {
            if (!interrupt && uiElementEffect.IsShowAction && !CutsceneManager.IsBlocking && Item is { } gift)
            {
                StartRoutine(CheckGetGift(gift));
            }
        };
    }

    protected override void OnUpdate(float delta)
    {
        base.OnUpdate(delta);
        if (state == State.ShowingReward && grayImg.Object.ActiveSelf) HandOverGloom();
    }

    private void BoxClosed(RewardBoxSourceType type)
    {
        if (type != RewardBoxSourceType.Gift || !Object.IsActive) return;
        Rest();
        ShowPromise();
        if (IsOver) uiElementEffect.HideAnim();
    }

    private void ShowPromise()
    {
        var next = IsAllDone ? null : GiftListConfig.Current.NextStyle(User);
        promise.Show(next?.Style);
        promise.stars!.Text = $"{next?.Stars}";
    }

    private void Rest()
    {
        StopRoutines();
        state = State.Normal;
        _isHurried = false;
        image.Highlight = 0;
        grayImg.Object.SetActive(false);
        _boxConfig.OrNull()?.ShowImage();
        _boxConfig.OrNull()?.image?.Tint = Color.White;
        UpdateView();
    }

    private void ShowCount(float count, int price)
    {
        text.Text = $"{(int)count}/{price}";
        image.FillTo(count / price);
    }

    private void ResetBoxTrans()
    {
        foreach (var old in boxAnimationContainer.Children.ToArray()) old.Destroy();
        _boxConfig =
            AssetUtility.LoadAsset(GiftViewTemplates.StarGift)?.Copy(boxAnimationContainer).GetComponent<RewardBoxConfig>();
    }

    /// <summary>
    /// Stays in a state for so many seconds, and tells a step every frame how much of them has passed, from 0 to 1.
    /// </summary>
    private Wait During(State next, float seconds, Action<float>? step = null)
    {
        var start = World.Clock.Now;
        state = next;
        step?.Invoke(0);
        return Wait.Until(() =>
        {
            var share = _isHurried ? 1 : Math.Min(1, (float)(World.Clock.Now - start) / seconds);
            step?.Invoke(share);
            return share >= 1;
        });
    }

    private IEnumerator<Wait?> CheckGetGift(GiftListItem gift)
    {
        var from = CountBefore;
        var to = Math.Min(User.StarInfo.ReduceCount, gift.star);
        var box = to == gift.star ? _boxConfig : null;
        ShowCount(from, gift.star);
        if (from < to)
        {
            if (box != null)
            {
                grayImg.Object.SetActive(true);
                yield return During(State.HighlightingSlider, HighlightSeconds, share =>
                {
                    grayImg.Tint = new(0, 0, 0, share * Gloom);
                    image.Highlight = share * Glow;
                });
                box.ShowAnimation();
                box.anim.Play("still1");
            }

            yield return During(State.SliderMoving, MoveSeconds, share =>
            {
                ShowCount(float.Lerp(from, to, share), gift.star);
                if (box != null)
                {
                    box.anim.Highlight = share * Glow;
                    image.Highlight = (1 - share) * Glow;
                }
            });
            if (box == null)
            {
                yield return During(State.DelightSliderAndBg, DelightSeconds, share => image.Highlight = (1 - share) * Glow);
                state = State.Normal;
            }
        }

        if (box == null) yield break;
        box.ShowAnimation();
        box.anim.Play("still0", true);
        yield return During(State.GiftBoxShake, ShakeSeconds);
        Give(gift, box);
        if (IsOver || Item is not { star: var next }) yield break;
        yield return During(State.ShowingReward, EmptySeconds, share =>
        {
            _boxConfig?.image?.Tint = Color.White.WithAlpha(share);
            ShowCount(float.Lerp(next, Math.Min(next, GetCurStarCount()), share), next);
        });
    }

    /// <summary>The curtain of the open gift grows darker, and this one fades by as much: the screen never lights up.</summary>
    private void HandOverGloom()
    {
        var shade = 1 - (_light / (1 - Curtain));
        grayImg.Object.SetActive(shade > 0);
        grayImg.Tint = new(0, 0, 0, Math.Max(0, shade));
    }

    /// <summary>The rewards and the step to the next gift are saved together, so that none is given twice.</summary>
    private void Give(GiftListItem gift, RewardBoxConfig box)
    {
        state = State.ShowingReward;
        _light = (1 - Gloom) * (1 - Curtain);
        MapUIInfo.Current?.SetUIEventState(true);
        foreach (var award in gift.awardItems) User.GetAward(award, TrackGotSource.TaskCompleteGift);
        PopupPanelManager.Current?.ShowOpenGiftView(new(gift.awardItems, box));
        User.StarInfo.GetGift(gift.star);
        GameManager.Instance.SaveData();
        ResetBoxTrans();
    }
}
