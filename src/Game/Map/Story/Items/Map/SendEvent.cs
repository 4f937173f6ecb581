/*
 * Raises an event under the enum member's own name, so renaming a member also changes the name
 * that is raised.
 */
namespace orvel.game;

/// <summary>Raises an event.</summary>
public sealed class SendEvent : TimelineItem
{
    public CutSceneSendEvent eventType { get; set; }

    public override void Trigger()
    {
        if (eventType == CutSceneSendEvent.CutSceneEvent_None) GameDebug.LogError("[SendEvent] event type is none");
        else EventManager.ExecuteEvent(eventType.ToString());
    }
}
