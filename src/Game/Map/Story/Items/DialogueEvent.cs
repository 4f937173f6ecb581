namespace orvel.game;

/// <summary>Holds the scene until a conversation has been clicked through.</summary>
public sealed class DialogueEvent : PausingItem
{
    public string dialogueID { get; set; } = "";

    public bool NeedHold { get; set; }

    /// <summary>What is skipped would only flash up.</summary>
    protected override bool CanTrigger() => Closeup.Current != null && Timeline.State != TimelineState.Skipping;

    protected override void StartAction()
    {
        Closeup.Current!.Hided += End;
        Closeup.Current.ShowById(dialogueID, NeedHold);
    }

    protected override void EndAction()
    {
        if (Closeup.Current is not { } closeup) return;
        closeup.Hided -= End;
        closeup.Hide(false);
    }
}
