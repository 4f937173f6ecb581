/*
 * Shows or hides a bubble on the map and opens the mail box on a click. The whole condition is
 * worked out again at each event that can change a part of it, so no state is kept here.
 */
namespace orvel.game;

/// <summary>The bubble over the letter box, on days when the player has mail and has not looked yet.</summary>
public sealed class MapMailBoxTips : MapMarker
{
    public required SceneObject _content { get; init; }

    /// <summary>
    /// MailCount includes letters already read: opening the box hides the bubble, not reading.
    /// </summary>
    public void CheckMailCount() => _content.SetActive(
        BrumeEnvController.Current?.Status == BrumeEnvStatus.Normal
        && MailManager.current.MailCount > 0 && MailManager.IsUnLock() && MailManager.current.IsNewDay());

    protected override void OnClick() => MailManager.ShowMailBoxUI();

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this)
            .On(MailManager.MailUpdateEvent, CheckMailCount)
            .On(MailManager.MailBoxOpenEvent, CheckMailCount)
            .On(TimeManager.LocalCrossDayEvent, CheckMailCount)
            .On(BrumeEnvController.MapChangeFinishedEvent, CheckMailCount)
            .On<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, _ => CheckMailCount());
    }
}
