namespace orvel.game;

/// <content>The first moments at home, in which an event, a scene or a box may come before the player.</content>
public sealed partial class BrumeEnvController
{
    public const string SettledEvent = "BrumeEnvControllerSettledEvent";

    /// <summary>Frames in which whatever is due has its turn, once the curtain is open.</summary>
    private const int FramesForNews = 4;

    private int _framesAtRest;

    /// <summary>Nothing is due any more. Until then buttons and counters stay away, or they would flash up and go.</summary>
    public bool IsSettled { get; private set; }

    protected override void OnUpdate(float delta)
    {
        if (IsSettled || !uiRoot.Object.ActiveSelf) return;
        var isQuiet = Game.IsActiveMapScene() && Game.CanShowNoticeBox();
        _framesAtRest = isQuiet ? _framesAtRest + 1 : 0;

        // A tutorial points at the buttons, and other modes have counters of their own.
        if (_framesAtRest <= FramesForNews
            && TutorialManager.Current?.Tutorial == null
            && (IsAtRest || Status == BrumeEnvStatus.Cutscene))
        {
            return;
        }

        IsSettled = true;
        ShowCounters();
        EventManager.ExecuteEvent(SettledEvent);
    }

    private void ShowCounters() => UserInfo.Current?.SetBase(Status switch
    {
        BrumeEnvStatus.Cutscene or BrumeEnvStatus.Visit => null,
        _ when !IsSettled => null,
        BrumeEnvStatus.BeachPartyMap => _activityUserInfoParams,
        _ => _userInfoParams,
    });
}
