namespace orvel.game;

/// <summary>Holds the scene until a conversation has been clicked through.</summary>
public sealed class DialogueEvent : PausingItem
{
    public string dialogueID { get; set; } = "";

    public bool NeedHold { get; set; }

    internal IEnumerable<Texture> Art =>
        ArtDelivery.TexturesIn(Closeup.PortraitsOf(Closeup.PeopleIn(dialogueID)));

    /// <summary>A line that is held for a conversation that never comes would stand for ever.</summary>
    public override void Stop()
    {
        base.Stop();
        if (NeedHold) Closeup.Current?.Release();
    }

    /// <summary>What the skip leads to is another picture, over which nobody takes his leave.</summary>
    public override void Skip()
    {
        Stop();
        Closeup.Current?.LeaveAtOnce();
    }

    /// <summary>What is skipped would only flash up.</summary>
    protected override bool CanTrigger() => Closeup.Current != null && Timeline.IsWatched;

    /// <summary>A scene that begins by itself may speak before the speakers' portraits have come.</summary>
    protected override void StartAction() => MapArt.BringSoon(this, Art, Speak);

    protected override void EndAction()
    {
        if (Closeup.Current is not { } closeup) return;
        closeup.Hided -= End;
        closeup.Hide(false);
    }

    private void Speak()
    {
        if (!IsRunning || Closeup.Current == null) return;
        Closeup.Current.Hided += End;
        Closeup.Current.TimesTold = GameManager.Instance.User!.TimesSeen(Timeline as Cutscene);
        Closeup.Current.ShowById(dialogueID, NeedHold);
    }
}
