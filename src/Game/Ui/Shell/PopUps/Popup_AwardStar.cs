/*
 * Shows the gift at the player's StarAwardIndex and lets one button collect it. Init picks the
 * gift and sets up one of three states: no gift left, gift reached, or levels still to play. Get
 * acts on the same three states, and Grant pays out, saves and hands over to PopUp_Award. On the
 * ways out other than playing, the event UnFoldControl_AwardStar is raised once the player is done
 * here.
 */
namespace OrvelCore;

/// <summary>The next star gift: what it holds, and how many levels it still takes.</summary>
public sealed class Popup_AwardStar : UI_WindowBase
{
    public const string NAME = "Popup_AwardStar";

    /// <summary>
    /// Null once StarAwardIndex has run past the last gift; Init and Get treat that as a state of
    /// its own.
    /// </summary>
    private LevelAward? _gift;
    /// <summary>
    /// Set by the first press of btn_Get and not cleared again, so a second press can't grant the
    /// gift twice.
    /// </summary>
    private bool _isTaken;

    /// <summary>Says how the gift is earned.</summary>
    public SceneObject imgTips { get; set; } = null!;

    public Label txtStarCount { get; set; } = null!;

    /// <summary>Shown once there are no more gifts.</summary>
    public SceneObject imgFinish { get; set; } = null!;

    public Image awardImg { get; set; } = null!;

    public Image awardCoin { get; set; } = null!;

    public Button btn_Get { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    private static UserModel User => GameManager.Instance.User!;

    public override void Init()
    {
        _gift = OrvelCnfManager.Instance.getLevelAwards().ElementAtOrDefault(User.StarAwardIndex);
        CloseButton.Clicked += LeaveAndUnfold;
        btn_Get.Clicked += Get;
        foreach (var part in (SceneObject[])[imgTips, awardImg.Object, awardCoin.Object]) part.SetActive(_gift != null);
        imgFinish.SetActive(_gift == null);
        // The word announces what Get will do: close, collect, or go and play.
        var word = _gift switch
        {
            null => "common.ok",
            _ when IsReached(_gift) => "starGift.open",
            _ => "level.play",
        };
        Say(btn_Get.Object, "Text", LangConfig.Current.GetLangByKey(word));
        if (_gift == null) return;
        if (IsReached(_gift))
        {
            var tip = imgTips.GetComponentInChildren<UITextLanguage>()!;
            tip.langKey = "starGift.ready";
            tip.Refresh(false);
        }

        var booster = StarGift.BoosterOf(_gift.type, _gift.propCount);
        txtStarCount.Text = LangConfig.Current.GetLangByKey("starGift.stars", _gift.level);
        awardImg.Sprite = AssetUtility.CreateSystemItem(booster.type, booster.subType);
        Say(awardImg.Object, "count", StringUtil.FormatXNum(_gift.propCount));
        Say(awardCoin.Object, "count", StringUtil.FormatXNum(_gift.coinCount));
    }

    public override bool GoBack() => Press(CloseButton);

    /// <summary>
    /// The level itself counts: a gift at level 20 is reached with a CurrMaxLevel of 20, not with
    /// 19.
    /// </summary>
    private static bool IsReached(LevelAward gift) => User.CurrMaxLevel >= gift.level;

    private static void Say(SceneObject parent, string name, string text) =>
        parent.Find(name)!.GetComponent<Label>()!.Text = text;

    private void LeaveAndUnfold()
    {
        Leave();
        Raise("UnFoldControl_AwardStar");
    }

    private void Get()
    {
        if (_isTaken) return;
        _isTaken = true;
        if (_gift == null)
        {
            LeaveAndUnfold();
        }
        else if (IsReached(_gift))
        {
            Grant(_gift);
        }
        else
        {
            Close(true);
            Raise("levelEnter_AwardStar");
        }
    }

    private void Grant(LevelAward gift)
    {
        if (gift.propCount > 0) User.GetAward(StarGift.BoosterOf(gift.type, gift.propCount), TrackGotSource.none);
        if (gift.coinCount > 0) User.AddCash(gift.coinCount, TrackGotSource.none);
        // The index moves on before the save, so that the prizes are stored together with the
        // place of the next gift.
        User.StarAwardIndex++;
        GameManager.Instance.SaveData();
        Leave();
        Raise("collect_AwardStar");
        if (UI_Manager.Instance.OpenPopUp<PopUp_Award>(PopUp_Award.NAME) is not { } award)
        {
            // Without the award window there is no close callback to raise this later, so it is
            // raised at once.
            Raise("UnFoldControl_AwardStar");
            return;
        }

        award.AwardPropAndCoin(gift.coinCount, gift.type, gift.propCount);
        award.SetCloseCallFunc(static () => Raise("UnFoldControl_AwardStar"));
    }
}
