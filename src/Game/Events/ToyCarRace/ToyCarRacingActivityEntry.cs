/*
 * Shows the race's button on the home screen and plays the arrival of a level's points on it.
 * UpdateView rebuilds the icon when the player joins, and FlyPillow starts the flight, at once or
 * after the row of buttons has opened. The ways a flight can end lead to the stored callback, on
 * which the controller waits before it opens the race screen for a milestone. An icon, its car,
 * its animation and its label are replaced together.
 */
namespace orvel.game;

/// <summary>The race's side button: a flag until the player has joined, then the car, into which a level's points drop.</summary>
public sealed class ToyCarRacingActivityEntry : ActivityEntry
{
    public const string JoinIcon = ToyCarRacingActivityController.Folder + "ToyCarEntry_Join";
    public const string NoJoinIcon = ToyCarRacingActivityController.Folder + "ToyCarEntry_NoJoin";
    public const string TripCard = ToyCarRacingActivityController.Folder + "ToyCarEntry_Trip";

    private const float ShakeSeconds = 0.4f;
    private const float AfterShake = 0.5f;

    private SceneObject? _icon;
    private SceneObject? _car;
    private SkeletonRenderer? _collectAnim;
    private Label? _collectAnimLabel;
    private ToyCarRacingActivityUserModel? _userModel;
    private Action? _onFlyPillowComplete;
    /// <summary>
    /// Kept with the callback so that OnRowSettled can start the same flight again.
    /// </summary>
    private int _pillowFlyCount;

    public static ToyCarRacingActivityEntry? Instance => Of(ActivityType.ToyCarEvent) as ToyCarRacingActivityEntry;

    public override ActivityType GetActivityType() => ActivityType.ToyCarEvent;

    public override void UpdateView()
    {
        var controller = ToyCarRacingActivityController.Current;
        _userModel = controller?.GetUserModel();
        // The icon's name holds the period it was made for, so joining turns "0" into "1" and
        // forces a new icon. The other references point into the old icon and have to go with it.
        if (_icon != null && _icon.Name != $"{_userModel?.period}")
        {
            _icon.DestroyNow();
            _icon = null;
            _car = null;
            _collectAnim = null;
            _collectAnimLabel = null;
        }

        if (_icon == null && controller is { IsResReady: true }) MakeIcon(controller.GetUserModel());
        isPlayingAnim = false;
        if (ActivityManager.Instance.GetIsShowMapEntry(GetActivityType())) Show();
        else Hide();

        // A flight that waited for the row to open, or whose button has gone, would never end.
        if (AwaitsRow || state == State.Hide) OnCollectAnimComplete();
    }

    public override void OnClick()
    {
        base.OnClick();
        OnClicked();
    }

    /// <summary>Also for a tap on the track, which must not cut into a scene or the choice of a style.</summary>
    public void OnClicked()
    {
        if (_userModel is not { isOpenCutsceneFinished: true }
            || ActivityManager.Instance.GetActivityStatus(GetActivityType()) != ActivityStatus.Started
            || !GameManager.Instance.CanShowNoticeBox()) return;
        // Period 0 means that no car has been chosen yet, so the tap leads to the introduction
        // instead of the race screen.
        if (_userModel.period != 0) PopupPanelManager.Current?.ShowToyCarRacingActivityMainUI();
        else PopupPanelManager.Current?.ShowToyCarRacingActivityIntroUI(false);
    }

    /// <summary>Shows the points of a level. The callback comes once, however that ends.</summary>
    public void FlyPillow(int pillowCount, Action? onComplete)
    {
        // Both are stored before the checks, because a flight that can't be shown still has to
        // reach the callback through OnCollectAnimComplete.
        _pillowFlyCount = pillowCount;
        _onFlyPillowComplete = onComplete;
        if (_icon is not { IsActive: true } || _collectAnim == null)
        {
            OnCollectAnimComplete();
            return;
        }

        isPlayingAnim = true;
        // With the row closed nothing plays yet; OnRowSettled either calls FlyPillow again or ends
        // the flight.
        AwaitsRow = IsRowClosed;
        if (!AwaitsRow) PlayCollectAnim(_collectAnim);
    }

