/*
 * Presents a daily bonus that was drawn before the box opened, and grants it once the opening
 * effect is done. OnShowEffectStart takes the drawn row from AnimInfo, sets up the day cells and
 * starts PlayAnimations. An event in the gift's animation starts ShowRewards, which ends by
 * showing the button and lifting _block. Claim then sends the icons flying and closes the box; it
 * grants nothing itself.
 */
namespace orvel.game;

/// <summary>
/// Today's bonus springs out of a gift. It is the player's as soon as the box stands; the button only lets it fly to the
/// counters.
/// </summary>
[Box("Other/Addon/MapUI/DailyBonus/DailyBonusBox", PopupPanelType.DailyBonus, Art = [Closeup.Lunetta, Closeup.Faces])]
public sealed class DailyBonusBox : PopupPanel
{
    /// <summary>The moment in a gift's animation at which its content appears.</summary>
    public const string AppearEvent = "chuxian";

    private const double BeforeGift = 1.17;
    private const double BeforeGiftSound = 0.45;
    private const double BetweenRewards = 0.15;

    private BrumeDailyBonusConfigItem _configItem = null!;
    private IReadOnlyList<SystemAwardItem> _reward = [];
    /// <summary>
    /// Holds back the button and Escape until ShowClaimButton runs, and again once Claim has begun.
    /// </summary>
    private bool _block = true;

    public SkeletonRenderer? _lunettaAnimation { get; init; }

    /// <summary>The back and the front of the large gift of the first four days.</summary>
    public required SkeletonRenderer[] _bigBoxAnimation_1234 { get; init; }

    public required SkeletonRenderer[] _bigBoxAnimation_5 { get; init; }

    public required SceneObject _rewardItemRoot { get; init; }

    public required Button _claimButton { get; init; }

    /// <summary>Its children with a picture are the icons of the rewards, the others the places that they jump to.</summary>
    public required SceneObject _upperRewardsRoot { get; init; }

    /// <summary>Names a piece of furniture in its first child, and its room in the second.</summary>
    public required SceneObject _skinTip { get; init; }

    public required Image _skinTipIcon { get; init; }

    private static UserModel User => GameManager.Instance.User!;

    public void Claim()
    {
        if (_block) return;
        _block = true;
        // CutsceneId draws by chance at each reading, so it is read just once.
        MapManager.Current?.NextCutsceneId = _configItem.CutsceneId;
        var icons = _upperRewardsRoot.GetComponentsInChildren<FlyProp>().ToList();
        _upperRewardsRoot.SetActive(false);
        // The full count stands before the first flight starts, so an early callback can't close
        // the box while other icons still have to go.
        var waiting = icons.Count;
        if (waiting == 0) Leave();
        foreach (var icon in icons)
        {
            // Hides what hangs on the icon, such as its number, so that the picture flies alone.
            foreach (var child in icon.Object.Children) child.SetActive(false);
            icon.Fly(SetOut, null);
        }

        void SetOut()
        {
            // A flight may report back after the box is gone, hence the check that it still
            // exists.
            if (--waiting == 0 && this.Exists()) Leave();
        }
    }

    protected override void OnEscape() => Claim();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        _skinTip.SetActive(false);
        _claimButton.Object.SetActive(false);
        foreach (var half in _bigBoxAnimation_1234.Concat(_bigBoxAnimation_5)) half.Object.SetActive(false);
        _configItem = (BrumeDailyBonusConfigItem)AnimInfo!.data!;
        // Keeps the list as it was drawn. Refreshing the row after the grant would leave out
        // furniture that the player now owns.
        _reward = _configItem.awailableItems;

        // Must be read before OnShowEffectDone, where Take moves the day on.
        var today = User.dailybonus.dayIndexInCycle;
        var hasHistory = User.dailybonus.DailyRewards.Any(got => got.dayIndex == 1);
        foreach (var (index, cell) in _rewardItemRoot.GetComponentsInChildren<DailyBonusRewardItem>().Index())
        {
            var day = index + 1;
            var state = day.CompareTo(today) switch
            {
                < 0 => DailyBonusRewardItemState.Unlock,
                0 => DailyBonusRewardItemState.Active,
                > 0 => DailyBonusRewardItemState.Lock,
            };
            cell.SetState(state, _reward, hasHistory, day);
            // Turns a cell into a running day: with dayIndex 8 today is cell 3, so cell 5 stands
            // for day 10. Only days to come show a promised style.
            var runningDay = User.dailybonus.dayIndex + day - today;
            cell.promise.Show(day > today ? BrumeDailyBonusConfig.Current.GetStyleAtDay(runningDay) : null);
        }

