/*
 * Draws the side button from the race's model and plays the gain brought home from a level.
 * UpdateView has to run before ShowBombCount, as it fetches the model and builds the icon for the
 * current period. A gain pauses the race, plays the spine and then, if the icon has a bar, fills
 * it before the race is resumed. isPlayingAnim tells the controller that the button is busy, and
 * it can outlast the pause a little.
 */
using static orvel.game.BalloonActivityUserModel;

namespace orvel.game;

/// <summary>
/// The race's side button: a bar towards the first chest, later the time and the total. The race stands still while it shows a
/// gain.
/// </summary>
public sealed class BalloonActivityEntry : ActivityEntry
{
    public const string CollectingIcon = BalloonActivityController.Folder + "BalloonEntryStatus1";
    public const string RankingIcon = BalloonActivityController.Folder + "BalloonEntryStatus2";

    public const string TripCard = BalloonActivityController.Folder + "BalloonEntry_Trip";

    private const float BreatheSeconds = 0.5f;
    private const float BreatheDelay = 0.8f;
    private const float AfterBar = 0.5f;

    /// <summary>
    /// Null until UpdateView has found a controller; ShowBombCount does nothing before that.
    /// </summary>
    private BalloonActivityUserModel? _userModel;
    private SceneObject? _icon;
    private ProgressBar? _pbr;
    private Label? _pbrText;
    private Label? _bombCount;
    private SkeletonRenderer? _bombSpine;
    private Label? _bombSpineTxt;
    private SceneObject? _overtaken;

    public static BalloonActivityEntry? Instance => Of(ActivityType.DailyEvent_Balloon_A) as BalloonActivityEntry;

    public override ActivityType GetActivityType() => ActivityType.DailyEvent_Balloon_A;

    public override void UpdateView()
    {
        isPlayingAnim = false;
        if (BalloonActivityController.Current is not { } controller) return;
        _userModel = controller.GetUserModel();
        var path = _userModel.period == RankRace ? RankingIcon : CollectingIcon;
        // MakeIcon names the copy after its template, so the icon is rebuilt only when the period
        // calls for the other one.
        if (controller.IsResReady && _icon?.Name != Path.GetFileName(path)) MakeIcon(path);
        if (_icon != null && controller.GetIsCanShowMapEntry()) Show();
        else Hide();
    }

    /// <summary>Shows the total, and first what it was before a gain.</summary>
    public void ShowBombCount(int bombAdd)
    {
        isPlayingAnim = false;
        if (_userModel == null) return;
        // bombCount already includes the gain. With a total of 17 and a gain of 5 the button first
        // reads 12; if the icon is hidden it reads 17 at once and nothing is played.
        var shows = bombAdd > 0 && _icon is { IsActive: true };
        var count = _userModel.bombCount - (shows ? bombAdd : 0);
        _pbr?.SetValueImmedia(count);
        WriteCount(count);
        if (shows) PlayBombSpine(bombAdd);
    }

    public override void OnClick()
    {
        base.OnClick();
        // Comparing with false also rules out a missing controller. While the first chest is due a
        // click opens nothing.
        if (BalloonActivityController.Current?.IsPaused() == false
            && _userModel is { period: not BaseAwardDue }
            && !UIBoxOverlay.HasBox())
            PopupPanelManager.Current?.ShowBalloonActivityMainUI(false);
    }

    protected override void OnUpdate(float delta)
    {
        base.OnUpdate(delta);
        _overtaken?.SetActive(_userModel is { IsOvertaken: true });
    }

    protected override void OnDestroyed()
    {
        // Destroyed in mid-animation, the button could no longer end the pause it began, and the
        // race would stand still.
        if (GameManager.GameIsActive) ResumeActivity();
        base.OnDestroyed();
    }

    private static void ResumeActivity() => BalloonActivityController.Current?.Resume();

    private void MakeIcon(string path)
    {
        // The part references below belong to the old icon, so all are looked up anew; parts that
        // this icon lacks become null and are skipped when drawing.
        _icon?.DestroyNow();
        _icon = GetContent()?.AddCopy(path);
        _icon?.Name = Path.GetFileName(path);
        if (state == State.Hide) GetContent()?.SetActive(false);
        _pbr = _icon?.GetComponent<ProgressBar>();
        // Keeps the bar's maximum at 1 or more, even for a configured goal of 0.
        _pbr?.MaxValue = Math.Max(1, BalloonActivityConfig.Current.baseAwawrdBombCount);
        _pbrText = _icon?.Find("Icon/ProgressText")?.GetComponent<Label>();
        _bombCount = _icon?.Find("Icon/Text")?.GetComponent<Label>();
        _bombSpine = _icon?.Find("BombSpine")?.GetComponent<SkeletonRenderer>();
        _bombSpineTxt = _icon?.Find("BombSpineText")?.GetComponent<Label>();
        _overtaken = _icon?.Find("Icon/Overtaken");
    }

    private void WriteCount(int count)
    {
        _pbrText?.Text = $"<color=#009933>{count}</color>/{_pbr?.MaxValue}";
        _bombCount?.Text = StringUtil.FormatNum(count);
    }

    private void ShowGain(bool isShown)
    {
        _bombSpine?.Object.SetActive(isShown);
        _bombSpineTxt?.Object.SetActive(isShown);
    }

    private void PlayBombSpine(int bombAdd)
    {
        // isPlayingAnim stays false here, by which CheckNoBlockMapSceneAutoShow knows to resume
        // the race itself.
        if (_bombSpine == null) return;
        isPlayingAnim = true;
        BalloonActivityController.Current?.Pause();
        _bombSpineTxt?.Text = $"+{bombAdd}";
        ShowGain(true);
        _bombSpine.Play("strike").Completed += _ => OnBombSpineComplete();
        GetContent()?.RunCurve("button_Breathe", BreatheSeconds)?.info.delay = BreatheDelay;
        // The rank race has no fixed goal, so the trip card gets 0.
        var goal = _userModel!.period == RankRace ? 0 : BalloonActivityConfig.Current.baseAwawrdBombCount;
        AddGainTrip(TripCard)?.Begin(_userModel.bombCount, bombAdd, goal);
    }

    private void OnBombSpineComplete()
    {
        ShowGain(false);
        WriteCount(_userModel!.bombCount);
        if (_pbr != null)
        {
            // The bar stops at its maximum while the text shows the full total: 33 of 30 fills it
            // to 30 and reads "33/30".
            _pbr.SetValueTween(Math.Min(_userModel.bombCount, _pbr.MaxValue), OnPbrTweenComplete);
            return;
        }

        isPlayingAnim = false;
        ResumeActivity();
    }

    private void OnPbrTweenComplete()
    {
        // The race goes on at once, but the button still counts as playing for AfterBar, which
        // holds back whatever asks IsEntryPlayingAnim.
        ResumeActivity();
        After(AfterBar, () => isPlayingAnim = false);
    }
}