    protected override void OnRowSettled(bool isOpen)
    {
        if (isOpen) FlyPillow(_pillowFlyCount, _onFlyPillowComplete);
        else OnCollectAnimComplete();
    }

    protected override void OnDisabled()
    {
        // Ends a running flight here, so that the callback does not depend on an animation that
        // may no longer finish.
        if (isPlayingAnim) OnCollectAnimComplete();
    }

    protected override void OnDestroyed()
    {
        // Null if the flight has already ended, since OnFlyPillowComplete clears it; otherwise the
        // controller would wait for a button that is gone.
        _onFlyPillowComplete?.Invoke();
        base.OnDestroyed();
    }

    private void MakeIcon(ToyCarRacingActivityUserModel race)
    {
        _icon = GetContent()?.AddCopy(race.HasJoined ? JoinIcon : NoJoinIcon);
        if (_icon == null) return;
        _icon.Name = race.HasJoined ? "1" : "0";
        if (state == State.Hide) GetContent()!.SetActive(false);
        // The icon has parts for several cars, numbered by carId. If the animation isn't found,
        // FlyPillow skips the flight and goes straight to its end.
        _collectAnim = _icon.Find($"Icon/spine{race.carId}")?.GetComponent<SkeletonRenderer>();
        _collectAnimLabel = _icon.Find($"Icon/Text{race.carId}")?.GetComponent<Label>();
        _car = _icon.Find($"Icon/Car{race.carId}");
        _car?.SetActive(true);
    }

    private void PlayCollectAnim(SkeletonRenderer anim)
    {
        _collectAnimLabel?.Text = $"+{_pillowFlyCount}";
        ShowCollecting(true);
        anim.Play("strike").Completed += _ => OnCollectAnimComplete();
        if (_userModel is not { } race || AddGainTrip(TripCard + race.carId) is not { } trip) return;
        // The points were booked at the win, so the score already holds them. With a score of 50,
        // a flight of 12 and milestones at 40, 100 and 200, the trip starts at 38 with the goal 40
        // and skin bao_1. Starting at exactly 40 it would be goal 100 and bao_2, as a milestone
        // just reached counts as passed in both.
        var before = race.score - _pillowFlyCount;
        trip.Begin(race.score, _pillowFlyCount, race.GoalAfter(before));
        trip.Present.Skin = $"bao_{1 + race.personalAwardConfs.Count(present => present.score <= before)}";
    }

    private void ShowCollecting(bool isShown)
    {
        _collectAnim.OrNull()?.Object.SetActive(isShown);
        _collectAnimLabel.OrNull()?.Object.SetActive(isShown);
        _car.OrNull()?.SetActive(!isShown);
    }

    private void OnCollectAnimComplete()
    {
        AwaitsRow = false;
        _collectAnim.OrNull()?.ClearTracks();
        ShowCollecting(false);
        // A button out of sight has nothing to shake, so the flight ends without the delay.
        if (!IsLive || _icon is not { IsActive: true })
        {
            OnFlyPillowComplete();
            return;
        }

        GetContent()?.RunCurve("button_Breathe", ShakeSeconds);
        // Slightly longer than the shake, which is over 0.1 seconds earlier.
        After(AfterShake, OnFlyPillowComplete);
    }

    private void OnFlyPillowComplete()
    {
        // Drops a delayed call that is still pending, which could otherwise end the next flight
        // too early.
        StopRoutines();
        isPlayingAnim = false;
        // The field is cleared before the call, so that the callback comes once and may itself
        // start a new flight.
        var done = _onFlyPillowComplete;
        _onFlyPillowComplete = null;
        done?.Invoke();
    }
}
