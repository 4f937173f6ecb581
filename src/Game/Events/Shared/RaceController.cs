namespace orvel.game;

/// <summary>
/// What the two races share: a thing on the map that follows the map's mode, and prizes that are paid first and opened later.
/// </summary>
public abstract class RaceController(TrackGotSource gainSource, RewardBoxSourceType boxSource) : StagedActivityController
{
    private readonly HeldGains _held = new();

    /// <summary>Lets the counters show all that has been paid.</summary>
    public void ClearDelayInfos() => _held.Release();

    public override void Init()
    {
        StopFollowingMapMode();
        EventManager.RegisterEvent<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
    }

    public override void OnReadyToEnterMapScene() => UpdateMapPiece();

    /// <summary>One that still owes its prize closes at once: by its first tick a new event would have begun.</summary>
    public override void OnEnteredMapScene()
    {
        base.OnEnteredMapScene();
        if (GetUserModel() is { isCloseCutsceneFinished: true, HasMoreToShow: true }) Close(false);
    }

    /// <summary>Makes, shows, hides or removes what the race has on the map.</summary>
    protected abstract void UpdateMapPiece();

    protected abstract void RemoveMapPiece();

    /// <summary>The view of one of this race's own gifts has closed.</summary>
    protected abstract void OnGiftViewClosed();

    protected void StopFollowingMapMode() =>
        EventManager.UnregisterEvent<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);

    /// <summary>Pays at once, and tells what that was. Where a gift view follows, the counters wait for it.</summary>
    protected SystemAwardItem[] AddAwardsToUser(IReadOnlyList<SystemAwardItem> awards, bool isShownLater)
    {
        var paid = GetUserModel().prizeStyles.Pay(awards);
        foreach (var award in paid)
        {
            if (isShownLater) _held.Grant(award, gainSource);
            else GameManager.Instance.User!.GetAward(award, gainSource);
        }

        return paid;
    }

    /// <summary>Keeps out of the counters also what was paid before this start of the program.</summary>
    protected void HoldBack(IReadOnlyList<SystemAwardItem> awards)
    {
        if (_held.Count > 0) return;
        foreach (var award in awards) _held.Hold(award);
    }

    protected void ShowGiftView(IReadOnlyList<SystemAwardItem> awards, RewardBoxConfig box)
    {
        // The view holds the counters itself from here on.
        var gift = new OpenGiftView.Data(awards, box);
        ClearDelayInfos();
        EventManager.UnregisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnOpenGiftViewClosed);
        EventManager.RegisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnOpenGiftViewClosed);
        PopupPanelManager.Current?.ShowOpenGiftView(gift);
    }

    private void OnOpenGiftViewClosed(RewardBoxSourceType sourceType)
    {
        if (sourceType != boxSource) return;
        EventManager.UnregisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnOpenGiftViewClosed);
        OnGiftViewClosed();
    }

    private void OnBrumeEnvStatusChanged(BrumeEnvStatus status)
    {
        if (ActivityManager.Instance.GetController(GetActivityType()) == this)
        {
            UpdateMapPiece();
            return;
        }

        // The manager has dropped this race, as it does with a player who starts afresh.
        StopFollowingMapMode();
        RemoveMapPiece();
    }
}
