/*
 * Offers a video and pays for it with coins or one booster. Init enables the button only if a
 * video is ready, and a click hands OnAdEventCallBack to the video service. On success that method
 * draws the prize, saves it, leaves and shows it in PopUp_Award.
 */
namespace OrvelCore;

/// <summary>A surprise for a video: coins or a booster.</summary>
public sealed class Popup_ExtraAward : UI_WindowBase
{
    public const string NAME = "Popup_ExtraAward";

    private const int Coins = 500;

    public Button CloseButton { get; set; } = null!;

    public Button btn_Free { get; set; } = null!;

    public override void Init()
    {
        CloseButton.Clicked += () =>
        {
            Leave();
            Raise("UnFoldControl_AwardStar");
        };
        btn_Free.IsInteractable = IPublisherServices.Current?.HasVideo(FreeVideo) == true;
        btn_Free.Clicked += () => IPublisherServices.Current?.ShowVideo(FreeVideo, OnAdEventCallBack);
    }

    public override bool GoBack() => Press(CloseButton);

    private void OnAdEventCallBack(ServiceAnswer answer)
    {
        if (answer != ServiceAnswer.Success) return;
        var draw = KKRandom.GetRandomInt(1, 5);
        // 5 stands for coins; any other draw is the booster's type, used both for the user's prize
        // and for the award window.
        var isCoins = draw == 5;
        var user = GameManager.Instance.User!;
        if (isCoins) user.AddCash(Coins, TrackGotSource.VideoAds);
        else user.GetAward(StarGift.BoosterOf(draw, 1), TrackGotSource.VideoAds);
        GameManager.Instance.SaveData();
        // The answer comes later, and the window may be gone by then; the prize is granted and
        // saved either way.
        if (this.Exists()) Leave();
        if (UI_Manager.Instance.OpenPopUp<PopUp_Award>(PopUp_Award.NAME) is not { } award) return;
        if (isCoins) award.AwardCoin(Coins);
        else award.AwardProp(draw, 1);
        award.SetCloseCallFunc(static () => Raise("UnFoldControl_AwardStar"));
    }
}
