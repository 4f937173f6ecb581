/*
 * Shows how near the next star gift is, flies a star to it after a won level, and gives coins for
 * a watched video. updateStarStatus draws the progress through Show: either at once, or first as
 * it was before the win and again when FlyStar lands. InitFreeVideo ties the video button to
 * OnAdEventCallBack, which pays. Both start from Init, once _user is set and the stones lie.
 */
namespace OrvelCore;

/// <content>The way to the next star gift, and coins for a video.</content>
public sealed partial class Window_LevelSelect
{
    private const int FreeVideoCoins = 10;
    /// <summary>
    /// The least share that the bar shows once there is progress: 1 of 20 levels is 0.05 and shows
    /// as 0.15, while 0 stays empty.
    /// </summary>
    private const float LeastShown = 0.15f;

    public Button BTN_StarGift { get; set; } = null!;

    public Label TB_StarGiftProgress { get; set; } = null!;

    public Slider PB_StarGift { get; set; } = null!;

    public Button BTN_FreeVideo { get; set; } = null!;

    public Image imgVideo { get; set; } = null!;

    /// <summary>Shown while the gift can be opened.</summary>
    public SceneObject GiftNews { get; set; } = null!;

    /// <summary>Where stars fly to.</summary>
    public UiRect starTargetPos { get; set; } = null!;

    public Image imgStar { get; set; } = null!;

    /// <summary>Shows how far the next gift is. After a won level the star flies there first.</summary>
    public void updateStarStatus()
    {
        var awards = OrvelCnfManager.Instance.getLevelAwards();
        var (grade, goal, share) = StarGift.Progress(awards, _user.StarAwardIndex, _user.CurrMaxLevel + 1);
        BTN_StarGift.Object.SetActive(goal > 0);
        if (!GameManager.Instance.IsReadyShowStarAct || goal == 0)
        {
            Show(grade, goal, share);
            return;
        }

        // Cleared before the flight, so that a later call draws the new state at once and doesn't
        // fly again.
        GameManager.Instance.IsReadyShowStarAct = false;
        // One level fewer gives the state before the win: with the gift at level 10 and
        // CurrMaxLevel 7 this is 6/10, and the star brings 7/10.
        var before = StarGift.Progress(awards, _user.StarAwardIndex, _user.CurrMaxLevel);
        Show(before.Grade, before.Goal, before.Share);
        Road.ComeFromBefore();
        After(0.8, () => FlyStar(() => Show(grade, goal, share)));
    }

    private void Show(int grade, int goal, float share)
    {
        TB_StarGiftProgress.Text = $"{grade}/{goal}";
        PB_StarGift.SetSilently(share is > 0.001f and < LeastShown ? LeastShown : share);
        BTN_StarGift.Object.StopAllActions();
        // A rattle that is stopped midway would leave the button tilted.
        BTN_StarGift.Object.LocalEuler = Vector3.Zero;
        // Both tests count. IsReady already knows the won level, so the share keeps the news
        // hidden until the star lands. Once all gifts are collected the share can still be 1, but
        // IsReady is false.
        GiftNews.SetActive(share >= 1 && StarGift.IsReady(_user));
        if (!GiftNews.ActiveSelf) return;
        BTN_StarGift.Object.RepeatForever(
            new KDelayTime(1.8f), Turn(0.08f, 7), Turn(0.16f, -7), Turn(0.16f, 5), Turn(0.16f, -3), Turn(0.1f, 0));
    }

    /// <summary>A gift that can be opened rattles.</summary>
    private static KKEaseSineInOut Turn(float seconds, float angle) => new(new KKRotateTo(seconds, 0, 0, angle));

    private void FlyStar(Action landed)
    {
        var star = imgStar.Object;
        star.SetActive(true);
        star.Position = BTN_Star.Object.Find("ImageIcon")!.Position;
        var start = star.Position;
        var end = starTargetPos.Object.Position;
        var via = new Vector3(((start.X + end.X) / 2) + 0.6f, ((start.Y + end.Y) / 2) + 0.3f, start.Z);
        star.RunAction(new KKSpawn(new KKEaseSineInOut(Flight.Through(star, via, end, 1)), new KKScaleTo(1, 0.5f)));
        After(1, () =>
        {
            star.LocalScale = Vector3.One;
            star.SetActive(false);
            SoundManager.Instance?.GainStar();
            // This calls Show, which stops all actions on the button, so the jelly may start only
            // afterwards.
            landed();
            BTN_StarGift.Object.RunActions(EffectUtil.CreateJellyAction(BTN_StarGift.Object, 0));
        });
    }

    private void InitFreeVideo()
    {
        var hasVideo = IPublisherServices.Current?.HasVideo(FreeVideo) == true;
        BTN_FreeVideo.Object.SetActive(hasVideo);
        if (!hasVideo) return;
        imgVideo.Object.RepeatForever(
            new KDelayTime(8),
            new KKEaseSineOut(new KKScaleTo(0.3f, 1.15f)),
            new KKEaseSineOut(new KKRotateTo(0.15f, 0, 0, -10)),
            new KKEaseSineInOut(new KKRotateTo(0.25f, 0, 0, 10)),
            new KKEaseSineIn(new KKRotateTo(0.15f, 0, 0, 0)),
            new KKEaseSineIn(new KKScaleTo(0.3f, 1)));
        BTN_FreeVideo.Clicked += () => IPublisherServices.Current?.ShowVideo(FreeVideo, OnAdEventCallBack);
    }

    private void OnAdEventCallBack(ServiceAnswer answer)
    {
        if (answer != ServiceAnswer.Success) return;
        // Added and saved before the window opens, so the coins stay even if none opens.
        _user.AddCash(FreeVideoCoins, TrackGotSource.VideoAds);
        GameManager.Instance.SaveData();
        UI_Manager.Instance.OpenPopUp<PopUp_Award>(PopUp_Award.NAME)?.AwardCoin(FreeVideoCoins);
    }
}
