namespace OrvelCore;

/// <summary>The next star gift: what it holds, and how many levels it still takes.</summary>
public sealed class Popup_AwardStar : UI_WindowBase
{
    public const string NAME = "Popup_AwardStar";

    private LevelAward? gift;
    private bool isTaken;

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
        gift = OrvelCnfManager.Instance.getLevelAwards().ElementAtOrDefault(User.StarAwardIndex);
        CloseButton.Clicked += LeaveAndUnfold;
        btn_Get.Clicked += Get;
        foreach (var part in (SceneObject[])[imgTips, awardImg.Object, awardCoin.Object]) part.SetActive(gift != null);
        imgFinish.SetActive(gift == null);
        Say(btn_Get.Object, "Text", LangConfig.Current.GetLangByKey(gift == null ? "common.ok" : IsReached(gift) ? "claimbutton" : "level.play"));
        if (gift == null) return;
        if (IsReached(gift))
        {
            var tip = imgTips.GetComponentInChildren<UITextLanguage>()!;
            tip.langKey = "starGift.ready";
            tip.Refresh(false);
        }

        var booster = StarGift.BoosterOf(gift);
        txtStarCount.Text = LangConfig.Current.GetLangByKey("starGift.stars", gift.level);
        awardImg.Sprite = AssetUtility.CreateSystemItem(booster.type, booster.subType);
        Say(awardImg.Object, "count", $"x{gift.propCount}");
        Say(awardCoin.Object, "count", $"x{gift.coinCount}");
    }

    public override bool GoBack() => Press(CloseButton);

    private static bool IsReached(LevelAward gift) => User.CurrMaxLevel >= gift.level;

    private static void Say(SceneObject parent, string name, string text) => parent.Find(name)!.GetComponent<Label>()!.Text = text;

    private void LeaveAndUnfold()
    {
        Leave();
        Raise("UnFoldControl_AwardStar");
    }

    private void Get()
    {
        if (isTaken) return;
        isTaken = true;
        if (gift == null)
        {
            LeaveAndUnfold();
        }
        else if (IsReached(gift))
        {
            Grant(gift);
        }
        else
        {
            Close(true);
            Raise("levelEnter_AwardStar");
        }
    }

    private void Grant(LevelAward gift)
    {
        if (gift.propCount > 0) User.GetAward(StarGift.BoosterOf(gift), TrackGotSource.none);
        if (gift.coinCount > 0) User.AddCash(gift.coinCount, TrackGotSource.none);
        User.StarAwardIndex++;
        GameManager.Instance.SaveData();
        Leave();
        Raise("collect_AwardStar");
        if (UI_Manager.Instance.OpenPopUp<PopUp_Award>(PopUp_Award.NAME) is not { } award)
        {
            Raise("UnFoldControl_AwardStar");
            return;
        }

        (award.coinCount, award.propCount, award.propType) = (gift.coinCount, gift.propCount, gift.type);
        award.onCloseCallBack = static () => Raise("UnFoldControl_AwardStar");
    }
}