        StartRoutine(PlayAnimations(today == BrumeDailyBonusModel.CYCLE_COUNT ? _bigBoxAnimation_5 : _bigBoxAnimation_1234));
        BrumeUIDailyBonusEntry.Instance?.Claim();
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        User.dailybonus.Take(_reward);
    }

    /// <summary>
    /// Starts a named curve on the target. The way is an offset from where it stands, not a
    /// destination; zero plays the curve in place. The flight is set running last, when its
    /// distances and callback are filled in.
    /// </summary>
    private static void Fly(string curve, SceneObject target, Vector3 way, Action? halfway = null)
    {
        if (AssetUtility.CreateCurveTemplate(curve) is not { } flight) return;
        flight.target = target;
        flight.info.moveTo = false;
        flight.info.distanceX = way.X;
        flight.info.distanceY = way.Y;
        if (halfway != null) flight.progressCallBacks.Add(new(0.5f, halfway));
        flight.isExecute = true;
    }

    private IEnumerator<Wait?> PlayAnimations(SkeletonRenderer[] gift)
    {
        // If Lunetta, one of the two halves or the "in" animation is missing, the event that
        // brings the button would never come, so the button is shown at once.
        if (_lunettaAnimation == null || gift is not [_, var front] || !front.Has("in"))
        {
            ShowClaimButton();
            yield break;
        }

        _lunettaAnimation.Play("strike");
        _lunettaAnimation.Queue("still", true);
        yield return Wait.Seconds(BeforeGift);
        After(BeforeGiftSound, static () => SoundManager.Instance?.OpenGiftBox());
        // Listens before "in" is played, and to the front only, since both halves play the same
        // animation and would start the rewards twice.
        front.Happened += (_, name) =>
        {
            if (name == AppearEvent) StartRoutine(ShowRewards());
        };
        foreach (var half in gift)
        {
            half.Object.SetActive(true);
            half.Mix = 0;
            half.Play("in");
            half.Queue("still", true);
            // Applies the first pose right away, so the half isn't seen in its old pose.
            half.Advance(0);
        }
    }

    private IEnumerator<Wait?> ShowRewards()
    {
        var children = _upperRewardsRoot.Children.ToLookup(child => child.GetComponent<Image>() != null);
        // Zip stops at the shortest list: three icons and three places with two rewards show two.
        // Rewards beyond that are not shown here, but Take still grants them.
        var shown = children[true].Zip(children[false], _reward).ToList();
        foreach (var (_, slot, _) in shown) slot.SetActive(true);

        // Beside Lunetta a tall window has room for three.
        if (shown.Count > DailyBonusRewardItem.Roomy) _upperRewardsRoot.GetComponent<HorizontalLayout>()!.Spacing = 0;

        // The row finds its order in this frame.
        yield return null;
        foreach (var (icon, slot, reward) in shown)
        {
            icon.GetComponent<Image>()!.Sprite = DailyBonusRewardItem.LookOf(reward);
            icon.Children[0].GetComponent<Label>()!.Text = reward.numToString();
            icon.GetComponent<FlyProp>()!.item = reward;
            // Starts at no size; the curve has to make it grow while it jumps to its place.
            icon.LocalScale = new(0, 0, 1);
            icon.SetActive(true);
            Fly(
                reward.type == SysteItemType.Skin ? "DailyBonus_Reward_Furniture" : "DailyBonus_Reward", icon,
                slot.LocalPosition - icon.LocalPosition,
                static () => SoundManager.Instance?.PlayAnimStateSoundEffect("Pieces Settling Ver 1"));
            yield return Wait.Seconds(BetweenRewards);
        }

        // Only the first piece of furniture gets a tip.
        if (_reward.FirstOrDefault(reward => reward.type == SysteItemType.Skin) is { } furniture)
        {
            ShowSkinTip($"{furniture.subType}");
        }

        ShowClaimButton();
    }

    private void ShowSkinTip(string key)
    {
        // With an unknown key the tip stays hidden, as OnShowEffectStart left it.
        if (SkinConfig.Current.GetItem(key) is not { } skin) return;
        _skinTip.LocalScale = new(0, 0, 1);
        _skinTip.SetActive(true);
        _skinTip.Children[0].GetComponent<Label>()!.Text = skin.Name;
        _skinTip.Children[1].GetComponent<Label>()!.Text = AreaItem.GetAreaName(skin.location);
        _skinTipIcon.Sprite = AssetUtility.GetSkinEditSpriteWithName(skin.editorIcon);
        _skinTipIcon.Object.SetActive(_skinTipIcon.Sprite != null);
        Fly("DailyBonus_Furniture_Tip", _skinTip, Vector3.Zero);
    }

    /// <summary>
    /// The only place that lifts _block, so each way through the animations has to end here, or the
    /// box could not be closed by Claim.
    /// </summary>
    private void ShowClaimButton()
    {
        _claimButton.Object.SetActive(true);
        _claimButton.Object.GetComponentInParent<UIElementEffect>()?.ShowAnim();
        _block = false;
    }

    private void Leave() => PopupPanelManager.Current?.HideDailyBonus(this, PopupPanelCloseType.OK);
}
