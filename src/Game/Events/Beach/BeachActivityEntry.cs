/*
 * Answers a click on the party's side button by firing the event that asks for the beach map,
 * unless a box is open once the base class has handled the click.
 */
namespace orvel.game;

/// <summary>The side button, which leads to the beach.</summary>
public sealed class BeachActivityEntry : ActivityEntry
{
    public const string IconPath = BeachPartyEvent.Folder + "BeachPartyEntryIcon";

    public override ActivityType GetActivityType() => BeachPartyEvent.Kind;

    public override void OnClick()
    {
        base.OnClick();
        if (!UIBoxOverlay.HasBox()) EventManager.ExecuteEvent(BeachActivityController.ENTERY_ACTIVITY_MAP);
    }
}
